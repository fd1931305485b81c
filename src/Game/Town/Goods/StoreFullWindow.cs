namespace Game;

/// <summary>Tells that the warehouse has no room for what was to come in, and how to get more.</summary>
public sealed class StoreFullWindow : UIWindowBase
{
    public void OnClickUpgradeBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<StoreUpgradeWindow>();
    }
}
