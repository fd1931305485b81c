namespace Game;

/// <summary>Those with whom the player has exchanged lives, wherever they are now.</summary>
public sealed class HelpFriends : Singleton<HelpFriends>
{
    /// <summary>Whoever hasn't been heard of for long makes room.</summary>
    private const int MostFriends = 60;

    /// <summary>The ids, with "#" between them. The last one was met last.</summary>
    private static readonly Saved<string> Friends = new("UserData", "Friends");

    /// <summary>The friends and the player, with those from a network if there is one, the one who has got furthest first.</summary>
    public List<UserInfo> FriendUserInfos { get; private set; } = [];

    public bool HasFriends => Friends.Value != "" || FriendsService.Instance.Ranking.Count > 0;

    private static string[] Ids => Friends.Value.Split('#', StringSplitOptions.RemoveEmptyEntries);

    public void Meet(string uid) => Friends.Value = string.Join('#', Ids.Where(id => id != uid).Append(uid).TakeLast(MostFriends));

    /// <summary>Asks the server how far all of them are.</summary>
    /// <param name="callBack">Gets those who are known, without an answer as they were before.</param>
    public void InitFriendInfo(Action<List<UserInfo>> callBack)
    {
        if (!HasFriends) return;
        FriendsService.AskProgress(Ids, friends =>
        {
            if (friends is not null)
                FriendUserInfos = [.. friends.Concat(FriendsService.Instance.Ranking).Append(UserInfo.Own()).DistinctBy(static user => user.UID).OrderByDescending(static user => user.Level).ThenByDescending(static user => user.StageLevel)];
            callBack(FriendUserInfos);
        });
    }
}
