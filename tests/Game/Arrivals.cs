namespace Game.Tests;

/// <summary>Lets the game run until the next scene can be played.</summary>
internal static class Arrivals
{
    /// <summary>A gift that is closed and not taken comes again for ever.</summary>
    private const int MostPopUps = 20;

    public static void AwaitHome(this Robot robot) =>
        robot.RunUntil(static () => !GameEntry.IsLoadingScene && HomeScene.Instance is { IsInitEnd: true }, "the home page");

    public static void AwaitBoard(this Robot robot) =>
        robot.RunUntil(static () => !GameEntry.IsLoadingScene && GameManager.Instance is { IsItemsParentMoving: false }, "the board in its place");

    /// <summary>Closes what the home screen opens by itself, and takes what it gives, until nothing more comes.</summary>
    /// <param name="takesGifts">False when they are what somebody wants to look at.</param>
    public static void ClosePopUps(this Robot robot, bool takesGifts = true)
    {
        robot.AwaitHome();
        for (var popUps = 0; popUps < MostPopUps; popUps++)
        {
            UIManager.CloseAllUI(isPlayAnim: true);
            robot.Run(0.5f);
            if (takesGifts && robot.Sees("txtMask")) robot.Tap("txtMask");
            else if (UIManager.GetNormalUICount() == 0 && !(takesGifts && RewardManager.Instance!.CheckHaveReward())) return;
        }
    }
}
