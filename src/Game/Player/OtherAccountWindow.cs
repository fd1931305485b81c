namespace Game;

/// <summary>
/// Tells somebody who begins anew that other progress waits here for its account. Mostly it was copied from another computer without the folder in
/// which that account lies.
/// </summary>
public sealed class OtherAccountWindow : UIWindowBase
{
    public Text TxtFolder = null!;

    public override void OnOpen() => TxtFolder.Value = Outside.Current.AccountFolder;
}
