/*
 * Gives developers a panel of shortcuts whose click handlers act directly on progress, goods,
 * animals, events and scenes. OnOpen refreshes the talk counter, the mark for new animals and the
 * list of levels. The buttons of that list and the typed number both end in Play, which checks the
 * level before it changes the scene. Typed numbers go through NumberIn, where null stands for text
 * that can't be used. Many handlers close the window first, while those that check typed input
 * keep it open when they turn the input down.
 */
using System.Globalization;

namespace Game;

/// <summary>Lets developers go to any level, end the one that runs, and give themselves what they need.</summary>
public sealed class GameLevelTestWindow : UIWindowBase
{
    private const int GivenLives = 5, GivenStars = 1000;

    public HomeTestLevelBtn HomeTestLevelBtn = null!;
    public InputField TxtLevel = null!, TxtGoodId = null!, TxtGoodCount = null!, TxtEvent = null!;
    public Text TxtTalk = null!;

    /// <summary>Marks the button that adds an animal while a new kind has opened.</summary>
    public SceneObject IconNewAnimal = null!;

    /// <summary>
    /// The list is built anew at each opening: the rows of the table in their order, then one entry
    /// for the highest level, so there is an entry even when the table is empty.
    /// </summary>
    public override void OnOpen()
    {
        (int Level, string Label)[] levels = [.. TestLevelRow.Rows.Select(static row => (row.ID, row.Label)), (Progress.MaxLevel, "MaxLevel")];
        TxtTalk.Value = $"Talk {TalkTour.GetDebugPerStr()}";
        IconNewAnimal.SetActive(AnimalManager.GetHaveNewAnimal());
        HomeTestLevelBtn.Fill(levels, static (button, level) => button.InitBtn(level.Level, level.Label));
    }

    public void OnClickTestLevel(HomeTestLevelBtn button) => Play(button.Level);

    public void OnClickLevel()
    {
        if (NumberIn(TxtLevel) is { } level) Play(level);
        else UIManager.ShowTipsFloat("Please input level!");
    }

    public void OnClickSeedGoods()
    {
        // Only the part after the prefix is typed: 3 looks up Good_3.
        var id = $"Good_{TxtGoodId.Value}";
        // The first check that fails shows its message and ends the chain. Zero and unreadable
        // text both miss the pattern for the count, which otherwise hands the number on to
        // AddGood.
        if (GoodListsRow.Find(id) is null) UIManager.ShowTipsFloat("Good id error!!!");
        else if (NumberIn(TxtGoodCount) is not (> 0 and var count)) UIManager.ShowTipsFloat("Please input Good count!");
        else if (StoreManager.Instance.AddGood(id, count, isCheck: true)) UIManager.ShowTipsFloat($"{Texts.Get(id)} x{count} add success!!!");
    }

    /// <summary>Lets townspeople say what they would say some time.</summary>
    public void OnClickOpenEvent()
    {
        // The text is parsed and then written again for the lookup, so 007 finds the row 7.
        if (NumberIn(TxtEvent) is not { } id) UIManager.ShowTipsFloat("Please input event id!");
        else if (RoleEventsRow.Find($"{id}") is null) UIManager.ShowTipsFloat("can not find event id!");
        else
        {
            // Closes only once the id is known to exist, so a wrong one can be corrected in place.
            OnClickClose();
            UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(id);
        }
    }

    /// <summary>Opens one talk after another.</summary>
    public void OnClickNextTalk()
    {
        OnClickClose();
        // If the window doesn't open, ?. skips the argument as well, so the tour moves on and
        // saves its place only for a talk that gets a window.
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(TalkTour.DebugGetNextEvent().ID);
    }

    public void OnClickMonster() => UIManager.OpenUIWindow<AnimalTalkWindow>()?.Debug();

    /// <summary>Shows where people and animals can walk.</summary>
    public void OnClickLanes()
    {
        OnClickClose();
        // Toggle goes by the marks it finds on the map, so a second click takes them away again.
        if (GameMapManager.Instance is { } map) PathNodeMarks.Toggle(map);
    }

    public void OnClickAddAnimal()
    {
        OnClickClose();
        // The pattern fails for null as well as for an empty list, so Pick has at least one animal
        // to choose from.
        if (AnimalManager.GetAnimalsList() is { Count: > 0 } animals) AnimalManager.Instance?.AddBuyAnimal(Dice.Pick(animals));
        else UIManager.ShowTipsFloat("No animals. Try the sample town!");
    }

    public void OnClickRemoveAnimal()
    {
        OnClickClose();
        // Takes the first animal of the list. Without a manager, or with an empty list, the
        // pattern fails and nothing is removed.
        if (AnimalManager.Instance is { Animals: [var first, ..] } manager) manager.RemoveAnimalByID(first.Animal.ID);
    }

    /// <summary>Puts tables with all that the town can do in the place of the game's own.</summary>
    public void OnClickSampleTown()
    {
        if (Outside.Current.DeveloperFolder is not { Length: > 0 } folder)
        {
            UIManager.ShowTipsFloat("Start the game with --developer DIR");
            return;
        }
        SampleTown.WriteTo(folder);
        UIManager.ShowTipsFloat("Success!!!  Please restart the game");
    }

    public void OnClickGameWin()
    {
        OnClickClose();
        if (GameGoalManager.Instance.Exists()) GameGoalManager.Instance.DebugWin();
    }

    public void OnClickGameFail()
    {
        OnClickClose();
        if (GameUI.Instance.Exists()) GameUI.Instance.InitMove(1);
    }

    public void OnClickAddLife()
    {
        OnClickClose();
        Lives.AddLife(GivenLives, notify: true);
    }

    public void OnClickAddStar()
    {
        OnClickClose();
        Wallet.AddStar(GivenStars, notify: true);
    }

    /// <summary>Collects for the task as a won level would. The next visit of the home screen shows it.</summary>
    public void OnClickAddCollect()
    {
        if (!TasksManager.CheckIsOpen())
        {
            UIManager.ShowTipsFloat($"Tasks open at level {TasksManager.TaskOpenLevel}");
            return;
        }
        // Replaces the amount that an earlier click left instead of adding to it.
        TasksManager.TaskWinCollect.Value = Dice.Range(50, 200);
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
    }

    public void OnClickCleanData()
    {
        OnClickClose();
        RecordManager.CleanAllRecord();
        UIManager.ShowTipsFloat("Success!!!  Please restart the game");
    }

    public void OnClickOrderDebug()
    {
        OnClickClose();
        OrderManager.IsOpenOrderDebug = !OrderManager.IsOpenOrderDebug;
        UIManager.ShowTipsFloat($"Order Debug :{OrderManager.IsOpenOrderDebug}");
    }

    /// <summary>Switches the super light ball, and lets somebody raid the player's pets.</summary>
    public void OnClickPetRevengeBtn()
    {
        PetRevengeLog.AddAttacks(1);
        // Sets the count of wins, not a flag: 0 while the ball is super, otherwise
        // SuperLightballWinCount. The message reads the property afresh, so it tells the state
        // that came of it.
        ActivitiesSuperLB.TotalWinCount.Value = LightballSuperItem.IsLightballSuper ? 0 : ActivitiesSuperLB.SuperLightballWinCount;
        UIManager.ShowTipsFloat($"LightballSuper:{LightballSuperItem.IsLightballSuper}");
    }

    /// <summary>While the board holds still, a tap makes this of a plain piece.</summary>
    public void OnClickDebugItem()
    {
        if (!GameManager.Instance.Exists()) return;
        // Goes round one step a click: None leads to Plane, each later value to the next one of
        // the enum, and Lightball back to None. Adding 1 relies on the values from Plane to
        // Lightball having no gaps, so the order of the enum is the order of the round.
        GameManager.Instance.DebugItem = GameManager.Instance.DebugItem switch
        {
            PatternType.None => PatternType.Plane,
            PatternType.Lightball => PatternType.None,
            var last => last + 1
        };
        UIManager.ShowTipsFloat($"Tap :{GameManager.Instance.DebugItem}");
    }

    public void OnClickFallLabels()
    {
        if (GameManager.Instance.Exists()) UIManager.ShowTipsFloat($"Falls :{FallLabels.Toggle()}");
    }

    public void OnClickPetEggBtn() => PetEggs.Fill();

    /// <summary>All that begins anew each day does so now.</summary>
    public void OnClickNextDayBtn()
    {
        OnClickClose();
        // Without a home scene only the change of page is skipped; the new day still begins.
        HomeScene.Instance?.ChangePage(HomeSceneBottom.PetsPage, init: false);
        Moments.DayBegins.Happen();
        UIManager.ShowTipsFloat("Next day is start!");
    }

    public void SetGameLangEN() => GameLanguage.Choose(Language.English);

    public void SetGameLangZH() => GameLanguage.Choose(Language.Chinese);

    public void OnClickPayTestBtn() => PurchaseManager.Instance!.StartPurchase("PayTest_100");

    /// <summary>
    /// NumberStyles.None lets nothing but digits through, so a result is never negative: 12 gives
    /// 12, while -1, 1,000, a space, empty text and a number too large for int give null.
    /// </summary>
    private static int? NumberIn(InputField field) =>
        int.TryParse(field.Value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>
    /// The check comes before the selection, so a level that doesn't exist leaves the progress and
    /// the scene as they were.
    /// </summary>
    private static void Play(int level)
    {
        if (!LevelDataManage.CheckLevelExist(level))
        {
            UIManager.ShowTipsFloat($"lv{level}.txt non-existent!");
            return;
        }
        Progress.SetSelectLevel(level);
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }
}
