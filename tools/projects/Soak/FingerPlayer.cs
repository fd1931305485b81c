namespace Soak;

/// <summary>Plays with the finger, so only what the screen lets through.</summary>
internal sealed class FingerPlayer(Random dice, Robot robot) : SimplePlayer(dice)
{
    protected override void Swap(ItemObj item, SwapType way)
    {
        var target = GameManager.Instance.GetCellObj(GameManager.GetNextPointByDir(item.Point, way))!;
        robot.Swipe(robot.PlaceOf(item.Object), robot.PlaceOf(target.Object));
    }

    protected override void Tap(ItemObj special) => robot.Tap(robot.PlaceOf(special.Object));
}
