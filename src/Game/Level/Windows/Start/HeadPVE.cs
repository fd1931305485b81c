namespace Game;

/// <summary>The player and the monster that waits in the level.</summary>
public sealed class HeadPVE : Component
{
    public Image HeadUser = null!;
    public Image HeadMonster = null!;
    public UserName TxtUser = null!;

    public void RefreshUserInfo()
    {
        HeadUser.Sprite = Profile.GetUserHead("", isSelf: true);
        HeadMonster.Sprite = Profile.GetUserHead(LevelDataManage.Instance.GetPveGoalType()?.ToLowerInvariant() ?? "", isSelf: false);
        TxtUser.ShowSelf();
    }
}
