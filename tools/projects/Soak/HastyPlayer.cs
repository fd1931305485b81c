namespace Soak;

/// <summary>Swipes, taps and takes up tools wherever the finger lands, and waits for nothing.</summary>
internal sealed class HastyPlayer(Random dice)
{
    private const int MostFrames = 40;

    /// <summary>Frames until the next try.</summary>
    public int Pause() => dice.Next(1, MostFrames);

    public void Move()
    {
        // What the screen itself would keep from the board
        if (LevelTouchListener.Instance.IsTouchDisabled() || UIManager.GetNormalUICount() > 0) return;
        var point = new Point(dice.Next(DataManage.GridHeight), dice.Next(DataManage.GridWidth));
        if (dice.Next(25) == 0) UseTool((BoosterType)dice.Next(1, 5), point);
        else if (GameManager.Instance.GetItem(point) is not { } item) return;
        else if (item.IsSpecialItem() && dice.Next(3) > 0) LevelTouchManager.Instance.TriggerOnItemTap(item);
        else LevelTouchManager.Instance.TriggerOnItemSwapped(item, (SwapType)dice.Next(1, 5));
    }

    private static void UseTool(BoosterType tool, Point point)
    {
        BoosterManager.Instance.OnSelectBooster(tool);
        BoosterManager.Instance.UseBooster(tool == BoosterType.Booster4 ? null : point);
        if (BoosterManager.Instance.IsBoosterSelected() && !BoosterManager.Instance.IsBoosterSelectedAndUse()) BoosterManager.Instance.OnDeselectBooster();
    }
}
