/*
 * Draws either one reward or a chest on the same object by switching its parts on and off.
 * InitData picks the side from the task, while InitRewardData and InitBoxData can also be called
 * on their own. Each of those two hides the other's part, so one icon can be filled again with
 * something else. ShowCount then decides which text, bar and sign go with a reward.
 */
namespace Game;

/// <summary>Shows one reward, or a chest, with how much it is. Wherever the game promises or gives something, it is this.</summary>
public sealed class TaskRewardIcon : Component
{
    private const float PetScale = 1.15f, UsualScale = 1.2f;

    public Image RewardIcon = null!;
    public Image IconCoin = null!;
    public Image BoxIcon = null!;
    public SceneObject RewardCell = null!;

    /// <summary>A reward without limit, for some time.</summary>
    public SceneObject Unlimited = null!;

    /// <summary>Lies behind the small count.</summary>
    public SceneObject CountBar = null!;

    public Text TxtCount = null!, TxtCountBig = null!;
    public Text TxtTime = null!;
    public SceneObject FxClaimHit = null!;
    public SceneObject FxClaimReward = null!;

    /// <summary>Null for a chest.</summary>
    public RewardCellData? RewardData { get; private set; }

    /// <summary>Writes 90 minutes as "1.5h", and 45 as "45m".</summary>
    public static void ShowTime(Text text, int minutes)
    {
        // Dividing by a decimal keeps the fraction: 100 minutes give 1.67 hours, and 60 give 1.
        if (minutes >= 60) text.SetKey("txt_reward_hours", Math.Round(minutes / 60m, 2));
        else text.SetKey("txt_reward_minutes", minutes);
    }

    public void InitData(TaskRow task, RewardIconState state)
    {
        if (task.AwardContent.IsBoxAward) InitBoxData(task.AwardContent.BoxReward);
        else InitRewardData(task.GetRewardData());
        // Has to come last, because InitRewardData sets the state back to Normal.
        ChangeIconState(state);
    }

    public void InitBoxData(BoxReward box)
    {
        RewardCell.SetActive(false);
        BoxIcon.Object.SetActive(true);
        BoxIcon.Sprite = Sprites.Find($"chest_{box.BoxType}_1");
    }

    public void InitRewardData(RewardCellData reward)
    {
        RewardData = reward;
        RewardCell.SetActive(true);
        BoxIcon.Object.SetActive(false);
        ChangeIconState(RewardIconState.Normal);
        ShowCount(reward);
        var isCoin = reward.RewardType == RewardType.Coin;
        IconCoin.Object.SetActive(isCoin);
        RewardIcon.Object.SetActive(!isCoin);
        // Coins have an image of their own, so the sprite, size and scale of the hidden RewardIcon
        // stay as they were.
        if (isCoin) return;
        RewardIcon.Sprite = RewardDataManager.Instance.GetIconByType(reward.RewardType, reward.Count);
        RewardIcon.SetNativeSize();
        RewardIcon.Object.LocalScale = new Vector2(RewardDataManager.IsPet(reward.RewardType) ? PetScale : UsualScale);
    }

    public void ChangeIconState(RewardIconState state)
    {
        FxClaimReward.SetActive(state is RewardIconState.Complete or RewardIconState.New);
        FxClaimHit.SetActive(state == RewardIconState.Change);
    }

    private void ShowCount(RewardCellData reward)
    {
        // A timed reward is never big. An untimed coin with IsShowCount gets the big text and no
        // bar; without it, the small text on the bar. An untimed reward that is neither big nor
        // small shows no number, though both texts are still written below.
        var isBig = reward is { IsShowCount: true, IsTime: false };
        var isSmall = !isBig && (reward.IsTaskReward || reward.RewardType == RewardType.Coin);
        var hasBar = reward.RewardType != RewardType.SuperLightball && (reward.IsTime || isSmall);
        CountBar.SetActive(hasBar);
        Unlimited.SetActive(reward.IsTime);
        TxtTime.Object.SetActive(reward.IsTime);
        TxtCount.Object.SetActive(!reward.IsTime && isSmall);
        TxtCountBig.Object.SetActive(isBig);
        if (reward.IsTime) ShowTime(TxtTime, reward.Count);
        else TxtCount.Value = TxtCountBig.Value = reward.CountText;
    }
}
