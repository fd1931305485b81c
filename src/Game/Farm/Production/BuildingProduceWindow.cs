/*
 * Runs a building's production queue. InitData remembers the building's id, and OnRefresh fills
 * the goods and the slots from whatever queue Building returns at that moment. Adding or removing
 * a good changes that queue and the stock, then calls OnRefresh, whereas hurrying one closes the
 * window. In between, Frame redraws only the slots, so that their countdowns go on.
 */
namespace Game;

/// <summary>What a building can make, and the places of its queue.</summary>
public sealed class BuildingProduceWindow : UIWindowBase
{
    /// <summary>Frames between two looks at the clock.</summary>
    private const int RefreshEvery = 15;

    private int count;
    private string id = "";

    public ScrollView ScrollRect = null!;
    public Text TxtTitle = null!;
    public Image ImgBuilding = null!;
    public BuildingStars Stars = null!;
    public BuildingSlotCell SlotCell = null!;
    public BuildingProduceCell ListCell = null!;

    // The server may bring back another queue while the window is open.
    private UserBuildingObj Building => FarmBuildings.GetBuildingData(id);

    public override void OnOpen() => AddEventListener(GameEventEnum.StoreRefresh);

    public void InitData(string bid)
    {
        // Building looks itself up by this id, so it must be set before the stars and the lists
        // are filled.
        id = bid;
        TxtTitle.SetKey(bid);
        ImgBuilding.Sprite = FarmBuildings.PictureOf(bid);
        Stars.Show(Building);
        ScrollRect.Place = new Vector2(0, 1);
        OnRefresh();
        GlobalEvent.DispatchEvent(DoEventsKey.OpenProduction);
    }

    public override void OnRefresh()
    {
        ListCell.Fill(Building.Row.OutPut!, static (cell, good) => cell.InitData(good));
        SlotCell.Fill(ProduceSlot.Of(Building), static (cell, slot) => cell.InitData(slot));
    }

    public void OnClickAddGood(BuildingProduceCell cell)
    {
        var need = cell.Good.Need ?? [];
        if (!StoreManager.Instance.CheckCountByList(need, isShowGet: true)) return;
        var slots = ProduceSlot.Of(Building);
        if (!slots.Exists(static slot => slot.IsEmpty))
        {
            // With no free place, a members' place that is still to be bought is offered as well;
            // the tip appears either way.
            if (slots.Exists(static slot => slot is { IsBuyVIP: true, Good: null })) UIManager.OpenUIWindow<FarmVipBuyWindow>();
            UIManager.ShowTipsFloat("txt_tips_1");
            return;
        }
        // The ingredients go before the good is queued, so a failed withdrawal leaves the queue as
        // it was.
        if (!StoreManager.Instance.ReduceGoodByList(need)) return;
        Building.AddGoodObj(cell.Good.ID);
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Plant);
        OnRefresh();
        GlobalEvent.DispatchEvent(DoEventsKey.Produce);
    }

    /// <summary>What waits can be taken out again; what is made can be hurried.</summary>
    public void OnClickSlotCell(BuildingSlotCell cell)
    {
        if (cell.Slot is { IsBuyVIP: true, Good: null }) UIManager.OpenUIWindow<FarmVipBuyWindow>();
        else if (cell.Slot?.Good is { IsWaiting: true } good)
            UIManager.OpenUIWindow<BuildingProduceRemoeWindow>()?.InitData(good.GoodID, () => Remove(good));
    }

    public void OnClickSpeedBtn(BuildingSlotCell cell)
    {
        if (cell.Slot?.Good is not { } good) return;
        UIManager.OpenUIWindow<FarmAddSpeedWindow>()?.InitData(good.GetLeftTime(), () =>
        {
            Building.Finish(good);
            OnClickClose();
        });
    }

    public void OnClickInfoBtn() => UIManager.OpenUIWindow<BuildingInfoWindow>()?.InitData(Building.Row.ID);

    protected override void Frame()
    {
        // At 60 frames a second this fills the slots four times a second.
        if (++count % RefreshEvery == 0) SlotCell.Fill(ProduceSlot.Of(Building), static (cell, slot) => cell.InitData(slot));
    }

    private void Remove(BuildingGoodObj good)
    {
        // The good may have begun, or the queue may have been replaced, while the question was
        // open. Checking again keeps ingredients from being given back for a good that no longer
        // waits here.
        if (!good.IsWaiting || !Building.GoodsList.Contains(good))
        {
            UIManager.ShowTipsFloat("txt_tips_51");
            return;
        }
        Building.ReduceGoodObj(good);
        StoreManager.Instance.AddGoodByList(GoodListsRow.Get(good.GoodID).Need ?? []);
        OnRefresh();
    }
}
