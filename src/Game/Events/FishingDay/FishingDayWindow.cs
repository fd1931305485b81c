/*
 * Draws the day's state once, in OnOpen, and both buttons close the window before they act. Chests
 * go one at a time, the lowest first: after each one has flown, ShowNext opens the window anew if
 * another waits, so the bar and chests are drawn from the new state.
 */
namespace Game;

/// <summary>The day's fish and the chests that they open. It opens once a day by itself.</summary>
public sealed class FishingDayWindow : UIWindowBase
{
    private static readonly Vector2 ChestStart = new(0, 5);

    public TimeLeft Time = null!;
    public Text TxtDes = null!, TxtPlay = null!;
    public ProgressBar Bar = null!;
    public List<FishingDayChest> Points = null!;
    public RewardListView RewardListView = null!;

    /// <summary>Takes the lives with which the day begins.</summary>
    public SceneObject BtnStart = null!;

    /// <summary>Takes a chest, or leads to the next level.</summary>
    public SceneObject BtnContinue = null!;

    private static ActivitiesFishingDay Fishing => ActivitiesFishingDay.Instance;

    public override void OnOpen()
    {
        ActivitiesFishingDay.FishingIsOpened.Value = true;
        Time.Seconds = Fishing.GetSecondsLeft;
        var isFull = Fishing.GetFishCount() == Fishing.MaxFishCount;
        Bar.SetMaxValue(Fishing.MaxFishCount, isReset: true);
        Bar.SetValue(Fishing.GetFishCount(), isAni: false);
        // Chests place themselves along the bar's width: on a bar of 600, the chest for 5 of 15
        // fish stands at -100 from the middle.
        foreach (var chest in Points) chest.Refresh(Bar.Object.Rect!.Size.X);
        BtnStart.SetActive(!ActivitiesFishingDay.IsGivenLife);
        BtnContinue.SetActive(ActivitiesFishingDay.IsGivenLife);
        TxtPlay.SetKey(Fishing.CheckCanClaim() ? "btn_claim" : "btn_Play");
        TxtDes.SetKey(isFull ? "txt_Handmade_Day_Desc2" : "txt_Handmade_Day_Desc1");
    }

    public void OnClickStartBtn()
    {
        OnClickClose();
        Fishing.TakeLife();
    }

    public void OnClickPlayBtn()
    {
        // A further tap on the closed window would claim another chest or start the level again.
        if (IsClosed) return;
        OnClickClose();
        // Claim may still answer null here: if midnight has passed, it begins the new day, which
        // pays the waiting chests itself, and nothing flies.
        if (!Fishing.CheckCanClaim()) HomeSceneHomeTab.Instance!.ChangeToGame();
        else if (Fishing.Claim() is { } level) RewardManager.Instance!.Chest.ShowChestFly(level.Award.BoxReward, ChestStart, callBack: ShowNext);
    }

    public void OnClickGifBox(FishingDayChest chest) => RewardListView.ShowReward(chest.Data.Award.RewardList, chest.Object);

    private static void ShowNext()
    {
        if (Fishing.CheckCanClaim()) UIManager.OpenUIWindow<FishingDayWindow>();
    }
}
