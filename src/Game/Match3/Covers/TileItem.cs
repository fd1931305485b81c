/*
 * Breaks at the first hit that isn't ExplodeType.Simple, whatever its Level, which only picks the
 * sound.
 */
namespace Game;

/// <summary>A screwed down pane: matches only rattle it, blasts break it.</summary>
public sealed class TileItem : TopItem
{
    public override bool IsCanExplodeWithSwapMatch() => true;
    public override void OnTapItem() => Get<Animator>()!.Play("Shake");

    public override void TryExplode(ExplodeType explodeType)
    {
        // Returning here leaves the cover and its Level untouched, so no number of simple hits
        // wears it down.
        if (explodeType == ExplodeType.Simple)
        {
            Get<Animator>()!.Play("Shake");
            return;
        }
        AudioPlayManager.PlaySFX2D(Level == 1 ? AudioKey.Chain_break2 : AudioKey.Chain_break1);
        ShowFX("TileItem/FX/TileItemExplode");
        TopObj.CleanTopData();
    }
}
