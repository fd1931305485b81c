namespace Game;

/// <summary>What the server sets, and its answers that are shown until the next ones come.</summary>
public sealed partial class UserData
{
    private static readonly PlayerRecord Config = new("ConfigData");

    public string GetFeedbackEmail() => Config.Text("FeedbackEmail", "support@velbrook.example");
    public void SetFeedbackEmail(string address) => Config.Save("FeedbackEmail", address);

    /// <summary>The level from which the game asks whether the player likes it.</summary>
    public int GetLikeGameLevel() => Config.Int("LikeGameLevel", 101);
    public void SetLikeGameLevel(int level) => Config.Save("LikeGameLevel", level);

    public int GetMapEventMaxCount() => Config.Int("MapEventMaxCount", 2);
    public void SetMapEventMaxCount(int count) => Config.Save("MapEventMaxCount", count);

    /// <summary>Who has reached it is a champion in the rankings.</summary>
    public int GetGameMaxLevel() => Player.Int("GameMaxLevel", 1701);
    public void SetGameMaxLevel(int level) => Player.Save("GameMaxLevel", level);

    public int GetTrackRegisterLv() => Player.Int("TrackRegisterLv", 5);
    public void SetTrackRegisterLv(int level) => Player.Save("TrackRegisterLv", level);

    // The rankings, as JSON
    public string? GetLeaderBoardRegionPlayers() => Cache.Find("LeaderBoardRegionPlayers");
    public void SetLeaderBoardRegionPlayers(string list) => Cache.Save("LeaderBoardRegionPlayers", list);
    public string? GetLeaderBoardRegionTeams() => Cache.Find("LeaderBoardRegionTeams");
    public void SetLeaderBoardRegionTeams(string list) => Cache.Save("LeaderBoardRegionTeams", list);
    public string? GetLeaderBoardWorldPlayers() => Cache.Find("LeaderBoardWorldPlayers");
    public void SetLeaderBoardWorldPlayers(string list) => Cache.Save("LeaderBoardWorldPlayers", list);
    public string? GetLeaderBoardWorldTeams() => Cache.Find("LeaderBoardWorldTeams");
    public void SetLeaderBoardWorldTeams(string list) => Cache.Save("LeaderBoardWorldTeams", list);

    /// <summary>All four rankings came at least once.</summary>
    public bool IsLocalLeaderboard() =>
        (GetLeaderBoardRegionPlayers(), GetLeaderBoardRegionTeams(), GetLeaderBoardWorldPlayers(), GetLeaderBoardWorldTeams())
        is (not null, not null, not null, not null);
}
