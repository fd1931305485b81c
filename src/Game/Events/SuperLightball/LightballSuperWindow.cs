/*
 * Shows the wins as a bar and a text, both read once in OnOpen, and leads on to the explanation or
 * into a level.
 */
namespace Game;

/// <summary>Shows how many wins are still needed for super light balls. It opens once by itself.</summary>
public sealed class LightballSuperWindow : UIWindowBase
{
    public ProgressBar Bar = null!;
    public Text TxtDes = null!;

    public override void OnOpen()
    {
        // Opening by hand counts too, so Introduce won't bring the window up afterwards.
        ActivitiesSuperLB.IsShowLightballSuper.Value = true;
        Bar.SetMaxValue(ActivitiesSuperLB.SuperLightballWinCount, isReset: true);
        Bar.SetValue(ActivitiesSuperLB.Wins, isAni: false);
        // At 7 wins the text asks for 3 more.
        if (ActivitiesSuperLB.IsLightballSuper()) TxtDes.SetKey("txt_super_light_ball_active");
        else TxtDes.SetKey("txt_super_light_ball_desc", ActivitiesSuperLB.SuperLightballWinCount - ActivitiesSuperLB.Wins);
    }

    public void OnClickInfoBtn() => UIManager.OpenUIWindow<LightballSuperInfoWindow>();

    public void OnClickPlayBtn()
    {
        OnClickClose();
        HomeSceneHomeTab.Instance!.ChangeToGame();
    }
}
