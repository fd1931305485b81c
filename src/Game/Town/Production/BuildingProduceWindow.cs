/*
 * Lets the player queue goods in one building, take out those still waiting and hurry others.
 * InitData has to come before the handlers and the next Frame, as they read the building it sets.
 * The window keeps no copy of the queue: the places are worked out anew from the building at each
 * redraw. A change is made to the building and the warehouse first, and OnRefresh then shows the
 * result.
 */
namespace Game;

/// <summary>What a building can make, and the places of its queue.</summary>
public sealed class BuildingProduceWindow : UIWindowBase
{
    /// <summary>Frames between two looks at the clock.</summary>
    private const int RefreshEvery = 15;

    private int count;
    private UserBuildingObj building = null!;

    public ScrollView ScrollRect = null!;
    public Text TxtTitle = null!;
    public Image ImgBuilding = null!;
    public BuildingStars Stars = null!;
    public BuildingSlotCell SlotCell = null!;
    public BuildingProduceCell ListCell = null!;

    public override void OnOpen() => AddEventListener(GameEventEnum.StoreRefresh);

    public void InitData(string bid)
    {
        building = FarmBuildings.GetBuildingData(bid);
        TxtTitle.SetKey(bid);
        ImgBuilding.Sprite = FarmBuildings.PictureOf(bid);
        Stars.Show(building);
        ScrollRect.Place = new Vector2(0, 1);
        OnRefresh();
        HomeTutorialManage.TutorialEvent(DoEventsKey.OpenProduction);
    }

    public override void OnRefresh()
    {
        ListCell.Fill(building.Row.OutPut!, static (cell, good) => cell.InitData(good));
        SlotCell.Fill(ProduceSlot.Of(building), static (cell, slot) => cell.InitData(slot));
    }

    /// <summary>
    /// The order protects the player's goods: a full queue is noticed before anything is paid, and
    /// nothing is queued unless the payment succeeds. A good without a Need list costs nothing.
    /// </summary>
    public void OnClickAddGood(BuildingProduceCell cell)
    {
        var need = cell.Good.Need ?? [];
        if (!StoreManager.Instance.CheckCountByList(need, isShowGet: true)) return;
        var slots = ProduceSlot.Of(building);
        if (!slots.Exists(static slot => slot.IsEmpty))
        {
            UIManager.ShowTipsFloat("txt_tips_1", 0.5f);
            return;
        }
        if (!StoreManager.Instance.ReduceGoodByList(need)) return;
        building.AddGoodObj(cell.Good.ID);
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Plant);
        OnRefresh();
        HomeTutorialManage.TutorialEvent(DoEventsKey.Produce);
    }

    /// <summary>What waits can be taken out again; what is made can be hurried.</summary>
    public void OnClickSlotCell(BuildingSlotCell cell)
    {
        if (cell.Slot is { IsBuyVIP: true, Good: null }) UIManager.OpenUIWindow<FarmVipBuyWindow>();
        else if (cell.Slot.Good is { IsWaiting: true } good)
            UIManager.OpenUIWindow<BuildingProduceRemoeWindow>()?.InitData(good.GoodID, () => Remove(good));
    }

    public void OnClickSpeedBtn(BuildingSlotCell cell)
    {
        if (cell.Slot.Good is not { } good) return;
        // The callback keeps the good and not the cell, because a redraw can give the cell another
        // slot before the player decides.
        UIManager.OpenUIWindow<FarmAddSpeedWindow>()?.InitData(good.GetLeftTime(), () =>
        {
            building.Finish(good);
            OnClickClose();
        });
    }

    public void OnClickInfoBtn() => UIManager.OpenUIWindow<BuildingInfoWindow>()?.InitData(building.Row.ID);

    protected override void Frame()
    {
        // Time changes only the places of the queue, so the list of goods is left alone here.
        // Counting starts at 0, which puts the redraws at frames 15, 30, 45.
        if (++count % RefreshEvery == 0) SlotCell.Fill(ProduceSlot.Of(building), static (cell, slot) => cell.InitData(slot));
    }

    private void Remove(BuildingGoodObj good)
    {
        // Production may have begun while the question was open. Without this second look, the
        // ingredients would come back for a good already being made.
        if (!good.IsWaiting)
        {
            UIManager.ShowTipsFloat("txt_tips_51", 0.5f);
            return;
        }
        building.ReduceGoodObj(good);
        // Gives back the same Need list that OnClickAddGood took.
        StoreManager.Instance.AddGoodByList(GoodListsRow.Get(good.GoodID).Need ?? []);
        OnRefresh();
    }
}
