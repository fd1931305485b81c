namespace Game;

/// <summary>A small panel over what it tells about. It closes at the back key, and as soon as a finger comes down anywhere else.</summary>
public sealed class PopUpPanel : Component
{
    private const float PopTime = 0.2f;

    private static readonly List<PopUpPanel> Open = [];

    static PopUpPanel() => Statics.OnReset(Open.Clear);

    /// <summary>Knows when a lesson needs them to stay, wherever a finger comes down.</summary>
    public static Func<bool> IsKeptOpen { get; set; } = static () => false;

    public static bool IsAnyOpen => Open.Count > 0;

    /// <summary>False when none was open.</summary>
    public static bool CloseAll()
    {
        if (Open.Count == 0) return false;
        AfterImage.Leave();
        while (Open.Count > 0) Open[^1].Object.SetActive(false);
        return true;
    }

    protected override void Shown()
    {
        Open.Add(this);
        // The map may move to show it whole, and a double tap would go on elsewhere.
        Haste.ScreenChanged();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_tool_tip_open);
        Object.PopFrom(0.6f, PopTime);
    }

    protected override void Hidden() => Open.Remove(this);

    protected override void Frame()
    {
        foreach (var pointer in Pointers.Known)
            if (pointer.WentDown && !IsOnThis(pointer) && !IsKeptOpen() && !Haste.IsLate(pointer)) Close();
    }

    private void Close()
    {
        AfterImage.Leave();
        Object.SetActive(false);
    }

    private bool IsOnThis(Pointer pointer) => Pointers.At(pointer.Position)?.IsWithin(Object) == true;
}
