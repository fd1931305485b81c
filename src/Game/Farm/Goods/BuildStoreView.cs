namespace Game;

/// <summary>The warehouse, which looks grander with each level.</summary>
public sealed class BuildStoreView : BuildBaseView
{
    public SpriteRenderer BuidImg = null!;

    /// <summary>Dust and sparks around the new one.</summary>
    public SceneObject FxUpgrade = null!;

    /// <summary>From this level on it only gets roomier.</summary>
    private const int GrandestLevel = 10;

    public static Sprite? PictureOf(int level) => Sprites.Find($"{StoreManager.BuildingID}_{Math.Min(level, GrandestLevel)}_big");

    /// <summary>Brings the player there to see what has become of it.</summary>
    public static void ShowUpgrade()
    {
        HomeSceneBottom.GoToTown();
        if (GameMapManager.Instance is { } map && map.FindGood<BuildStoreView>(static _ => true) is { } view) map.SetMapMoveTo(view.Object, callBack: view.ShowUpgradeAni);
    }

    public override void ShowFarm()
    {
        base.ShowFarm();
        RefreshBuildingImg();
    }

    protected override void Created() => RefreshBuildingImg();

    private void RefreshBuildingImg() => BuidImg.Sprite = PictureOf(GameMapManager.Farm.StoreLevel);

    private void ShowUpgradeAni()
    {
        FxUpgrade.SetActive(false);
        FxUpgrade.SetActive(true);
        RefreshBuildingImg();
        ShowGetGoodAni();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_spend);
        UIManager.ShowTipsFloat("txt_tips_40");
    }
}
