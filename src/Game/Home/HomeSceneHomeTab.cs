namespace Game;

/// <summary>The home page: the town with its counters and buttons.</summary>
public sealed class HomeSceneHomeTab : Component
{
    public Text levelTxt = null!;

    public void ChangeToGame() => UIManager.OpenUIWindow<GameStartWindow>();

    public void OnClickSettings() => UIManager.OpenUIWindow<GameSettingsWindow>();

    protected override void Shown()
    {
        ShowLevel();
        Texts.LanguageChanged += ShowLevel;
    }

    protected override void Hidden() => Texts.LanguageChanged -= ShowLevel;

    private void ShowLevel() => levelTxt.Value = GameEntry.GetLevelTitle();
}
