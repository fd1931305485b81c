namespace Game;

/// <summary>Sells seeds in a strip at the lower edge, while the beds stay in sight: bed after bed can be planted.</summary>
public sealed class SeedListWindow : UIWindowBase
{
    /// <summary>How far above the middle of the screen the bed is seen.</summary>
    private const float BedHeight = 260;

    public static readonly Saved<int> SeedLastUnLevel = new("FarmData", "SeedLastUnLevel");

    /// <summary>Seconds in which the last sprouts are seen before the seeds, of no more use, go away.</summary>
    private const float LastLook = 0.7f;

    private int landId;

    public SeedListCell ListCell = null!;
    public ScrollView ScrollList = null!;

    /// <summary>The seed under the finger that sows.</summary>
    public Image Carried = null!;

    public static void Open(LandView land)
    {
        if (UIManager.OpenUIWindow<SeedListWindow>() is not { } window) return;
        HomeScene.Instance!.HideUI(isSeed: true);
        GameMapManager.Instance!.SetMapMoveByVec(GameMapManager.Instance.PointOf(land.Object) - new Vector2(0, BedHeight));
        window.SelectLand(land.ShowID);
    }

    public override void OnOpen()
    {
        var seen = SeedLastUnLevel.Value;
        ListCell.Fill(SeedsRow.Rows, (cell, seed) => cell.InitData(seed, seen));
        SeedLastUnLevel.Value = Math.Max(seen, SeedsRow.Rows.Where(static seed => seed.Level <= Progress.SelectLevel.Value).Max(static seed => seed.Level));
        AnimalManager.AnimalLastLevel.Value = Progress.SelectLevel.Value;
        ScrollList.Place = Vector2.Zero;
        AddEventListener(GameEventEnum.StarChange);
        GlobalEvent.DispatchEvent(DoEventsKey.OpenSeeds);
    }

    // With each bed there are fewer stars for the next.
    public override void OnRefresh() => ListCell.Fill(SeedsRow.Rows, static (cell, _) => cell.ShowPrice());

    public override void OnClose()
    {
        ShowLandSelectAni(0);
        HomeScene.Instance?.ShowUI();
    }

    public void OnClickBuyBtn(SeedListCell cell)
    {
        var land = FarmLands.Instance.FindLandEmpty(landId);
        if (land == 0) UIManager.ShowTipsFloat("txt_tips_7");
        else Sow(cell.Seed, land);
    }

    /// <summary>Sows an empty bed. Without enough stars the player is told how to get some, and the answer is false.</summary>
    public bool Sow(SeedsRow seed, int land)
    {
        if (!FarmLands.Instance.PlantNewCrop(seed, land))
        {
            OnClickClose();
            UIManager.OpenUIWindow<StarInfoWindow>();
            return false;
        }
        AudioPlayManager.PlaySFX2D(AudioKey.Farm_Plant);
        foreach (var view in LandView.All)
            if (view.ShowID == land) view.RefreshState();
        SelectLand(land);
        GlobalEvent.DispatchEvent(DoEventsKey.Sow);
        if (FarmLands.Instance.FindLandEmpty(land) == 0) Run(Leave());
        return true;
    }

    private Steps Leave()
    {
        yield return LastLook;
        // Whoever still taps at a price would hit what lies behind it.
        yield return Wait.Until(static () => Clock.RealNow - Pointers.First.StartedAt >= LastLook);
        if (FarmLands.Instance.FindLandEmpty(landId) == 0) OnClickClose();
    }

    private void SelectLand(int land)
    {
        landId = land;
        ShowLandSelectAni(FarmLands.Instance.FindLandEmpty(land));
    }

    private static void ShowLandSelectAni(int selected)
    {
        foreach (var view in LandView.All) view.IsShowSelectAni(view.ShowID == selected);
    }
}
