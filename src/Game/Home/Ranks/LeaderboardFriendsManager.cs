/*
 * Fills the list at once with the friends that HelpFriends already holds, and again when
 * InitFriendInfo calls back.
 */
namespace Game;

/// <summary>How far those are with whom the player has exchanged lives.</summary>
public sealed class LeaderboardFriendsManager : Component
{
    public JumpArrows Jumps = null!;
    public SceneObject Loading = null!;

    /// <summary>Says who will stand here.</summary>
    public SceneObject NoFriends = null!;

    protected override void Shown()
    {
        var service = HelpFriends.Instance;
        Show(service.FriendUserInfos);
        // Waiting makes sense only if there are friends whose data isn't here yet; without
        // friends, NoFriends shows instead.
        Loading.SetActive(service.HasFriends && service.FriendUserInfos.Count == 0);
        service.InitFriendInfo(friends =>
        {
            // The callback may come when this component is gone, and then its objects must not be
            // touched.
            if (!this.Exists()) return;
            Loading.SetActive(false);
            Show(friends);
        });
    }

    private void Show(List<UserInfo> friends)
    {
        NoFriends.SetActive(!HelpFriends.Instance.HasFriends);
        Jumps.List.Show(friends.Count, (row, index) => row.Get<LeaderboardPlayerListRow>()!.InitData(index + 1, friends[index]));
    }
}
