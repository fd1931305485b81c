namespace Game;

/// <summary>Tells that the warehouse has no room for what was to come in, and how to get more.</summary>
public sealed class StoreFullWindow : UIWindowBase
{
    public Image ImgBuilding = null!;

    public override void OnOpen() => ImgBuilding.Sprite = BuildStoreView.PictureOf(StoreManager.Instance.GetStoreLevelCurr());

    public void OnClickUpgradeBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<StoreUpgradeWindow>();
    }
}
