namespace Game;

/// <summary>The tab bar of the home screen, and the pages behind it.</summary>
public sealed class HomeSceneBottom : SingletonComponent<HomeSceneBottom>
{
    public const int HomePage = 2, TeamPage = 3, PetsPage = 4, PetSearchPage = 5;

    private readonly List<BottomButton> btnList = [];

    /// <summary>Its children are the pages, by their number.</summary>
    public SceneObject PanelList = null!;

    /// <summary>Where rewards fly while another page is shown, and where pets live.</summary>
    public SceneObject BtnHome = null!, BtnPets = null!;

    public SceneObject BtnTeam = null!, BtnRanks = null!;

    /// <summary>The page that is shown.</summary>
    public int SelectBtnIndex { get; private set; } = -1;

    public SceneObject HomeBtnIcon => BtnHome.Get<BottomButton>()!.NormalIcon.Object;
    public SceneObject PetBtnIcon => BtnPets.Get<BottomButton>()!.NormalIcon.Object;

    /// <summary>Leads back from any other page.</summary>
    public static bool GoToTown()
    {
        if (Instance is not { } bar || bar.SelectBtnIndex == HomePage) return false;
        bar.ChangeHomePage(HomePage, init: false);
        return true;
    }

    protected override void Started()
    {
        Object.CollectInChildren(btnList);
        ChangeHomePage(HomePage, init: true);
        foreach (var news in Enum.GetValues<ChatEvent>()) GlobalEvent.AddEvent(news, _ => ShowHelpIcon());
        GlobalEvent.AddEvent(ChatEvent.KickedOut, static _ => HomeSceneTeamTab.TellKickOut());
    }

    /// <summary>A mate waits for a life that the player can give.</summary>
    public void ShowHelpIcon() => ShowBadge(BtnTeam, TeamMessageService.Instance?.GetNeedHelpCount() > 0);

    /// <summary>A reward has reached the button of the home page.</summary>
    public void AddPropFx() => Welcome(HomeBtnIcon);

    /// <summary>A pet has reached the button of the pets.</summary>
    public void AddPetFx() => Welcome(PetBtnIcon);

    /// <summary>Something waits for the player among the pets.</summary>
    public void SetPetNewIconIsShow(bool isShow) => ShowBadge(BtnPets, isShow);

    /// <summary>A prize waits for the player in the rankings.</summary>
    public void SetRankNewIconIsShow(bool isShow) => ShowBadge(BtnRanks, isShow);

    public void OnClickBtn(BottomButton button) => ChangeHomePage(button.Index, init: false);

    public void ChangeHomePage(int index, bool init)
    {
        if (index == SelectBtnIndex) return;
        if (!init) AfterImage.Leave();
        SelectBtnIndex = index;
        foreach (var button in btnList)
        {
            button.SetState(button.Index == index, init);
            // A search is left by its own buttons: the tabs are on their way out, under a finger that may still tap.
            button.Get<ButtonAnimation>()!.BtnState = index == PetSearchPage ? BtnState.Disabled : BtnState.Normal;
        }
        for (var i = 0; i < PanelList.Children.Count; i++) PanelList.Children[i].SetActive(i == index);
        Arrange(init);
        ShowHelpIcon();
    }

    // Whoever looks at the page sees for themselves.
    private void ShowBadge(SceneObject tab, bool isShown)
    {
        var button = tab.Get<BottomButton>()!;
        button.Badge.SetActive(isShown && button.Index != SelectBtnIndex);
    }

    private static void Welcome(SceneObject icon)
    {
        VibrationService.Instance.PlayVibration(VibrationType.Reward);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get, nowPlay: true);
        RewardManager.Instance!.ShowFx("HomeUI/Reward/FX/fx_reward_rewarded", icon.Position);
    }

    // The buttons next to the chosen one make room for it.
    private void Arrange(bool atOnce)
    {
        var x = 0f;
        foreach (var button in btnList) x -= button.Width / 2;
        foreach (var button in btnList)
        {
            button.MoveTo(x + button.Width / 2, atOnce);
            x += button.Width;
        }
    }
}
