namespace Game;

/// <summary>The light balls are super from now on: the first falls from the sky like a star.</summary>
public sealed class LightballSuperStartWindow : UIWindowBase
{
    /// <summary>It flies to the button of the next level, where it belongs. Nothing is given: the mode is on already.</summary>
    public void OnClickContinue()
    {
        OnClickClose();
        RewardManager.Instance!.OnlyShowGetRewardAni([new RewardCellData(RewardType.SuperLightball, 1, isTaskReward: false)]);
    }
}
