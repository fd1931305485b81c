namespace Game;

/// <summary>The page of the pets. It only shows what <see cref="PetsManager"/> has done, so it may be left at any moment.</summary>
public sealed class HomeScenePetsTab : Component
{
    private const string Breaking = "egg_appear";

    /// <summary>Frames between two looks at clocks and eggs.</summary>
    private const int RefreshEvery = 10;

    /// <summary>The moment at which an egg that was tapped breaks.</summary>
    private const float HatchTime = 0.4f;

    /// <summary>Seconds after a tap for an egg in which another one was meant for one more.</summary>
    private const float HastyTime = 1.5f;

    private int frames, totalPower, eggCount = -1, raidsLeft = -1, eggSeconds = -1, vipLeft = -1, refillShownAt = -1;
    private double askedForEggAt = double.NegativeInfinity;
    private Tween? powerTween;

    public List<PetSiteCell> Cells = null!;
    public SceneObject LockView = null!, PetsView = null!, FxParent = null!, IconAutoDeploy = null!, IconNewEgg = null!, IconNewFire = null!, IconRevenge = null!, IconWaiting = null!, RefillView = null!, BtnEgg = null!, BtnDeploy = null!, BtnInfo = null!;
    public Text TxtOpens = null!, TxtPower = null!, TxtPowerLevel = null!, TxtPowerChange = null!, TxtEggCount = null!, TxtTimeEgg = null!, TxtFireCount = null!, TxtFireTimeRefill = null!, TxtWaiting = null!, TxtTimeVIP = null!;
    public Animator EggAniNormal = null!, EggAniVIP = null!;

    public HomeScenePetsTab() => Flights = new PetFlights(this);

    internal PetFlights Flights { get; }

    /// <summary>Null while another page is shown.</summary>
    public static HomeScenePetsTab? Instance { get; private set; }

    static HomeScenePetsTab() => Statics.OnReset(static () => Instance = null);

    /// <summary>The player has come here, opened an egg, or sent pets to the stands.</summary>
    public static Moment Opened { get; } = new();

    /// <inheritdoc cref="Opened"/>
    public static Moment Hatched { get; } = new();

    /// <inheritdoc cref="Opened"/>
    public static Moment Deployed { get; } = new();

    private static PetsManager Pets => PetsManager.Instance;

    private Animator EggAni => PetVip.IsVip ? EggAniVIP : EggAniNormal;

    public void OnClickEggsBtn()
    {
        if (PetEggs.Count == 0)
        {
            // Who empties the nest in a hurry goes on tapping for a while, and didn't ask for the club: its price would come up under the finger.
            if (Clock.Now >= askedForEggAt + HastyTime) PetClub.Offer("txt_pets_no_egg");
            else
            {
                askedForEggAt = Clock.Now;
                UIManager.ShowTipsFloat("txt_pets_no_egg");
            }
            return;
        }
        if (Pets.OpenEgg() is not { } pet)
        {
            UIManager.ShowTipsFloat("txt_pets_no_site");
            return;
        }
        var cell = CellOf(new(false, pet.Site));
        cell.Await();
        EggAni.Play(Breaking);
        Refresh();
        askedForEggAt = Clock.Now;
        AudioPlayManager.PlaySFX2D(AudioKey.Pets_Hatch);
        Run(ShowBirth(pet, cell));
        Hatched.Happen();
    }

    public void OnClickPetSlotBuy(PetSiteCell cell)
    {
        // A second tap may find the price that was just paid, on its way out.
        if (!cell.IsForSale || !Pets.BuySite()) return;
        cell.ShowUnlockFx();
        Refresh();
    }

    public void OnClickDeployBtn()
    {
        if (!Pets.CheckIsAutoDeploy())
        {
            UIManager.ShowTipsFloat("txt_pets_best_out");
            return;
        }
        Flights.CallOff();
        var before = Pets.Deployed.Pets.ToList();
        Pets.AutoDeployPets();
        Refresh();
        foreach (var pet in Pets.Deployed.Pets.Except(before)) CellOf(new(true, pet.Site)).Arrive(isNew: true);
        Deployed.Happen();
    }

    /// <summary>Looks for a farm to raid. That is one of today's raids, whatever comes of it.</summary>
    public void OnClickGoBtn()
    {
        if (Pets.Deployed.Pets.Count == 0) UIManager.ShowTipsFloat("txt_pets_none_out");
        else if (!PetTries.Raids.Take()) PetClub.Offer("txt_raid_used_up");
        else HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetSearchPage, init: false);
    }

    public void OnClickLogBtn() => UIManager.OpenUIWindow<PetRevengedListWindow>();
    public void OnClickBuyPetVIP() => UIManager.OpenUIWindow<PetVipBuyWindow>();
    public void OnClickInfoBtn() => UIManager.OpenUIWindow<PetGuideWindow>();
    public void OnClickQualityBtn() => UIManager.OpenUIWindow<PetQualityChanelWindow>();
    public void OnClickLevelAddInfoBtn() => UIManager.OpenUIWindow<PetPowerLvAddWindow>();
    public void OnClickBagBtn() => UIManager.ShowTipsFloat("txt_tips_11");
    public void OnClickPetRankBtn() => UIManager.ShowTipsFloat("txt_tips_53");

    /// <summary>Shows what is true now, but for pets that are still on their way.</summary>
    public void Refresh()
    {
        foreach (var cell in Cells) cell.InitData();
        IconAutoDeploy.SetActive(Pets.CheckIsAutoDeploy());
        RefreshTotalPower();
        RefreshEggs();
    }

    public PetSiteCell CellOf(PetPlace place) => Cells.Find(cell => cell.Place == place)!;

    protected override void Shown()
    {
        Instance = this;
        HomeScene.Instance!.SetTownIsSeen(false);
        LockView.SetActive(!PetsManager.IsUnlocked);
        // What lies on a page is shown after the page itself, but pets that came meanwhile need their sites at once.
        PetsView.SetActive(false);
        PetsView.SetActive(PetsManager.IsUnlocked);
        if (!PetsManager.IsUnlocked)
        {
            TxtOpens.SetKey("txt_pets_opens", Memberships.PetsOpenLevel);
            return;
        }
        Pets.PlaceWaiting();
        totalPower = Pets.Power;
        eggCount = -1;
        Refresh();
        for (var site = 1; site <= PetsManager.DeployTotal; site++)
            if (Pets.NoticeOpen(site)) CellOf(new(true, site)).ShowUnlockFx();
        Opened.Happen();
    }

    protected override void Hidden()
    {
        Flights.CallOff();
        powerTween?.Kill();
        TxtPowerChange.Object.SetActive(false);
        if (HomeScene.Instance.Exists()) HomeScene.Instance!.SetTownIsSeen(true);
        Instance = null;
    }

    protected override void Frame()
    {
        if (PetsManager.IsUnlocked && frames++ % RefreshEvery == 0) RefreshEggs();
    }

    private Steps ShowBirth(PetObj pet, PetSiteCell cell)
    {
        yield return HatchTime;
        Flights.Show(pet, BtnEgg.Position, cell, isNew: true);
    }

    private void RefreshTotalPower()
    {
        var (before, now) = (totalPower, Pets.Power);
        TxtPowerLevel.Value = Pets.PowerOfLevel is > 0 and var more ? $"+{more:N0}" : "";
        if (before == now)
        {
            if (powerTween is not { IsDone: false }) TxtPower.Set(now);
            return;
        }
        totalPower = now;
        powerTween?.Kill();
        powerTween = this.CountTo(before, now, 0.5f, power => TxtPower.Set((int)MathF.Round(power))).Ease(Ease.OutQuad);
        TxtPowerChange.Value = now > before ? RichText.Color($"+{now - before:N0}", "#7dff5a") : RichText.Color($"{now - before:N0}", "#ff7a68");
        TxtPowerChange.Object.SetActive(true);
        Tween.Kill(TxtPowerChange);
        TxtPowerChange.Alpha = 1;
        TxtPowerChange.FadeTo(0, 1.4f).Ease(Ease.InQuart);
    }

    private void RefreshEggs()
    {
        var (eggs, raids, vip) = (PetEggs.Count, PetTries.Raids.Left, PetVip.Left);
        if (vip != vipLeft)
        {
            vipLeft = vip;
            if (vip > 0) TxtTimeVIP.Value = TimeServices.Instance.GetCurrTimeDHMS(vip);
            else TxtTimeVIP.SetKey("btn_Inactive");
        }
        ShowNextEgg(eggs);
        ShowNextRaids(raids);
        ShowWaiting();
        IconRevenge.SetActive(PetRevengeLog.CheckIsShowRevenge);
        IconNewEgg.SetActive(eggs > 0 && Pets.FindEmptySiteIndex() > 0);
        IconNewFire.SetActive(PetsManager.CanRaid);
        if (EggAni.Object.ActiveSelf && eggs == eggCount && raids == raidsLeft) return;
        EggAniVIP.Object.SetActive(vip > 0);
        EggAniNormal.Object.SetActive(vip == 0);
        (eggCount, raidsLeft) = (eggs, raids);
        // Who has left the club may have more than the nest takes.
        TxtEggCount.Value = eggs > PetEggs.Max ? $"{eggs}" : $"{eggs}/{PetEggs.Max}";
        TxtFireCount.Set($"{raids}/{PetTries.Raids.Max}");
        EggAni.Default = eggs > 0 ? "egg_come" : "egg_idle";
        // One that breaks just now does so to its end.
        if (EggAni.Current != Breaking) EggAni.Play(EggAni.Default);
    }

    private void ShowNextEgg(int eggs)
    {
        var seconds = eggs < PetEggs.Max ? PetEggs.Next.GetCurrentTime() : 0;
        // It stands on the egg, and would be left in the air by one that breaks.
        TxtTimeEgg.Object.SetActive(seconds > 0 && EggAni.Current != Breaking);
        if (seconds == eggSeconds) return;
        eggSeconds = seconds;
        TxtTimeEgg.SetMinutes(seconds);
    }

    private void ShowNextRaids(int raids)
    {
        RefillView.SetActive(raids < PetTries.Raids.Max);
        var now = TimeServices.Instance.GetTimeStampSeconds();
        if (!RefillView.ActiveSelf || now == refillShownAt) return;
        refillShownAt = now;
        TxtFireTimeRefill.SetKey("txt_refill", TimeServices.Instance.GetCurrDayEndStr());
    }

    private void ShowWaiting()
    {
        IconWaiting.SetActive(Pets.WaitingCount > 0);
        TxtWaiting.Set(Pets.WaitingCount);
        if (HomeScene.CheckIsCanShowWindow()) PetWaitingTip.Show();
    }
}
