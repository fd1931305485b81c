namespace Game;

/// <summary>Opens the developers' window. Players never see it.</summary>
public sealed class DeveloperButton : Component
{
    public void OnClickDebug()
    {
        if (GameEntry.IsOpenDebug) UIManager.OpenUIWindow<GameLevelTestWindow>();
    }

    protected override void Shown() => Object.SetActive(GameEntry.IsOpenDebug);
}
