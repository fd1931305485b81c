namespace Game;

/// <summary>Carries a seed out of its card, and sows it in every empty bed.</summary>
public sealed class SowSweep : BedSweep
{
    /// <summary>The seed is seen above the finger.</summary>
    private static readonly Vector2 Above = new(0, 0.7f);

    private SeedListCell Cell => Get<SeedListCell>()!;
    private SeedListWindow Window => Object.GetInParents<SeedListWindow>()!;

    // To the side the list is pulled.
    protected override bool Begin(Pointer pointer)
    {
        var way = pointer.World - pointer.DragStart;
        return way.Y > MathF.Abs(way.X) && Cell.IsUnlock;
    }

    protected override bool Reach(LandView land) => !land.IsEmpty || Window.Sow(Cell.Seed, land.ShowID);

    protected override void Carry(Vector2 place)
    {
        var carried = Window.Carried;
        carried.Object.SetActive(true);
        carried.Sprite = Cell.Icon.Sprite;
        carried.Object.Position = place + Above;
    }

    protected override void End() => Window.Carried.Object.SetActive(false);
}
