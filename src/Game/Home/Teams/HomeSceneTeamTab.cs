namespace Game;

/// <summary>The page of the team. What it shows follows from how far the player is, the connection, and whether there is a team.</summary>
public sealed class HomeSceneTeamTab : SingletonComponent<HomeSceneTeamTab>
{
    /// <summary>Frames between two looks at the connection.</summary>
    private const int UpdateEvery = 10;

    /// <summary>The player has read what teams are for.</summary>
    private static readonly Saved<bool> JoinTeamTutorial = new("HomeTutorial", "JoinTeamTutorial");

    public SceneObject Ribbon = null!;

    // One of these is shown
    public SceneObject TeamLimit = null!, TeamJoin = null!, NoTeamPanel = null!, MyTeamPanel = null!, NetworkLost = null!, LoadingSmall = null!;

    public Text TxtLimit = null!;

    private SceneObject? shown;
    private int frames;

    /// <summary>The player looks at the page.</summary>
    public static Moment Opened { get; } = new();

    /// <summary>Says that the player was sent away, in case that happened. Windows about the team close.</summary>
    public static void TellKickOut()
    {
        if (!TeamService.Instance.IsKickedOut) return;
        TeamService.Instance.IsKickedOut = false;
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.ShowTipsFloat("txt_tips_26", 1);
    }

    /// <summary>Shows what there is now.</summary>
    public void InitTeam()
    {
        var panel = Find();
        if (panel == shown) return;
        AfterImage.Leave();
        shown = panel;
        foreach (var other in (ReadOnlySpan<SceneObject>)[TeamLimit, TeamJoin, NoTeamPanel, MyTeamPanel, NetworkLost, LoadingSmall]) other.SetActive(other == panel);
        // The team's own name stands there.
        Ribbon.SetActive(panel != MyTeamPanel);
    }

    public void OnClickJoin()
    {
        JoinTeamTutorial.Value = true;
        InitTeam();
    }

    protected override void Created()
    {
        base.Created();
        TxtLimit.SetKey("txt_team_limit", TeamService.OpenLevel);
        GlobalEvent.AddEvent(GameEventEnum.TeamChange, _ => InitTeam());
    }

    protected override void Shown()
    {
        InitTeam();
        TellKickOut();
        Opened.Happen();
    }

    protected override void Frame()
    {
        if (frames++ % UpdateEvery == 0) InitTeam();
    }

    private SceneObject Find()
    {
        if (Progress.SelectLevel.Value < TeamService.OpenLevel) return TeamLimit;
        var hasTeam = TeamService.Instance.GetSelfTeamInfo() is not null;
        if (!hasTeam && !JoinTeamTutorial.Value) return TeamJoin;
        return ServicesManager.Instance?.NetWorkState switch
        {
            NetWorkState.Connection => hasTeam ? MyTeamPanel : NoTeamPanel,
            NetWorkState.Loading when shown is null || shown == LoadingSmall || shown == TeamJoin => LoadingSmall,
            // A new try to reach the server doesn't take away what is shown.
            NetWorkState.Loading => shown,
            _ => NetworkLost
        };
    }
}
