namespace Game;

/// <summary>All goods in the warehouse. A tap sells one, or leads to where it comes from when it is used up.</summary>
public sealed class StoreWindow : UIWindowBase
{
    private static readonly string[] First = [StoreManager.SpeedTicket, StoreManager.HatcheryTicket];

    public Text TxtPrice = null!;
    public SceneObject BtnUpgrade = null!;
    public StoreCell ListCell = null!;
    public ScrollView ScrollRect = null!;

    public override void OnOpen()
    {
        BtnUpgrade.SetActive(!StoreManager.Instance.CheckStoreLevelMax());
        TxtPrice.Set(StoreManager.Instance.GetUpgradePrice());
        AddEventListener(GameEventEnum.StoreRefresh);
        OnRefresh();
        ScrollRect.Place = new Vector2(0, 1);
    }

    /// <summary>Tickets come first, then what there is most of.</summary>
    public override void OnRefresh()
    {
        var goods = StoreManager.Instance.GetAllGoods().Where(static good => GoodListsRow.Find(good.GoodId) is not null)
            .OrderBy(static good => Array.IndexOf(First, good.GoodId) is >= 0 and var rank ? rank : First.Length)
            .ThenByDescending(static good => good.Count).ToList();
        ListCell.Fill(goods, static (cell, good) => cell.InitData(good));
    }

    public void OnClickGoodCell(StoreCell cell)
    {
        var good = cell.Good;
        if (good.Count > 0 && !First.Contains(good.GoodId)) UIManager.OpenUIWindow<StoreSellWindow>()?.InitData(good);
        else FarmBuildings.FindFarmBuilding(good.GoodId);
    }

    public void OnClickUpgradeBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<StoreUpgradeWindow>();
    }
}
