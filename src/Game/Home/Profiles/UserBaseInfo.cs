namespace Game;

/// <summary>The card of a player: portrait, name and level.</summary>
public sealed class UserBaseInfo : Component
{
    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;
    public Text TxtLevel = null!;

    public void InitData(UserInfo info)
    {
        HeadIcon.InitData(info);
        TxtName.Show(info.Name, info.FarmPassEndTime);
        TxtLevel.Value = Progress.GetLevelTitle(info.Level, info.StageLevel);
    }
}
