namespace Game;

/// <summary>The player and the monster that waits in the level.</summary>
public sealed class HeadPVE : Component
{
    public Image headUser = null!;
    public Image headMonster = null!;
    public Text txtUser = null!;

    public void RefreshUserInfo()
    {
        headUser.Sprite = Profile.GetUserHead("", isSelf: true);
        headMonster.Sprite = Profile.GetUserHead(LevelDataManage.Instance.GetPveGoalType()?.ToLowerInvariant() ?? "", isSelf: false);
        txtUser.Value = Profile.UserName.Value;
    }
}
