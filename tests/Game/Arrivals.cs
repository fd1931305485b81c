namespace Game.Tests;

/// <summary>Lets the game run until the next scene can be played.</summary>
internal static class Arrivals
{
    public static void AwaitHome(this Robot robot) =>
        robot.RunUntil(static () => !GameEntry.IsLoadingScene && HomeScene.Instance is { IsInitEnd: true }, "the home page");

    public static void AwaitBoard(this Robot robot) =>
        robot.RunUntil(static () => !GameEntry.IsLoadingScene && GameManager.Instance is { IsItemsParentMoving: false }, "the board in its place");
}
