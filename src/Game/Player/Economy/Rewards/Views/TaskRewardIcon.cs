/*
 * Turns a task, a reward or a chest into what one icon shows. A chest only needs a sprite chosen
 * by its boxType; a reward passes through InitRewardData, which keeps the data, resets the
 * effects, lays out the amount and then picks the picture. Both ways set rewardCell and boxIcon to
 * opposite states, so that only one of them is seen after either call.
 */
namespace Game;

/// <summary>Shows one reward, or a chest, with how much it is. Wherever the game promises or gives something, it is this.</summary>
public sealed class TaskRewardIcon : Component
{
    private const float PetScale = 1.6f, UsualScale = 1.2f;

    public Image rewardIcon = null!;
    public Image iconCoin = null!;
    public Image boxIcon = null!;
    public SceneObject rewardCell = null!;

    /// <summary>A reward without limit, for some time.</summary>
    public SceneObject unlimite = null!;

    /// <summary>Lies behind the small count.</summary>
    public SceneObject CountBar = null!;

    public Text txtCount = null!;
    public Text txtTime = null!;
    public SceneObject fx_claim_hit = null!;
    public SceneObject fx_claim_reward = null!;

    /// <summary>Null for a chest.</summary>
    public RewardCellData? rewardData { get; private set; }

    /// <summary>"90" minutes are "1h", "45" are "45m".</summary>
    public static string GetTimeStr(int minutes) =>
        minutes >= 60 ? minutes / 60 + Texts.Get("txt_time_h") : minutes + Texts.Get("txt_time_m");

    public void InitData(TaskRow task, RewardIconState state)
    {
        if (task.AwardContent.isBoxAward) InitBoxData(task.AwardContent.boxReward);
        else InitRewardData(task.GetRewardData());
        // Applied after the filling, since InitRewardData ends any effect by going back to Normal;
        // the other way round, a Complete reward would lose its glow.
        ChangeIconState(state);
    }

    public void InitBoxData(BoxReward box)
    {
        rewardCell.SetActive(false);
        boxIcon.Object.SetActive(true);
        boxIcon.Sprite = Sprites.Find($"chest_{box.boxType}_1");
    }

    public void InitRewardData(RewardCellData reward)
    {
        rewardData = reward;
        rewardCell.SetActive(true);
        boxIcon.Object.SetActive(false);
        ChangeIconState(RewardIconState.Normal);
        ShowCount(reward);
        var isCoin = reward.rewardType == RewardType.Coin;
        iconCoin.Object.SetActive(isCoin);
        rewardIcon.Object.SetActive(!isCoin);
        // From here on only rewardIcon is touched, which a coin keeps hidden behind iconCoin.
        if (isCoin) return;
        rewardIcon.Sprite = RewardDataManager.Instance.GetIconByType(reward.rewardType, reward.count);
        rewardIcon.SetNativeSize();
        rewardIcon.Object.LocalScale = new Vector2(RewardDataManager.IsPet(reward.rewardType) ? PetScale : UsualScale);
    }

    public void ChangeIconState(RewardIconState state)
    {
        // At most one effect is on: Complete and New light this one, Change the other, and the
        // remaining states neither.
        fx_claim_reward.SetActive(state is RewardIconState.Complete or RewardIconState.New);
        fx_claim_hit.SetActive(state == RewardIconState.Change);
    }

    private void ShowCount(RewardCellData reward)
    {
        // Time wins over the count: a timed task reward is small too, but shows txtTime on the bar
        // and hides txtCount. SuperLightball gets no bar in either case. For a timed reward the
        // count holds minutes.
        var isSmall = reward.isTaskReward || reward.rewardType == RewardType.Coin;
        var hasBar = reward.rewardType != RewardType.SuperLightball && (reward.isTime || isSmall);
        CountBar.SetActive(hasBar);
        unlimite.SetActive(reward.isTime);
        txtTime.Object.SetActive(reward.isTime);
        txtCount.Object.SetActive(!reward.isTime && isSmall);
        if (reward.isTime) txtTime.Value = GetTimeStr(reward.count);
        else txtCount.Value = $"x{reward.count}";
    }
}
