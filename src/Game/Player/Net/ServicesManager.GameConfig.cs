namespace Game;

/// <summary>Fetches the settings of the server, and with them all that the game wants to know when it starts.</summary>
public sealed partial class ServicesManager
{
    private const float FirstPause = 2;
    private const float LongestPause = 60;

    private readonly GrowingPause pause = new(FirstPause, LongestPause);
    private Routine? nextTry;
    private bool isAlone;

    /// <summary>Tells the pages of the home screen whether they will get what they want from the server.</summary>
    public NetWorkState NetWorkState { get; private set; }

    /// <summary>Also fetches all else that the game wants to know at its start. When that fails, it goes on with what it knows and tries again later.</summary>
    public void GetGameConfig()
    {
        NetWorkState = NetWorkState.Loading;
        ReqServerData("getGameConfig", [], (code, data) =>
        {
            if (code != FunctionCode.Complete || !GameConfig.TryTake(data))
            {
                EngineLog.Info("GetGameConfig Failure");
                LoseConnection();
                return;
            }
            EngineLog.Info("GetGameConfig Complete");
            NetWorkState = NetWorkState.Connection;
            GameUpdateWindow.CheckVersion(data);
            AdsService.Instance.InitAdPosConfig();
            UserService.Instance!.ReqUserInfo(answer =>
            {
                if (answer == FunctionCode.Complete) pause.Reset();
                else LoseConnection();
            });
            LeaderBoardService.Instance!.InitLeaderBoardData();
        });
    }

    private void LoseConnection()
    {
        NetWorkState = NetWorkState.ConnectionLost;
        LoginService.Instance!.IsLogin = true;
        if (!isAlone && !UserService.Instance!.IsLoadUser()) Moments.ProgressKnown.Happen();
        isAlone = true;
        nextTry?.Stop();
        if (FindServer is not null) nextTry = Run(TryAgain());
    }

    private Steps TryAgain()
    {
        yield return Wait.RealSeconds(pause.Next());
        if (NetWorkState == NetWorkState.ConnectionLost) GetGameConfig();
    }
}
