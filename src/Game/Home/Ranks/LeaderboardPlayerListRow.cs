namespace Game;

/// <summary>A player in a ranking.</summary>
public sealed class LeaderboardPlayerListRow : Component
{
    public RankSign Rank = null!;
    public SceneObject SelfBg = null!;
    public UserHead UserHead = null!;
    public UserName PlayerNameText = null!;
    public TeamLine TeamLine = null!;
    public Text LevelText = null!;

    /// <summary>For those beyond the last level, with the stage that they have reached.</summary>
    public SceneObject IconChampion = null!;

    /// <summary>All of the row leads where the small portrait does.</summary>
    public void OnClickRow() => UserHead.OnClickHead();

    public void InitData(int rank, UserInfo user)
    {
        Rank.Show(rank);
        SelfBg.SetActive(user.UID == LoginService.UserID.Value);
        UserHead.InitData(user);
        PlayerNameText.Show(user.Name, user.FarmPassEndTime);
        TeamLine.Show(user.TeamName, user.TeamLogo, PlayerNameText);
        var isChampion = user.Level == Progress.GameMaxLevel.Value;
        IconChampion.SetActive(isChampion);
        LevelText.Set(isChampion ? user.StageLevel : user.Level);
    }
}
