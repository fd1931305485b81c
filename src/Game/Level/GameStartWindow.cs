namespace Game;

/// <summary>Shows what a level asks for, and lets the player pick helpers before it starts.</summary>
public sealed class GameStartWindow : Component
{
    /// <summary>What closes to the pointer as soon as the window is on its way out.</summary>
    public FadeGroup m_uiRoot = null!;
    public Text titleTxt_0 = null!;

    private bool isClosed;

    /// <summary>The level to be played.</summary>
    public int Level { get; set; }

    protected override void Started()
    {
        titleTxt_0.Value = $"{Texts.Get("txt_level")} {Level}";
        Audio.Play("UI/window_open");
    }

    protected override void Frame()
    {
        if (Pointers.WentBack) OnClickClose();
    }

    public void OnClickClose()
    {
        if (isClosed) return;
        isClosed = true;
        m_uiRoot.Touchable = false;
        Audio.Play("UI/window_close");
        Get<Animator>()!.Play("close");
    }

    public void OnClickStartGame()
    {
        if (isClosed) return;
        isClosed = true;
        m_uiRoot.Touchable = false;
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    /// <summary>Called by the animation that closes the window.</summary>
    public void Remove() => Object.Destroy();
}
