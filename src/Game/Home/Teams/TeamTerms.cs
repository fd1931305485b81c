namespace Game;

/// <summary>Who may join a team: everybody from some level on, or nobody.</summary>
public sealed class TeamTerms : Component
{
    public Text TeamType = null!, TeamLevel = null!;

    public bool IsOpen { get; private set; } = true;
    public int CurrLevel { get; private set; }

    /// <summary>Nobody keeps out those who are as far as the founder.</summary>
    private static int MaxLevel => Progress.SelectLevel.Value / TeamService.LevelStep * TeamService.LevelStep;

    public void InitData(bool isOpen, int level)
    {
        (IsOpen, CurrLevel) = (isOpen, level);
        TeamType.Key = isOpen ? "txt_teams_Open" : "txt_teams_Close";
        TeamLevel.Set(level);
    }

    public void OnClickType() => InitData(!IsOpen, CurrLevel);

    public void OnClickLevelDown() => InitData(IsOpen, Math.Max(0, CurrLevel - TeamService.LevelStep));

    public void OnClickLevelUp()
    {
        if (CurrLevel < MaxLevel) InitData(IsOpen, CurrLevel + TeamService.LevelStep);
        else UIManager.ShowTipsFloat(Texts.Get("txt_tips_29", MaxLevel + TeamService.LevelStep));
    }

    protected override void Created() => InitData(IsOpen, CurrLevel);
}
