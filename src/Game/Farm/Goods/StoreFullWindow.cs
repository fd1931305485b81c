namespace Game;

/// <summary>Tells that the warehouse has no room for what was to come in, and how to get more.</summary>
public sealed class StoreFullWindow : UIWindowBase
{
    public Image ImgBuilding = null!;

    /// <summary>More room can be bought, or there is none.</summary>
    public SceneObject ViewNormal = null!, ViewMaxLv = null!;

    public override void OnOpen()
    {
        ImgBuilding.Sprite = BuildStoreView.PictureOf(StoreManager.Instance.GetStoreLevelCurr());
        ViewMaxLv.SetActive(StoreManager.Instance.CheckStoreLevelMax());
        ViewNormal.SetActive(!StoreManager.Instance.CheckStoreLevelMax());
    }

    public void OnClickUpgradeBtn() => LeaveFor<StoreUpgradeWindow>();

    public void OnClickSellBtn() => LeaveFor<StoreWindow>();

    private void LeaveFor<T>() where T : UIWindowBase
    {
        OnClickClose();
        UIManager.OpenUIWindow<T>();
    }
}
