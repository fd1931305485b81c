namespace Game;

/// <summary>A player in a ranking.</summary>
public sealed class LeaderboardPlayerListRow : Component
{
    /// <summary>The name makes room for the team below it.</summary>
    private const float NameOverTeam = 24, NameAlone = 0;

    public RankSign Rank = null!;
    public SceneObject SelfBg = null!;
    public UserHead UserHead = null!;
    public UserName PlayerNameText = null!;
    public SceneObject TeamLine = null!;
    public Image TeamIcon = null!;
    public Text TeamText = null!, LevelText = null!;

    /// <summary>For those beyond the last level, with the stage that they have reached.</summary>
    public SceneObject IconChampion = null!;

    public void InitData(int rank, UserInfo user)
    {
        Rank.Show(rank);
        SelfBg.SetActive(user.UID == LoginService.UserID.Value);
        UserHead.InitData(user);
        PlayerNameText.Show(user.Name, user.FarmPassEndTime);
        var hasTeam = user.TeamName != "";
        TeamLine.SetActive(hasTeam);
        TeamText.Value = user.TeamName;
        if (hasTeam) TeamIcon.Sprite = TeamInfo.GetLogo(user.TeamLogo);
        var name = PlayerNameText.Object.Rect!;
        name.AnchoredPosition = name.AnchoredPosition with { Y = hasTeam ? NameOverTeam : NameAlone };
        var isChampion = user.Level > Progress.MaxLevel;
        IconChampion.SetActive(isChampion);
        LevelText.Set(isChampion ? user.StageLevel : user.Level);
    }
}
