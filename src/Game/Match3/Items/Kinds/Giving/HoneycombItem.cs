namespace Game;

/// <summary>A beehive that never breaks. Each hit lets out a pot of honey, and it closes when the goal has got its last one.</summary>
public sealed class HoneycombItem : GivingItem
{
    private const int Closed = 0, Open = 1;

    private bool isClose;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Toas);
        InitView("HoneycombItem/HoneycombItemObj");
        Anim?.ShowLevel(Open);
    }

    public override bool IsExplodeEnd() => false;
    public override bool IsCanCoverGrass() => false;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "HoneycombItem/FX/fx_honeycomb_drops", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, isClose ? Closed : Open);

    public override void GoalComplete(bool isInit)
    {
        if (isClose) return;
        isClose = true;
        Anim?.ShowPicture(Closed);
        if (isInit) return;
        Anim?.PlayAniByName("Demotion");
        AudioPlayManager.PlaySFX2D(AudioKey.Toas_close);
    }

    protected override void Give()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.PlayAniByName("Demotion");
        AudioPlayManager.PlaySFX2D(AudioKey.Toas_exit);
    }

    /// <summary>It stays where it is.</summary>
    protected override void End() { }
}
