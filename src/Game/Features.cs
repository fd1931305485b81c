/*
 * Connects the features to the game's moments, lists and single slots, so that the code which
 * raises a moment need not name the features that answer it. Register hands the classes in
 * Travelling to SavedValues and then stores delegates, which run later, when the owner of a list
 * or slot calls them. GameEntry.Init ends by making GameBegins happen, so Register has to come
 * before it, or the handlers for that moment are missed. Lists grow by Add, while a slot set by
 * assignment holds one answer.
 */
namespace Game;

/// <summary>Every part that a feature plays in what happens to the whole game. Where only one can answer, the upper line goes first.</summary>
internal static class Features
{
    /// <summary>Every class with saved values that the server has as well.</summary>
    private static readonly Type[] Travelling =
    [
        typeof(AdsService),
        typeof(AreaBuildings),
        typeof(CountDownTimerManager),
        typeof(EventService),
        typeof(FarmBuildings),
        typeof(FarmLands),
        typeof(FarmPouls),
        typeof(GameSettingsWindow),
        typeof(LevelStatistics),
        typeof(LikeTheGameWindow),
        typeof(Memberships),
        typeof(OrderManager),
        typeof(PetBonus),
        typeof(PetDraw),
        typeof(PetEggs),
        typeof(PetFireWindow),
        typeof(PetsManager),
        typeof(PetStatistics),
        typeof(PetTries),
        typeof(Profile),
        typeof(Progress),
        typeof(PurchaseManager),
        typeof(RoleMeetings),
        typeof(RoleNeeds),
        typeof(Stock),
        typeof(StoreManager),
        typeof(Streaks),
        typeof(TasksManager),
        typeof(TeamMessageService),
        typeof(Wallet),
    ];

    /// <summary>
    /// A lambda looks up its Instance at each call, whereas a method named through Instance, such
    /// as ActivitiesWeekly.Instance.KeepUp, is bound to the object that exists now. Keep that
    /// difference when changing a line: an object that comes and goes with its scene needs the
    /// lambda.
    /// </summary>
    public static void Register()
    {
        // Only classes in the list are declared here. GameEntry and GameLanguage hold Saved fields
        // too, but are not in it, so this loop leaves out settings such as Vibrate and Language.
        foreach (var owner in Travelling) SavedValues.Declare(owner);
        CountDownTimerManager.Travelling.AddRange(Stock.FreeTimes);

        // These run at the end of GameEntry.Init, when the main camera, the language and UIManager
        // are already set up. The old save is listed first, ahead of the services.
        Moments.GameBegins.Add(LevelDataManage.TakeOverOldSave);
        Moments.GameBegins.Add(ServicesManager.Init);
        Moments.GameBegins.Add(PurchaseManager.Init);
        Moments.GameBegins.Add(TeamMessageService.Init);

        // Happens more than once in a session: when GameEntry starts, and again whenever the
        // minimised window is restored.
        Moments.PlayerComes.Add(Difficulty.DynamicDifficultyGameEnter);

        Moments.ProgressKnown.Add(PurchaseManager.GrantUnfinished);
        Moments.ProgressKnown.Add(static () => FriendsService.Instance.GetFBFriendInGame());

        Moments.RecordJoined.Add(StartScene.KnowPlayer);
        // The "!" only quiets the compiler; without an instance at this moment the call would
        // throw.
        Moments.RecordJoined.Add(static () => TeamMessageService.Instance!.GetMyMessageLife());

        Moments.RecordReplaced.Add(Profile.KeepName);
        Moments.RecordReplaced.Add(PetsManager.Replaced);
        Moments.RecordReplaced.Add(LevelDataManage.DropOtherBoard);

        Moments.RecordRestored.Add(TimeServices.Restored);
        Moments.RecordRestored.Add(PetsManager.Restored);

        Moments.DayBegins.Add(AdsService.CleanTodayTimes);
        Moments.DayBegins.Add(PetTries.Renew);
        Moments.DayBegins.Add(RoleMeetings.CleanTodayShowEvent);
        Moments.DayBegins.Add(PetRevengeLog.AddNewRevengeData);

        // LoadingScene asks this at each change of scene. The answer counts from 0 while the
        // pictures count from 1, so 2 shows "loading-tip-3".
        LoadingScene.ChooseTip = LoadingTip.Choose;

        // GameEntry asks these only while KeyBackIsEnable is true and no scene is loading. What
        // lies on top is asked before what lies beneath, and leaving the game comes last, so a new
        // handler belongs above GameExitWindow.Ask.
        Moments.BackKey.Add(RewardManager.KeepsBackKey);
        Moments.BackKey.Add(UIManager.GoBack);
        Moments.BackKey.Add(PopUpPanel.CloseAll);
        Moments.BackKey.Add(GameTutorialManage.Skip);
        Moments.BackKey.Add(HomeTutorialManage.Skip);
        Moments.BackKey.Add(GameUISettings.CloseSettings);
        Moments.BackKey.Add(BoosterManager.LayDown);
        Moments.BackKey.Add(GameQuitWindow.Ask);
        Moments.BackKey.Add(HomeScenePetSearchTab.GoBack);
        Moments.BackKey.Add(HomeSceneBottom.GoToTown);
        Moments.BackKey.Add(GameExitWindow.Ask);

        RewardDataManager.Takers.Add(Stock.TakeReward);
        RewardDataManager.Takers.Add(StoreManager.TakeReward);
        RewardDataManager.Takers.Add(PetsManager.TakeReward);

        RewardManager.ShowTickets = FlyingGood.ShowTickets;

        // Reading Instance here fetches both activities during Register, not at the first
        // purchase.
        PurchaseManager.Thanks.Add(ActivitiesEndlessTreasure.Instance.Thank);
        PurchaseManager.Thanks.Add(ActivitiesTownTreasure.Instance.Thank);
        PurchaseManager.Thanks.Add(PaySuccessWindow.Thank);
        PurchaseManager.Thanks.Add(PaySuccessGameWindow.Thank);
        PurchaseManager.Bought.Add(Memberships.Bought);
        PurchaseManager.Bought.Add(PetVip.Bought);
        PurchaseManager.Bought.Add(ShopList.Bought);
        PurchaseManager.Bought.Add(GameFailContinueWindow.Bought);
        PurchaseManager.Bought.Add(BoosterBuyWindow.Bought);

        LevelResult.Won.Add(LevelStatistics.Won);
        LevelResult.Won.Add(LevelInfoService.Won);
        LevelResult.Won.Add(Difficulty.Won);
        LevelResult.Won.Add(Streaks.Won);
        LevelResult.Won.Add(EventService.Won);
        // EventService and RoleEventManager are added here for wins only, and RoleMeetings below
        // for losses only; the other three have a handler for both.
        LevelResult.Won.Add(RoleEventManager.Won);
        LevelResult.Lost.Add(LevelStatistics.Lost);
        LevelResult.Lost.Add(LevelInfoService.Lost);
        LevelResult.Lost.Add(Difficulty.Lost);
        LevelResult.Lost.Add(Streaks.Lost);
        LevelResult.Lost.Add(RoleMeetings.Lost);

        // Open is passed as a method, not called, so no window opens until the moment comes.
        LevelMoments.Won.Add(Open<GameWinWindow>);
        LevelMoments.OutOfMoves.Add(Open<GameOutOfMovesWindow>);
        LevelMoments.Stuck.Add(Open<GameRestartWindow>);
        LevelMoments.WantsOut.Add(Open<GameQuitWindow>);
        LevelMoments.LacksBooster.Add(BoosterBuyWindow.Offer);

        Hatchery.Pets = new Hatchlings();
        // LoadingScene calls GlobalEvent.RemoveAllEvent when it leaves a scene, whereas these
        // entries stay in their own lists and dispatch to whoever listens at that time.
        HomeScenePetsTab.Opened.Add(static () => GlobalEvent.DispatchEvent(DoEventsKey.OpenPets));
        HomeScenePetsTab.Hatched.Add(static () => GlobalEvent.DispatchEvent(DoEventsKey.HatchPet));
        HomeScenePetsTab.Deployed.Add(static () => GlobalEvent.DispatchEvent(DoEventsKey.DeployPets));
        PetGuideWindow.Read.Add(static () => GlobalEvent.DispatchEvent(DoEventsKey.OpenPetGuide));

        PopUpPanel.IsKeptOpen = HomeTutorialManage.CheckMouseDownDisable;
        PathNode.IsStepFinished = AreaBuildings.IsFinished;
        GameMapManager.LaidOut.Add(AreaLock.AddAreas);
        GameMapManager.Upkeep.Add(RoleNeeds.RefreshNewRole);
        GameMapManager.Upkeep.Add(static () => MapRoleManager.Instance?.RefreshRoleFace());
        // Without a HomeSceneBottom the "?." skips the whole call, and PetsManager.HasNews isn't
        // even read.
        GameMapManager.Upkeep.Add(static () => HomeSceneBottom.Instance?.SetPetNewIconIsShow(PetsManager.HasNews));
        GameMapManager.FarmChanged.Add(MapRoleManager.InitRoleView);
        GameMapManager.FarmChanged.Add(AnimalManager.InitAnimalView);
        GameMapManager.FarmChanged.Add(CarView.InitCarView);
        AreaShow.StepStands.Add(static () => MapRoleManager.Instance?.ShowBuildRoleFace());

        HomeSceneHomeTab.Play.Add(LevelHomecoming.GoOn);
        HomeSceneHomeTab.Play.Add(static () => GlobalEvent.DispatchEvent(DoEventsKey.Play));

        GameStartWindow.FirstLevelBegins.Add(static () => FarmLands.Instance.SetGuideLand());

        HomeSceneTeamTab.Opened.Add(static () => GlobalEvent.DispatchEvent(DoEventsKey.OpenTeam));

        EventButtons.All.Add("Scenes/Home/Events/FarmVip");
        EventButtons.All.Add("Scenes/Home/Events/PetVip");
        // The lambda reads IsOpen each time it is asked; a plain value would freeze the state of
        // this moment.
        BtnPetVIP.Rivals.Add(static () => ActivitiesTownTreasure.Instance.IsOpen);

        HomeScene.Opens.Add(LevelHomecoming.HoldBack);
        HomeScene.Arrivals.Add(LevelHomecoming.Show);
        HomeScene.Ready.Add(Progress.CleanMapEventGameID);
        HomeScene.Ready.Add(LevelHomecoming.Leave);
        HomeScene.Ready.Add(RoleMeetings.Arrive);
        HomeScene.Ready.Add(BoosterUnlockWindow.ShowNew);
        HomeScene.Ready.Add(HomeTutorialManage.InitTutorial);
        HomeScene.ShowsAround.Add(HomeTutorialManage.IsDue);
        HomeScene.Closed.Add(static () => HomeTutorialManage.Instance?.Object.DestroyNow());

        // Events come between these, each with its own rank.
        HomeScene.PopUps.Add(UnsavedTip.Show, 1000);
        HomeScene.PopUps.Add(DamageTip.Show, 990);
        HomeScene.PopUps.Add(PetWaitingTip.Show, 980);
        HomeScene.PopUps.Add(LifeLackWindow.ComeBack, 970);
        HomeScene.PopUps.Add(GameStartWindow.ComeBack, 960);
        HomeScene.PopUps.Add(GameUpdateWindow.ShowNew, 900);
        HomeScene.PopUps.Add(RewardManager.ShowGifts, 800);
        HomeScene.PopUps.Add(AreaShow.CheckAreaComplete, 700);
        HomeScene.PopUps.Add(HomeTutorialManage.KeepsPopUps, 600);
        HomeScene.PopUps.Add(RoleEventManager.ShowNextEvent, 500);
        HomeScene.PopUps.Add(AreaShow.ShowNext, 400);
        HomeScene.PopUps.Add(LikeTheGameWindow.ShowNew, 300);
        // This and the next line share rank 110, so the number alone doesn't decide between them.
        HomeScene.PopUps.Add(FarmVipEndWindow.ShowNew, 110);
        HomeScene.PopUps.Add(PetVipEndWindow.ShowNew, 110);
        HomeScene.PopUps.Add(FarmVipBuyWindow.ShowNew, 89);
        HomeScene.PopUps.Add(TaskCollectWindow.ShowNew, 50);
        HomeScene.PopUps.Add(LandView.ShowNewLands, 30);
        HomeScene.PopUps.Add(LevelHomecoming.ComeBack, 0);

        // These ask whether something is due, while the matching Show or Init entries above do the
        // showing. A new window that should keep the player at home needs a line in both places.
        LevelHomecoming.KeepsPlayer.Add(BoosterUnlockWindow.IsDue);
        LevelHomecoming.KeepsPlayer.Add(HomeTutorialManage.IsDue);
        LevelHomecoming.KeepsPlayer.Add(LikeTheGameWindow.IsDue);
        LevelHomecoming.KeepsPlayer.Add(FarmVipEndWindow.IsDue);
        LevelHomecoming.KeepsPlayer.Add(PetVipEndWindow.IsDue);
        LevelHomecoming.KeepsPlayer.Add(FarmVipBuyWindow.IsDue);
        LevelHomecoming.KeepsPlayer.Add(TaskCollectWindow.IsDue);

        ActivitiesManager.Register();
        LeaderboardPanelTab.Weekly = ActivitiesWeekly.Instance;
        GameMapManager.Upkeep.Add(ActivitiesWeekly.Instance.KeepUp);
        // Listed after KeepUp, so that the icon follows the state which KeepUp leaves.
        GameMapManager.Upkeep.Add(static () => HomeSceneBottom.Instance?.SetRankNewIconIsShow(ActivitiesWeekly.Instance.IsClaimDue));
        TeamService.Left.Add(ActivitiesTeamBattle.Instance.LeaveTeam);
        // From here on single slots are filled: another assignment elsewhere would replace the
        // answer, not join it.
        Memberships.GetTownPassOpen = ActivitiesTownPass.GetTownPassOpen;
        LightballSuperItem.IsEarned = ActivitiesSuperLB.IsLightballSuper;
        LevelLoss.SinksAirship = ActivitiesAirshipRace.IsAloft;
    }

    /// <summary>
    /// Gives the moments a method without parameters or result. The constraint makes the compiler
    /// refuse a type that is no window.
    /// </summary>
    private static void Open<T>() where T : UIWindowBase => UIManager.OpenUIWindow<T>();
}
