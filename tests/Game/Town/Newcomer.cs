namespace Game.Tests;

/// <summary>A player who listens to the townspeople and taps where the hand points.</summary>
public sealed class Newcomer(Robot robot)
{
    private const int MostTaps = 60;

    /// <summary>Waits for something to follow. False when the chapter is over.</summary>
    public bool Listen()
    {
        robot.RunUntil(() => HomeTutorialManage.Instance is { CurrGuideObj: null } || IsTalking || Hand is not null, "the next step of the tutorial", 30);
        return HomeTutorialManage.Instance!.CurrGuideObj is not null || IsTalking;
    }

    public void Follow()
    {
        if (Hand is { } hand) robot.Tap(robot.PlaceOf(hand));
        else robot.Tap(robot.Sees("optionCell") ? "optionCell" : "bgBtn");
        robot.Run(0.3f);
    }

    public void FollowToTheEnd()
    {
        for (var taps = 0; Listen(); taps++)
        {
            if (taps == MostTaps) throw new TimeoutException($"{HomeTutorialManage.HomeTutorialKey.Value} leads nowhere");
            Follow();
        }
    }

    public SceneObject? Hand => robot.Find("tutorialHandAni");

    private bool IsTalking => UIManager.GetUI<RoleTalkWindow>() is not null && (robot.Sees("optionCell") || robot.Sees("bgBtn"));
}
