namespace Game;

/// <summary>Holds a piece in its place, which still takes part in matches: each of them breaks one chain in place of the piece.</summary>
public sealed class ChainItem : TopItem
{
    public SceneObject chain0 = null!, chain1 = null!;

    private Animator animator => Get<Animator>()!;

    public override void InitData(Point point, int level, TopItemObj topObj, int group)
    {
        base.InitData(point, level, topObj, group);
        SetViewByLevel();
        animator.Play("Create");
    }

    public override bool IsCanExplodeWithNearMatch() => true;
    public override bool IsCanExplodeWithSwapMatch() => true;
    public override void OnTapItem() => PlayWrongAni();

    public override bool IsCanSwap(bool isSwap)
    {
        if (isSwap) PlayWrongAni();
        return false;
    }

    public override void TryExplode(ExplodeType explodeType)
    {
        PlayExplodeFX();
        if (level <= 0)
        {
            topObj.CleanTopData();
            return;
        }
        level--;
        SetViewByLevel();
        animator.Play("Demotion");
    }

    private void SetViewByLevel() => chain1.SetActive(level > 0);

    private void PlayExplodeFX()
    {
        AudioPlayManager.PlaySFX2D(level == 1 ? AudioKey.Chain_break2 : AudioKey.Chain_break1);
        ShowFX($"ChainItem/FX/ChainItemExplode{level}");
    }

    private void PlayWrongAni()
    {
        animator.Play(Dice.Range(0, 2) == 0 ? "Idle1" : "Idle2");
        AudioPlayManager.PlaySFX2D(level == 1 ? AudioKey.Chain_wrong3 : AudioKey.Chain_wrong2);
    }
}
