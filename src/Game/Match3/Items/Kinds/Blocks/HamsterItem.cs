/*
 * Ties the number of hamsters in view to the level, which is one lower: level 3 shows four. A hit
 * reaches LoseLayer, or End when it is the last, while NextMove lets one come up again. The two
 * sides share isHit, which LoseLayer sets and NextMove reads and then clears.
 */
namespace Game;

/// <summary>A house of four hamsters. Each hit makes one duck; after a move without a hit one comes up again.</summary>
public sealed class HamsterItem() : BlockItem(ItemType.Hamster, "HamsterItem/HamsterItemObj", hits: Most, units: Most)
{
    private const int Most = 4;
    private const float EndTime = 0.15f;

    private bool isHit;

    private HamsterAni? View => Anim as HamsterAni;

    public override bool IsTargetValid() => IsMain;
    public override bool IsCanResistPlaneExplodeGrass() => false;
    public override int? GetPlaneHits(GoalObj goal) => base.GetPlaneHits(goal) is null ? null : ItemObj.Level < Most - 1 ? 1 : 0;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "HamsterItem/FX/fx_hamster_explode", 1.1f);

    public override void NextMove()
    {
        // At level 3 the house is full, and below 0 it is gone, so neither grows. Level 1 becomes
        // 2, which shows three hamsters.
        if (IsMain && !isHit && ItemObj.Level is >= 0 and < Most - 1)
        {
            View?.ChangeTo(ItemObj.SetLevel(ItemObj.Level + 1) + 1);
            AudioPlayManager.PlaySFX2D(AudioKey.Hamster_up);
            Report();
        }
        isHit = false;
    }

    protected override void ShowState() => View?.Show(ItemObj.Level + 1);

    /// <summary>
    /// The level is the one before the hit, which equals the number left: from level 3, three stay
    /// up.
    /// </summary>
    protected override void LoseLayer(int level)
    {
        isHit = GameStateManager.Instance.IsMoveStart;
        View?.ChangeTo(level);
        View?.PlayAniByName("Shake");
        AudioPlayManager.PlaySFX2D(AudioKey.Hamster_duck, $"{Dice.Range(1, 4)}");
    }

    protected override void End()
    {
        View?.ChangeTo(0);
        View?.PlayAniByName("Explode");
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Hamster_leave);
        Leave(EndTime);
    }
}
