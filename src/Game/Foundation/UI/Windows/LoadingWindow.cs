namespace Game;

/// <summary>Asks for patience. Whoever opens it closes it.</summary>
public sealed class LoadingWindow : UIWindowBase
{
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
