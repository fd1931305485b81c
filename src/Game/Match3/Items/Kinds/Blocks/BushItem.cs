namespace Game;

/// <summary>A bush in its bed: each hit thins it out, and with the last one grass spreads all around.</summary>
public sealed class BushItem() : BlockItem(ItemType.Bush, "BushItem/BushItemObj", hits: 5)
{
    private const string Spread = "Scenes/Game/GridItems/GrassItem/FX/fx_grass_spread";
    private const float SproutTime = 0.3f;

    public override string GetBroughtGoal() => "G";
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BushItem/FX/fx_bush_explode{ItemObj.Level}", 1.5f);

    // Kept as the number of hits that are left.
    public override string? GetItemDataStr() => IsMain ? $"{ItemObj.Level + 1}" : null;

    public override void InitItemDataStr(string? dataStr)
    {
        if (TakeLevel(dataStr)) ItemObj.SetLevel(ItemObj.Level - 1);
    }

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(Dice.Range(0, 2) == 0 ? AudioKey.Bush_grass_clear : AudioKey.Bush_grass_clear2);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Bush_container_break);
        AudioPlayManager.PlaySFX2D(AudioKey.Bush_grass_spread);
        GrassSpread.Start(ItemObj, 2, GridItemType.Grass, Spread, SproutTime);
        Leave();
    }
}
