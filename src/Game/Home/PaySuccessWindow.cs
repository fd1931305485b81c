/*
 * Thank clears the home screen, opens the window with the goods of the product and ties their
 * flight to its closing. It returns false, with nothing changed, when the home scene is not there
 * to show it.
 */
namespace Game;

/// <summary>Says thank you on the home screen. What was bought flies home when the player has read it.</summary>
public sealed class PaySuccessWindow : UIWindowBase
{
    public TaskRewardIcon Good = null!;

    public static bool Thank(ProductRow product)
    {
        if (ApplicationManager.SceneName != ApplicationManager.HomeScene || HomeScene.Instance is not { } home) return false;
        home.ChangePage(HomeSceneBottom.HomePage, init: false);
        // Has to come before the window is opened, or it would be closed along with the others.
        UIManager.CloseAllUI(isPlayAnim: false);
        var window = UIManager.OpenUIWindow<PaySuccessWindow>()!;
        var unseen = product.Goods?.RewardList ?? [];
        RewardCells.Fill(window.Good, unseen);
        window.WhenClosed(() => RewardManager.Instance?.OnlyShowGetRewardAni(unseen));
        return true;
    }

    public override void OnOpen() => AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);

    public void OnClickOk() => OnClickClose();

    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
