/*
 * Brings lives and the list of sent lives into a certain state, then opens the window that shows
 * it. The data comes first because both windows read it as they open.
 */
namespace Game;

/// <summary>What tools/gallery shows of lives.</summary>
internal static class LivesStates
{
    public static void Few()
    {
        Lives.ReduceLife(notify: true);
        Send(3);
        UIManager.OpenUIWindow<LifeLackWindow>();
    }

    public static void Gone()
    {
        while (Lives.Life.Value > 0) Lives.ReduceLife(notify: true);
        Send(8);
        UIManager.OpenUIWindow<LifeLackWindow>();
    }

    public static void Sent()
    {
        Send(8);
        UIManager.OpenUIWindow<LifeTeamListWindow>();
    }

    public static void SentWhileUnlimited()
    {
        // Granted before the window opens, since LifeTeamListWindow chooses between counter and
        // unlimited view only in OnOpen.
        RewardDataManager.Instance.SaveGetRewardData(new RewardCellData(RewardType.Life, 60, isTime: true), isRefresh: true);
        Sent();
    }

    public static void NoneSent() => UIManager.OpenUIWindow<LifeTeamListWindow>();

    [State(Level = 12)] public static void BeforeTeams() => UIManager.OpenUIWindow<LifeTeamListWindow>();

    /// <summary>
    /// Takes at most 8, the number of names below; a count of 3 gives the ids "0" to "2".
    /// </summary>
    private static void Send(int count)
    {
        string[] friends = ["Marigold", "Otto the Great", "小麦", "Captain Turnip", "Hazel", "Fern", "Juniper & Sage", "Bo"];
        var lives = new OrderedDictionary<string, TeamLifeObj>();
        for (var i = 0; i < count; i++) lives[$"{i}"] = new TeamLifeObj($"{i}", friends[i]);
        UserService.Instance!.SaveTeamLifeList(lives);
    }
}
