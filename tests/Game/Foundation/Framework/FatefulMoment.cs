using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>Something that changes several records. A game that is killed meanwhile must go on as if it had happened, or had not.</summary>
/// <param name="Prepare">What the player has before.</param>
/// <param name="Play">Makes it happen in a game that has just been started.</param>
/// <param name="Outcome">What the player has afterwards.</param>
internal sealed record FatefulMoment(Action<KeptServer> Prepare, string Scene, Action<Robot> Play, Func<object> Outcome)
{
    private const int Stars = 5;

    public static readonly Dictionary<string, FatefulMoment> All = new()
    {
        ["win"] = new(static _ => SetLevel(DataManage.TASK_OPEN_LEVEL), ApplicationManager.GameScene, Win,
            static () => (User.GetSelectLevel(), User.GetTotalLevelWin(), User.GetStar(), User.GetCoin() > 0, User.GetTaskCollect() > 0)),
        ["task"] = new(static _ =>
        {
            SetLevel(DataManage.TASK_OPEN_LEVEL);
            User.SetTaskWinCollcet(200);
        }, ApplicationManager.HomeScene, static robot => robot.Run(2),
            static () => (User.GetCurrentTaskKey(), User.GetTaskCollect(), User.GetTaskWinCollcet(), User.GetCoin(), User.GetBoosterCountByType(BoosterType.Booster1))),
        ["gift"] = new(static server => server.Record["CompensateStr"] = "Coin#100|Tnt#2|Booster1#3", ApplicationManager.StartScene, static robot => robot.Run(3),
            static () => (User.GetCoin(), User.GetSpecialItemByType(ItemType.Tnt), User.GetBoosterCountByType(BoosterType.Booster1))),
        ["restore"] = new(static server =>
        {
            SetLevel(12);
            User.SetCoin(340);
            User.SetBoosterCountByType(BoosterType.Booster1, 7);
            User.SaveBoostarGave(BoosterType.Booster1);
            User.SetSpecialItemByType(ItemType.Tnt, 9);
            foreach (var (name, value) in UserService.Instance!.GetLocalUserInfo()) server.Record[name] = value?.DeepClone();
            RecordManager.CleanAllRecord();
        }, ApplicationManager.StartScene, static robot => robot.Run(3),
            static () => (User.GetSelectLevel(), User.GetCoin(), User.GetBoosterCountByType(BoosterType.Booster1), User.GetBoosterIsGave(BoosterType.Booster1), User.GetSpecialItemByType(ItemType.Tnt))),
        ["purchase"] = new(static _ => SetLevel(2), ApplicationManager.HomeScene, static robot =>
        {
            PurchaseManager.Instance!.StartPurchase(PurchaseType.StartBundle_999);
            robot.Run(2);
        }, static () => (User.GetCoin(), User.GetPayCount(), User.GetBoosterCountByType(BoosterType.Booster4))),
        ["stars"] = new(static _ =>
        {
            SetLevel(2);
            User.SetStar(Stars);
        }, ApplicationManager.HomeScene, static robot =>
        {
            for (var area = 0; User.ReduceStar(1, notify: true); area++)
            {
                User.SaveAreaBuildIndex(area);
                robot.Run(0.02f);
            }
        }, static () => User.GetStar() + User.GetAreaBuildComStr().Count(static sign => sign == ',')),
        ["start of a level"] = new(static _ => SetLevel(2), ApplicationManager.HomeScene, static robot =>
        {
            robot.Tap("btnLevel");
            robot.Run(1);
            robot.Tap("btnPlay");
            robot.Run(3);
        }, static () => (User.GetLife(), User.GetTotalLevelFailTimes())),
        ["more moves"] = new(static _ =>
        {
            SetLevel(2);
            User.SetCoin(5000);
        }, ApplicationManager.GameScene, BuyMoves, static () => User.GetCoin() == 5000 || GameUI.Instance.iMove == 5),
    };

    private static UserData User => UserData.Instance;

    /// <summary>Plays it once, and tells each step that is over.</summary>
    public void PlayIn(string folder, Action stepped)
    {
        var robot = new Robot(Open(folder, Scene));
        if (Scene != ApplicationManager.StartScene) robot.Run(1);
        Tell();
        Play(robot);

        void Tell()
        {
            stepped();
            Loop.AtEndOfStep(Tell);
        }
    }

    /// <summary>What the player has who comes back.</summary>
    public string ComeBackTo(string folder)
    {
        var robot = new Robot(Open(folder, ApplicationManager.StartScene));
        robot.Run(5);
        return $"{Outcome()}";
    }

    public void PrepareIn(string folder)
    {
        var server = new KeptServer(folder);
        var stage = GameStart.Open(folder, server, findServer: server.Find);
        new Robot(stage).Run(0.5f);
        Prepare(server);
        stage.Step();
        Statics.Reset();
        server.Save();
    }

    private static Stage Open(string folder, string scene)
    {
        var server = new KeptServer(folder);
        return GameStart.Open(folder, server, scene, server.Find);
    }

    private static void SetLevel(int level)
    {
        User.EnterGame();
        User.SetSelectLevel(level);
    }

    private static void BuyMoves(Robot robot)
    {
        WaitForBoard(robot);
        while (GameUI.Instance.iMove > 1) GameUI.Instance.DelMove();
        GameStateManager.Instance.DelMove();
        robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer to go on");
        robot.Run(1);
        robot.Tap("btnContinue");
        robot.Run(3);
    }

    private static void WaitForBoard(Robot robot) =>
        robot.RunUntil(static () => GameManager.Instance is { isItemsParentMoving: false }, "the board in its place");

    private static void Win(Robot robot)
    {
        WaitForBoard(robot);
        GameTaskManager.Instance.AddTaskBookByVec(Vector2.Zero, 10, isWin: false);
        GameGoalManager.Instance.DebugWin();
        robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        robot.Run(1.5f);
        robot.Tap("btnContinue");
        robot.Run(4);
    }
}
