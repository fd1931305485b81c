namespace Game;

/// <summary>Who may join a team: everybody from some level on, or nobody.</summary>
public sealed class TeamTerms : Component
{
    public Text TeamType = null!, TeamLevel = null!;

    /// <summary>What the team asks for so far, which may be more than an heir of its founder has reached.</summary>
    private int keptLevel;

    public bool IsOpen { get; private set; } = true;
    public int CurrLevel { get; private set; }

    /// <summary>Nobody keeps out those who are as far as the founder.</summary>
    private int MaxLevel => Math.Max(keptLevel, Progress.SelectLevel.Value) / TeamService.LevelStep * TeamService.LevelStep;

    public void InitData(bool isOpen, int level)
    {
        keptLevel = level;
        Show(isOpen, level);
    }

    public void OnClickType() => Show(!IsOpen, CurrLevel);

    public void OnClickLevelDown() => Show(IsOpen, Math.Max(0, CurrLevel - TeamService.LevelStep));

    public void OnClickLevelUp()
    {
        if (CurrLevel < MaxLevel) Show(IsOpen, CurrLevel + TeamService.LevelStep);
        else UIManager.ShowTipsFloat(Texts.Get("txt_tips_29", MaxLevel + TeamService.LevelStep));
    }

    protected override void Created() => Show(IsOpen, CurrLevel);

    private void Show(bool isOpen, int level)
    {
        (IsOpen, CurrLevel) = (isOpen, level);
        TeamType.Key = isOpen ? "txt_teams_Open" : "txt_teams_Close";
        TeamLevel.Set(level);
    }
}
