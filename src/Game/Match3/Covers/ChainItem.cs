/*
 * Level counts the chains beyond the last one, so a cover at Level 1 takes two hits: the first
 * lowers it to 0 and hides Chain1, the second removes the cover. Taps and swap attempts change
 * nothing and only play a refusal.
 */
namespace Game;

/// <summary>Holds a piece in its place, which still takes part in matches: each of them breaks one chain in place of the piece.</summary>
public sealed class ChainItem : TopItem
{
    public SceneObject Chain0 = null!, Chain1 = null!;

    private Animator Animator => Get<Animator>()!;

    public override void InitData(Point point, int level, TopItemObj topObj, int group)
    {
        base.InitData(point, level, topObj, group);
        SetViewByLevel();
        Animator.Play("Create");
    }

    public override bool IsCanExplodeWithNearMatch() => true;
    public override bool IsCanExplodeWithSwapMatch() => true;
    public override void OnTapItem() => PlayWrongAni();

    /// <summary>
    /// The answer is no either way; isSwap only decides whether the refusal is played, so pass
    /// false just to ask.
    /// </summary>
    public override bool IsCanSwap(bool isSwap)
    {
        if (isSwap) PlayWrongAni();
        return false;
    }

    public override void TryExplode(ExplodeType explodeType)
    {
        // Must run before Level drops, as the sound and the effect's name are chosen by the level
        // being broken.
        PlayExplodeFX();
        if (Level <= 0)
        {
            TopObj.CleanTopData();
            return;
        }
        Level--;
        SetViewByLevel();
        Animator.Play("Demotion");
    }

    private void SetViewByLevel() => Chain1.SetActive(Level > 0);

    private void PlayExplodeFX()
    {
        AudioPlayManager.PlaySFX2D(Level == 1 ? AudioKey.Chain_break2 : AudioKey.Chain_break1);
        ShowFX($"ChainItem/FX/ChainItemExplode{Level}");
    }

    private void PlayWrongAni()
    {
        Animator.Play(Dice.Range(0, 2) == 0 ? "Idle1" : "Idle2");
        AudioPlayManager.PlaySFX2D(Level == 1 ? AudioKey.Chain_wrong3 : AudioKey.Chain_wrong2);
    }
}
