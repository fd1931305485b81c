namespace Game;

/// <summary>Says thank you in the middle of a level.</summary>
public sealed class PaySuccessGameWindow : UIWindowBase
{
    public TaskRewardIcon Good = null!;

    public void InitData(List<RewardCellData> goods) => RewardCells.Fill(Good, goods);

    public override void OnOpen() => AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);

    public void OnContinueBtn() => OnClickClose();
}
