namespace Game;

/// <summary>Does something to a text when it is shown, and whenever the language changes while it is.</summary>
public abstract class LanguageFollower : Component
{
    /// <summary>That of its own object, unless another is named.</summary>
    public Text? Target { get; set; }

    protected abstract void Follow(Text text);

    protected override void Shown()
    {
        GlobalEvent.AddEvent(LanguageEventEnum.LanguageChange, ReceiveLanguageChange);
        ReceiveLanguageChange();
    }

    protected override void Hidden() => GlobalEvent.RemoveEvent(LanguageEventEnum.LanguageChange, ReceiveLanguageChange);

    private void ReceiveLanguageChange(params object?[] args) => Follow(Target ?? Get<Text>()!);
}
