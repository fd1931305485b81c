namespace Game.Tests;

/// <summary>A player who does what a lesson asks, step by step.</summary>
public sealed class Pupil(Robot robot)
{
    /// <summary>Waits until there is a step to follow, or the lesson is over.</summary>
    public bool Listen()
    {
        robot.AwaitBoard();
        robot.RunUntil(static () => !GameTutorialManage.Instance.IsTutorialing || GameTutorialManage.Instance.Step is not null, "the next step of the lesson");
        return GameTutorialManage.Instance.IsTutorialing;
    }

    public void Follow()
    {
        var step = GameTutorialManage.Instance.Step!;
        if (step.IsTip)
        {
            robot.Run(1.1f);
            robot.Tap(new Vector2(540, 60));
        }
        else if (step.TutorialType == TutorialType.ShowJesterhatTouch) robot.Tap("shuffleBtn");
        else if (step.Booster != BoosterType.None && !step.IsTouch) robot.Tap(robot.PlaceOf(GameUI.Instance.Boosters[step.Booster - BoosterType.Booster1].Object));
        else if (step.Find(ItemTutorialType.Tap) is { } tap) robot.Tap(PlaceOf(tap));
        else robot.Swipe(PlaceOf(step.Find(ItemTutorialType.Swap1)!.Value), PlaceOf(step.Find(ItemTutorialType.Swap2)!.Value));
        robot.Run(0.2f);
    }

    private Vector2 PlaceOf(Point point) => robot.PlaceOf(GameManager.Instance.GetCellObj(point)!.Object);
}
