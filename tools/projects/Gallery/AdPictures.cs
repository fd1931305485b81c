/*
 * Draws level screens as they look with advertisements, by setting a pretended channel. Each
 * picture opens level 12, and Open sets that channel and then waits for the board. Later moments
 * of a picture carry on from what the earlier ones left, so their order matters.
 */
namespace Gallery;

/// <summary>What players see where a platform has advertisements: a desktop has none.</summary>
internal static class AdPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("ads/level", static data => Pictures.Level(data, 12), new Moment("-gift", static robot =>
        {
            Open(robot);
            GameUIGift.Instance.ShowGetAdGift(default);
            robot.Run(2);
        }), new Moment("-offer", static robot =>
        {
            while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
            // The loop leaves one move in GameUI. This last one goes through GameStateManager
            // instead, and the wait below is for the window that follows from it.
            GameStateManager.Instance.DelMove();
            // Earlier advertisements have brought some: the widest picture.
            GameManager.Instance.AddMoveByAD = 10;
            robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer");
            robot.Run(1);
        }), new Moment("-moves", static robot =>
        {
            robot.Tap("btnWatchAD");
            robot.Run(1);
        })),
        new("ads/win", static data => Pictures.Level(data, 12), new Moment("", static robot =>
        {
            Open(robot);
            GameGoalManager.Instance.DebugWin();
            robot.RunUntil(static () => GameStateManager.Instance.GameState == GameState.Win, "the win");
            GameWinBonus.Instance.ClickContinueBtn();
            robot.Run(3);
        })),
        new("ads/lives", static data => Pictures.Level(data, 12), new Moment("", static robot =>
        {
            Open(robot);
            UIManager.OpenUIWindow<LifeLackWindow>();
            robot.Run(1);
        })),
    ];

    private static void Open(Robot robot)
    {
        Channel.Current = new Cinema();
        robot.AwaitBoard();
    }

    private sealed class Cinema : Channel
    {
        public override bool HasAd(AdPosType place) => true;
        /// <summary>
        /// Reports success within the call itself, so the reward follows without waiting for a film
        /// to end.
        /// </summary>
        public override void ShowAd(AdPosType place, bool isInterstitial, Action<bool> ended) => ended(true);
    }
}
