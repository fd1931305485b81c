namespace Game;

/// <summary>A pen on the map. A tap brings what its animals have to give to the warehouse, or opens the panel by which they are bought and fed.</summary>
public sealed class PoulView : BuildBaseView
{
    /// <summary>How far below the middle of the screen the pen is seen while its panel is open.</summary>
    private const float PenDepth = 220;

    private readonly List<AnimalPoul> poulViews = [];

    /// <summary>One for each animal.</summary>
    public AnimalPoul Animal = null!;

    public PoulViewUI InfoUI = null!;

    /// <summary>Hangs on the fence while the farm is a member.</summary>
    public SceneObject Bunting = null!;

    /// <summary>What the pen asks for, or offers.</summary>
    public SceneObject IconAddPoul = null!, IconFeed = null!, IconHarvest = null!;

    public Text TxtHarvest = null!;

    /// <summary>Some of its animals have something to give.</summary>
    public bool IsRipe => CheckIsHarvest(Pen);

    private UserPoulObj Pen => GameMapManager.Farm.FindPoulObjById(BuildingID);

    public override void RefreshState()
    {
        var (pen, isVIP) = (Pen, GameMapManager.Farm.IsVIP);
        if (poulViews.Count != pen.List.Count) ShowAnimals(pen);
        for (var i = 0; i < poulViews.Count; i++)
        {
            poulViews[i].SetState(pen.StateOf(pen.List[i]));
            poulViews[i].RefreshAnimalSkin(isVIP);
        }
        Bunting.SetActive(isVIP);

        var isOpen = InfoUI.Object.IsActive;
        var isHarvest = CheckIsHarvest(pen);
        IconAddPoul.ShowSoftly(!isOpen && pen.List.Count == 0);
        IconFeed.ShowSoftly(!isOpen && !isHarvest && pen.GetNeedFeedCount() > 0);
        IconHarvest.ShowSoftly(!isOpen && isHarvest);
        if (isHarvest) TxtHarvest.Set($"x{pen.GetHarvestCount()}");
        if (isOpen) InfoUI.RefreshState(pen);
    }

    public override void OnTapSelf()
    {
        if (IsRipe)
        {
            GetHarvest();
            return;
        }
        if (poulViews.Count == 0) Audio.Play("UI/button_click");
        foreach (var animal in poulViews) animal.View.Get<Tickle>()!.Touch();
        ShowGetGoodAni();
        InfoUI.Object.SetActive(true);
        RefreshState();
        GameMapManager.Instance!.SetMapReadable(GameMapManager.Instance.PointOf(Object) + new Vector2(0, PenDepth));
        GlobalEvent.DispatchEvent(DoEventsKey.OpenPen);
    }

    public void OnClickAddBtn()
    {
        if (Pen.IsMaxCount) UIManager.ShowTipsFloat("txt_tips_37");
        else if (!FarmPouls.Instance.BuyAnimal(BuildingID))
        {
            PopUpPanel.CloseAll();
            UIManager.OpenUIWindow<StarInfoWindow>();
        }
        else
        {
            AfterImage.Leave();
            RefreshState();
            ShowNewAnimal(poulViews[^1].Object);
            // The price of the next one stands in the same place.
            Haste.ScreenChanged();
            GlobalEvent.DispatchEvent(DoEventsKey.BuyAnimal);
        }
    }

    public void OnClickFeedBtn()
    {
        var fed = FarmPouls.Instance.Feed(BuildingID);
        if (fed.Count == 0) return;
        // The panel says something else now, and may be smaller.
        AfterImage.Leave();
        foreach (var animal in fed) GameMapManager.Instance!.ShowFx("Map/Animals/fx_feed", poulViews[animal.Index].Object.Position);
        AudioPlayManager.PlaySFX2D(Enum.Parse<AudioKey>($"Animal_{BuildingID}"));
        RefreshState();
        GlobalEvent.DispatchEvent(DoEventsKey.Feed);
    }

    /// <summary>Gives so many of the hungry animals a meal, or with 0 all of them.</summary>
    public void FeedPoulByCount(int count)
    {
        FarmPouls.Instance.FeedPoulByCount(BuildingID, count);
        UIManager.ShowTipsFloat("txt_tips_38");
        InfoUI.Object.SetActive(false);
        RefreshState();
    }

    public void OnClickSpeedBtn()
    {
        PopUpPanel.CloseAll();
        if (Pen.FindFirstFed() is { } animal) UIManager.OpenUIWindow<FarmAddSpeedWindow>()?.InitData(Pen.LeftTimeOf(animal), () => FarmPouls.Instance.MakeReady(BuildingID));
    }

    public void OnClickBuyVIP()
    {
        PopUpPanel.CloseAll();
        UIManager.OpenUIWindow<FarmVipBuyWindow>();
    }

    protected override void Created()
    {
        InfoUI.Object.SetActive(false);
        ShowAnimals(Pen);
        RefreshState();
    }

    private static bool CheckIsHarvest(UserPoulObj pen) => pen.FindFirstFed() is { } first && pen.StateOf(first) == PoulState.Ready;

    private void GetHarvest()
    {
        var good = new GoodCountObj(Pen.OutGoodId, 1);
        var gave = FarmPouls.Instance.GetHarvest(BuildingID);
        if (gave.Count == 0) return;
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Harvest);
        ShowGetGoodAni();
        for (var i = 0; i < gave.Count; i++)
        {
            var place = poulViews[gave[i].Index].Object.Position;
            GameMapManager.Instance!.ShowFx("Map/Animals/fx_collect", place);
            FlyingGood.Show(place, good, i);
        }
        RefreshState();
    }

    private void ShowAnimals(UserPoulObj pen)
    {
        poulViews.Clear();
        Animal.Fill(pen.List, (view, _) => poulViews.Add(view));
    }

    private static void ShowNewAnimal(SceneObject animal)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Finish);
        GameMapManager.Instance!.ShowFx("Map/Animals/fx_collect", animal.Position);
    }
}
