namespace Game;

/// <summary>Covers the screen until the store has answered.</summary>
public sealed class ShopLoadingWindow : UIWindowBase
{
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }

    public override Steps EnterAnim() { yield break; }

    public override Steps ExitAnim() { yield break; }

    public override Steps PauseAnim() { yield break; }
}
