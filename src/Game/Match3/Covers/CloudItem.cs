namespace Game;

/// <summary>The cover that levels call honey. Pieces fall through it, but can't be touched or matched until any hit, or a match beside it, blows it away.</summary>
public sealed class CloudItem : TopItem
{
    public override bool IsCanFall() => true;
    public override bool IsCanCross() => true;
    public override bool IsCanExplodeWithSideExplode() => true;

    public override void OnTapItem()
    {
        Get<Animator>()!.Play("Click");
        ShowFX("CloudItem/FX/fx_cloud_click");
        AudioPlayManager.PlaySFX2D(AudioKey.Common_tap_2);
    }

    public override void TryExplode(ExplodeType explodeType)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Honey_clear);
        ShowFX("CloudItem/FX/fx_cloud_explode");
        TopObj.CleanTopData();
    }
}
