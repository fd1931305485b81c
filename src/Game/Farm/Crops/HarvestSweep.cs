namespace Game;

/// <summary>Harvests bed after bed, beginning with a ripe one.</summary>
public sealed class HarvestSweep : BedSweep
{
    protected override bool Begin(Pointer pointer) => Get<LandView>() is { IsRipe: true } land && Reach(land);

    protected override bool Reach(LandView land) => !land.IsRipe || land.GetHarvest();
}
