namespace Game;

/// <summary>Opens the developers' window. Players never see it.</summary>
public sealed class DeveloperButton : Component
{
    private const int RefreshEvery = 15;

    private int frames;

    /// <summary>How far the developers have come with the townspeople's talks, where there is room for it.</summary>
    public Text? TxtTalks;

    public void OnClickDebug()
    {
        if (GameEntry.IsOpenDebug) UIManager.OpenUIWindow<GameLevelTestWindow>();
    }

    protected override void Shown() => Object.SetActive(GameEntry.IsOpenDebug);

    protected override void Frame()
    {
        if (TxtTalks is not null && frames++ % RefreshEvery == 0) TxtTalks.Value = $"Debug {TalkTour.GetDebugPerStr()}";
    }
}
