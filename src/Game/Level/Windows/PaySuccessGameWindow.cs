/*
 * Thank records a purchase made during a level, brings the helper display up to date if the
 * level's UI exists, then opens this window with the rewards.
 */
namespace Game;

/// <summary>Says thank you in the middle of a level.</summary>
public sealed class PaySuccessGameWindow : UIWindowBase
{
    public TaskRewardIcon Good = null!;

    public static bool Thank(ProductRow product)
    {
        LevelInfoService.Instance.AddPurchaseCount(product.ID, (float)product.Price);
        GameUI.Instance?.RefreshBoosterData();
        var window = UIManager.OpenUIWindow<PaySuccessGameWindow>()!;
        // A product without goods fills an empty list.
        RewardCells.Fill(window.Good, product.Goods?.RewardList ?? []);
        return true;
    }

    public override void OnOpen() => AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);

    public void OnContinueBtn() => OnClickClose();
}
