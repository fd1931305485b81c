namespace Game;

/// <summary>
/// Somebody else's farm, behind clouds until it is ready. The player looks at who lives there, and fights or searches on; after a victory the
/// pets run to the fields. What they carry off is booked as soon as the fight begins.
/// </summary>
public sealed class HomeScenePetSearchTab : Component
{
    private const float CloudTime = 0.8f, LoadTime = 1, TipTime = 0.5f, PopTime = 0.2f;

    private const int RefreshEvery = 10;

    /// <summary>Pets on the map are measured in its units.</summary>
    private const float RunnerScale = 0.0075f;

    /// <summary>How far to the side clouds float while the farm is seen.</summary>
    private const float Aside = 1500;

    private PetFireData? fireData;
    private IReadOnlyList<PetSearchRaid.Theft> thefts = [];
    private int count;

    public UserBaseInfo UserInfo = null!;
    public IconPet PetCell = null!;
    public Text TxtPower = null!, TxtMyPower = null!, TxtNextOneFree = null!, TxtNextOneRefaill = null!;
    public SceneObject Loading = null!, CloudLeft = null!, CloudRight = null!, GetGoodView = null!, BagView = null!;

    /// <summary>Who lives here, and what the player can do about it.</summary>
    public FadeGroup SearchView = null!;

    /// <summary>Null while another page is shown.</summary>
    public static HomeScenePetSearchTab? Instance { get; private set; }

    static HomeScenePetSearchTab() => Statics.OnReset(static () => Instance = null);

    private static PetsManager Pets => PetsManager.Instance;

    /// <summary>The back key leads from here to the pets, once nothing is under way.</summary>
    public static bool GoBack()
    {
        if (Instance is not { } page) return false;
        if (page.SearchView.Touchable) page.OnClickHomeBtn();
        return true;
    }

    public void OnClickNextOneBtn()
    {
        if (!PetTries.Refreshes.Take())
        {
            PetClub.Offer("txt_search_none_left");
            return;
        }
        SearchView.Touchable = false;
        foreach (var panel in SearchView.Object.Children) panel.PopAway(PopTime);
        SetCloudIsShow(true, isAni: true, () => Run(LoadFireData()));
    }

    public void OnClickFireBtn()
    {
        if (fireData is not { } opponent) return;
        if (Pets.Deployed.Pets.Count == 0)
        {
            UIManager.ShowTipsFloat("txt_pets_none_out", TipTime);
            return;
        }
        fireData = null;
        AfterImage.Leave();
        HideSearch();
        var fight = new PetFight(Pets.Deployed.Pets, opponent.PlayerPets);
        if (fight.IsWon)
        {
            PetStatistics.PetSearchWinTimes.Value++;
            thefts = PetSearchRaid.Steal(Pets.Deployed.Pets.Count);
            UserService.UpdatePetData();
        }
        UIManager.OpenUIWindow<PetFireWindow>()!.InitData(opponent, fight, [], () =>
        {
            if (fight.IsWon && Instance is not null) ShowPetGetGoods();
            else GoToPets();
        });
    }

    public void OnClickHomeBtn() =>
        UIManager.OpenUIWindow<PetFireExitWindow>()?.InitData("txt_search_home", "txt_search_leave", "txt_search_home", "txt_search_stay", GoToPets);

    protected override void Shown()
    {
        Instance = this;
        HomeScene.Instance!.HideUI(isVeiled: false);
        GetGoodView.SetActive(false);
        SetCloudIsShow(true, isAni: false);
        Run(LoadFireData());
    }

    protected override void Hidden()
    {
        Instance = null;
        fireData = null;
        // Clouds and what they wait for would go on, and show the next farm on the player's own map.
        StopRoutines();
        foreach (var part in Object.Children) Tween.Kill(part);
        GameMapManager.Instance?.CleanPetSearchFarmData();
        HomeScene.Instance?.ShowUI();
    }

    protected override void Frame()
    {
        if (count++ % RefreshEvery == 0) RefreshRefillTime();
    }

    /// <summary>It is the only way from here, so no reward on the screen may refuse it. Whoever was called to another page meanwhile stays there.</summary>
    private static void GoToPets()
    {
        if (Instance is not null) HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetsPage, init: false);
    }

    private Steps LoadFireData()
    {
        HideSearch();
        Loading.SetActive(true);
        fireData = PetOpponents.GetPetSearchData();
        UserInfo.InitData(fireData.PlayerInfo);
        PetCell.Fill(fireData.PlayerPets, static (icon, pet) => icon.InitData(pet));
        TxtPower.Set(fireData.Power);
        TxtMyPower.Set(Pets.Power);
        GameMapManager.Instance!.InitPetSearchFarmData(fireData.PlayerInfo);
        yield return LoadTime;
        Loading.ShowSoftly(false);
        SetCloudIsShow(false, isAni: true);
        yield return CloudTime / 2;
        ShowSearch();
    }

    private void ShowSearch()
    {
        SearchView.Touchable = true;
        SearchView.Object.SetActive(true);
        foreach (var panel in SearchView.Object.Children)
        {
            panel.SetActive(true);
            panel.PopFrom(0.6f, PopTime);
        }
    }

    private void HideSearch()
    {
        SearchView.Touchable = false;
        SearchView.Object.SetActive(false);
    }

    private void ShowPetGetGoods()
    {
        GetGoodView.SetActive(true);
        BagView.PopFrom(0.3f, PopTime);
        var pets = Pets.Deployed.Pets.Select(static pet => (Func<SceneObject, Skeleton>)(parent => PetCellView.Show(pet, parent, -RunnerScale).Get<Skeleton>()!));
        PetSearchRaid.CheckPetSearchGetGood(thefts, pets, BagView, () => UIManager.OpenUIWindow<PetSearchResultWindow>()?.InitData([.. thefts.Select(static theft => theft.Good)], GoToPets));
    }

    private void SetCloudIsShow(bool isShow, bool isAni, Action? callBack = null)
    {
        var seconds = isAni ? CloudTime : 0;
        var x = isShow ? 0 : Aside;
        CloudLeft.Rect!.MoveXTo(-x, seconds).Ease(Ease.InOutQuad);
        CloudRight.Rect!.MoveXTo(x, seconds).Ease(Ease.InOutQuad).OnComplete(() => callBack?.Invoke());
    }

    private void RefreshRefillTime()
    {
        var tries = PetTries.Refreshes;
        TxtNextOneFree.SetKey("txt_search_left", tries.Left, tries.Max);
        TxtNextOneRefaill.Object.SetActive(tries.Left < tries.Max);
        TxtNextOneRefaill.SetKey("txt_refill", TimeServices.Instance.GetCurrDayEndStr());
    }
}
