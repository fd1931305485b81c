/*
 * Shows one member in the list of TeamInfoWindow, which works out rank and leadership and passes
 * them in. The row keeps the member, so that a tap on it can be traced back to an ID.
 */
namespace Game;

/// <summary>A member of a team.</summary>
public sealed class TeamUserInfoListRow : Component
{
    public RankSign Rank = null!;
    public SceneObject SelfBg = null!, LeaderIcon = null!;
    public UserHead UserHead = null!;
    public UserName PlayerNameText = null!;
    public Text LevelText = null!, HelpText = null!;

    public TeamUserBaseInfo User { get; private set; } = null!;

    public bool IsOwn => User.ID == LoginService.UserID.Value;

    public void InitData(int rank, TeamUserBaseInfo user, bool isLeader)
    {
        // Set before anything is drawn, because IsOwn reads User to decide on the background.
        User = user;
        Rank.Show(rank);
        SelfBg.SetActive(IsOwn);
        LeaderIcon.SetActive(isLeader);
        UserHead.InitData(user.DisplayHead, user.ID);
        PlayerNameText.Show(user.Name, user.FarmPassEndTime);
        LevelText.Value = Progress.GetLevelTitle(user.Level, user.StageLevel);
        HelpText.Set(user.Help);
    }
}
