namespace Game;

/// <summary>A bed on the map. A tap sows, harvests, or tells how long it still takes.</summary>
public sealed class LandView : GoodBaseView
{
    private const float GrowTime = 0.35f;

    /// <summary>The sign on an empty bed lets the soil shine through.</summary>
    private const float SignAlpha = 0.8f;

    private string? shownCrop;
    private int currLevel;
    private int shownSeconds = -1;

    /// <summary>One picture for each row of plants.</summary>
    public List<SpriteRenderer> Rows = null!;

    public SceneObject BedView = null!, LockView = null!, Touch = null!, IconHarvest = null!, IconSelect = null!, IconTime = null!;
    public Image IconEmpty = null!, IconGood = null!, Bar = null!;
    public Text TxtLv = null!, TxtTime = null!, TxtTitle = null!, TxtCount = null!;

    /// <summary>Those of the map that is on the screen, if there is one.</summary>
    public static IEnumerable<LandView> All => GameMapManager.Instance?.Goods.OfType<LandView>() ?? [];

    /// <summary>It says from which level on it can be used when it is the next to open.</summary>
    public bool IsSigned { get; set; } = true;

    public bool IsRipe => LandData is { IsHarvest: true };
    public bool IsEmpty => IsUnlock && LandData is null;

    /// <summary>What was planted, or null.</summary>
    public SeedsRow? Seed => LandData?.Seed;

    private bool IsUnlock => GameMapManager.Farm.Level >= FarmLands.UnlockLevelOf(ShowID);

    private UserLandObj? LandData => GameMapManager.Farm.FindLandObjById(ShowID);

    /// <summary>A bed on which a good grows, a ripe one if there is any.</summary>
    public static LandView? FindCrop(string goodId) =>
        All.Where(land => land.Seed?.OutPut.GoodId == goodId).OrderByDescending(static land => land.IsRipe).FirstOrDefault();

    /// <summary>Leads the player to the beds that have opened, once. That only moves the map: the answer is always false, so that others may follow.</summary>
    public static bool ShowNewLands()
    {
        if (GameMapManager.IsPetSearchMode) return false;
        LandView? last = null;
        var goods = GameMapManager.Instance!.Goods;
        for (var i = 0; i < goods.Count; i++)
        {
            if (goods[i] is not LandView land || !FarmLands.Instance.CheckIsNew(land.ShowID)) continue;
            last?.ShowUnlockAni();
            last = land;
        }
        if (last is null) return false;
        FarmLands.Instance.SetAllSeen();
        GameMapManager.Instance!.SetMapMoveTo(last.Object, callBack: last.ShowUnlockAni);
        return false;
    }

    public override void ShowFarm()
    {
        shownCrop = null;
        base.ShowFarm();
    }

    public override void RefreshState()
    {
        var isUnlock = IsUnlock;
        var land = LandData;
        BedView.SetActive(isUnlock);
        LockView.SetActive(!isUnlock);
        TxtLv.Object.SetActive(IsSigned && !isUnlock && (ShowID == 1 || GameMapManager.Farm.Level >= FarmLands.UnlockLevelOf(ShowID - 1)));
        IconEmpty.Object.SetActive(isUnlock && land is null && !IconSelect.IsActive && !GameMapManager.IsPetSearchMode);
        IconHarvest.SetActive(land?.IsHarvest == true);
        ShowCrop(land);
        if (IconTime.IsActive) ShowTime(land);
    }

    public void IsShowSelectAni(bool isShow)
    {
        IconSelect.SetActive(isShow);
        RefreshState();
    }

    public void OnTapSelf()
    {
        if (IsRipe)
        {
            GetHarvest();
            return;
        }
        Audio.Play("UI/button_click");
        if (!IsUnlock) UIManager.ShowTipsFloat(Texts.Get("txt_tips_18", FarmLands.UnlockLevelOf(ShowID)));
        else if (LandData is not { } land) SeedListWindow.Open(this);
        else
        {
            IconTime.SetActive(true);
            IconTime.Get<MapPanel>()!.BringIntoView();
            shownSeconds = -1;
            ShowTime(land);
        }
    }

    /// <summary>Brings what is ripe to the warehouse, or tells that it is full; the answer is false then.</summary>
    public bool GetHarvest()
    {
        if (FarmLands.Instance.GetHarvest(ShowID) is not { } good) return false;
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Harvest);
        GameMapManager.Instance!.ShowFx("Map/Harvest/fx_harvest", Object.Position);
        FlyingGood.Show(Object.Position, good);
        RefreshState();
        // First the eyes follow the harvest.
        Tween.Kill(IconEmpty);
        IconEmpty.Alpha = 0;
        IconEmpty.FadeTo(SignAlpha, 0.5f).Delay(1);
        GlobalEvent.DispatchEvent(DoEventsKey.Harvest);
        return true;
    }

    public void OnClickSpeedBtn()
    {
        PopUpPanel.CloseAll();
        if (LandData is { IsHarvest: false } land) UIManager.OpenUIWindow<FarmAddSpeedWindow>()?.InitData(land.LeftTime, () => FarmLands.Instance.MakeRipe(ShowID));
    }

    private void ShowUnlockAni()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_unlock);
        GameMapManager.Instance!.ShowFx("Map/Lands/fx_farmland_unlock", Object.Position);
    }

    protected override void Created()
    {
        TxtLv.SetKey("txt_level", FarmLands.UnlockLevelOf(ShowID));
        IconSelect.SetActive(false);
        IconTime.SetActive(false);
        RefreshState();
    }

    private void ShowCrop(UserLandObj? land)
    {
        var (crop, level) = (land?.CropId ?? "", land?.CurrLevel ?? 0);
        if (crop == shownCrop && level == currLevel) return;
        // What stood there when the player came doesn't spring up.
        var isGrowing = shownCrop is not null;
        (shownCrop, currLevel) = (crop, level);
        foreach (var row in Rows) row.Object.SetActive(land is not null);
        if (land is null) return;
        var plants = PictureOf(crop, level);
        for (var i = 0; i < Rows.Count; i++)
        {
            Rows[i].Sprite = plants;
            if (isGrowing) SpringUp(Rows[i].Object, i * 0.08f);
        }
    }

    /// <summary>Sprouts all look the same.</summary>
    private static Sprite? PictureOf(string crop, int level)
    {
        var number = crop[(crop.LastIndexOf('_') + 1)..];
        return Sprites.Find(level switch { 1 => "Crop-sprout", 2 => $"Crop-{number}-young", _ => $"Crop-{number}-ripe" });
    }

    private static void SpringUp(SceneObject plants, float delay)
    {
        Tween.Kill(plants);
        plants.LocalScale = new Vector2(1, 0);
        plants.ScaleTo(1, GrowTime).Delay(delay).Ease(Ease.OutBack);
    }

    private void ShowTime(UserLandObj? land)
    {
        if (land is not { IsHarvest: false })
        {
            IconTime.SetActive(false);
            return;
        }
        if (land.LeftTime == shownSeconds) return;
        if (shownSeconds < 0)
        {
            IconGood.Sprite = Sprites.Find(land.Seed.OutPut.GoodId);
            TxtTitle.SetKey(land.CropId);
            TxtCount.Set($"x{land.Seed.OutPut.Count}");
        }
        shownSeconds = land.LeftTime;
        Bar.Amount = 1 - (float)land.LeftTime / land.NeedTime;
        TxtTime.SetTime(shownSeconds);
    }
}
