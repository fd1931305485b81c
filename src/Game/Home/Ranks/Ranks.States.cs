/*
 * Leads the home screen to one of the ranking tabs for the gallery. The public methods go through
 * Show, which changes the page, waits, and then taps the tab.
 */
using Gallery;

namespace Game;

/// <summary>What tools/gallery shows of the rankings.</summary>
internal static class RanksStates
{
    private const int Page = 1;

    public static Steps Players() => Show(1);

    public static Steps Teams()
    {
        yield return Wait.For(Show(2));
        // Leaves the tab time to fill its list before a row is taken from it.
        yield return 0.5f;
        var teams = HomeScene.Instance!.Object.GetInChildren<LeaderboardTeamsManager>()!;
        teams.OnClickRow(teams.Jumps.List.RowOf(2)!.Get<LeaderboardTeamListRow>()!);
    }

    public static Steps NoFriends() => Show(3);

    public static Steps Friends()
    {
        // This method is no iterator, so the friends are met when it is called, before the first
        // step of Show runs.
        foreach (var user in LeaderBoardService.Instance!.GetWorldPlayers().Take(12)) HelpFriends.Instance.Meet(user.UID);
        return Show(3);
    }

    [State(IsOnline = false)] public static Steps Offline() => Show(1);

    private static Steps Show(int tab)
    {
        HomeScene.Instance!.ChangePage(Page, init: false);
        yield return 0.3f;
        var bar = HomeScene.Instance.Object.GetInChildren<LeaderboardPanelTab>()!.Tabs;
        bar.OnClickTab(bar.Tabs[tab]);
    }
}
