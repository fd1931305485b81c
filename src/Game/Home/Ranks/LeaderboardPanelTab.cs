/*
 * Shows the tabs, a notice of the lost connection or a loading sign, depending on whether
 * LeaderBoardService has players and on the network state. ShowState makes that choice: on
 * showing, at each LeaderboardChange and, while the tabs are hidden, every tenth frame.
 */
namespace Game;

/// <summary>The page of the rankings.</summary>
public sealed class LeaderboardPanelTab : Component
{
    /// <summary>Frames between two looks at the connection.</summary>
    private const int UpdateEvery = 10;

    private const int WeeklyTab = 0, PlayersTab = 1;

    public TabBar Tabs = null!;
    public SceneObject TabPages = null!, WeeklyPage = null!;
    public SceneObject NetworkLost = null!, Loading = null!;

    private int frames;

    /// <summary>
    /// Weekly is static, so without this a contest would outlive the reset.
    /// </summary>
    static LeaderboardPanelTab() => Statics.OnReset(static () => Weekly = null);

    /// <summary>The contest of the week, if there is one at all.</summary>
    public static IContestRanking? Weekly { get; set; }

    private static bool IsWeekly => Weekly is { IsOpen: true };

    private static bool HasRankings => LeaderBoardService.Instance is { } service && (service.GetWorldPlayers().Count > 0 || service.GetRegionPlayers().Count > 0);

    protected override void Created()
    {
        // Weekly has to be set by now, or WeeklyPage gets no content here.
        if (Weekly is not null) Templates.Create(Weekly.Page, WeeklyPage);
        GlobalEvent.AddEvent(GameEventEnum.LeaderboardChange, _ => ShowState());
    }

    protected override void Shown()
    {
        Tabs.Tabs[WeeklyTab].Object.SetActive(IsWeekly);
        Tabs.Choose(IsWeekly ? WeeklyTab : PlayersTab);
        LeaderBoardService.Instance?.Refresh();
        frames = 0;
        ShowState();
    }

    protected override void Frame()
    {
        // Counted from 0 at each showing, so the looks fall on frames 0, 10, 20.
        if (frames++ % UpdateEvery != 0) return;
        if (!TabPages.IsActive) ShowState();
    }

    private void ShowState()
    {
        var isLost = ServicesManager.Instance?.NetWorkState == NetWorkState.ConnectionLost;
        TabPages.SetActive(HasRankings);
        Tabs.Object.SetActive(HasRankings);
        NetworkLost.SetActive(!HasRankings && isLost);
        Loading.SetActive(!HasRankings && !isLost);
    }
}
