namespace Game;

/// <summary>The cover that levels call honey. Pieces fall through it, but can't be touched or matched until any hit, or a match beside it, takes it away.</summary>
/// <param name="effects">Path of its effects, to which their names are added.</param>
public abstract class HoneyCover(string effects) : TopItem
{
    public override bool IsCanFall() => true;
    public override bool IsCanCross() => true;
    public override bool IsCanExplodeWithSideExplode() => true;

    public override void OnTapItem()
    {
        ShowFX(effects + "click");
        AudioPlayManager.PlaySFX2D(AudioKey.Common_tap_2);
    }

    public override void TryExplode(ExplodeType explodeType)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Honey_clear);
        ShowFX(effects + "explode");
        TopObj.CleanTopData();
    }
}
