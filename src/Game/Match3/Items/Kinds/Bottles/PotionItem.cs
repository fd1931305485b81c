/*
 * Gives BottlesItem four colours to start with, and adds the looks and sounds of a crate. The base
 * picks the bottle that a hit breaks and calls PlayBreak for it.
 */
namespace Game;

/// <summary>A crate of four potions, one of each colour or all of one.</summary>
public sealed class PotionItem(MatchType only) : BottlesItem(ItemType.Soda, "PotionItem/PotionItemObj", Colours(only))
{
    private const string Effects = Root + "PotionItem/FX/fx_balloon_explode_";
    private const float EndTime = 0.15f;

    public PotionItem() : this(MatchType.None) { }

    /// <summary>
    /// Colours builds a new array on each call, so this still names the starting colours after the
    /// base has set broken bottles to None.
    /// </summary>
    public override IEnumerable<MatchType> GetGoalColours(string key) => Colours(only);
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Effects + "box", 1.5f);

    protected override void PlayBreak(MatchType colour, Vector2 at)
    {
        AudioPlayManager.PlaySFX2D(Dice.Range(0, 2) == 0 ? AudioKey.Soda_break : AudioKey.Soda_break2);
        SceneObjectPool.DestroyPoolObject(ItemObj.Effect(Effects + $"{colour}".ToLowerInvariant(), GameManager.Instance.FXParent, at), 1.5f);
    }

    protected override void End()
    {
        // Bottles that are still whole must break first, while the crate is there; the base does
        // not call Leave, so that is done here.
        base.End();
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.PlayAniByName("Explode");
        AudioPlayManager.PlaySFX2D(AudioKey.Soda_container_break);
        Leave(EndTime);
    }

    private static MatchType[] Colours(MatchType only) =>
        only == MatchType.None ? [MatchType.Red, MatchType.Yellow, MatchType.Green, MatchType.Blue] : [only, only, only, only];
}
