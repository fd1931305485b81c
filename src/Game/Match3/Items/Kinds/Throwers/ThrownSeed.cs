/*
 * Picks a cell that can grow and isn't locked against falling, then on landing turns it to grass
 * and plays a pooled effect there for 1.5 seconds.
 */
namespace Game;

/// <summary>A seed in the air. Where it lands grass grows.</summary>
public sealed class ThrownSeed : ThrownPiece
{
    private const string Effect = "Scenes/Game/Items/SeedBoxItem/FX/fx_seedbox_grass";
    private const float EffectTime = 1.5f;

    protected override Point? FindTarget() => Pick(static grid => grid.IsCanGrow() && !grid.IsLockGridFall());

    /// <summary>The piece above stays.</summary>
    protected override void GiveWay(Point target) { }

    protected override bool TryLand(Point target)
    {
        var grid = GameManager.Instance.GetGridObj(target)!;
        // The cell may have changed during the flight, so it is tested again before anything is
        // altered.
        if (!grid.IsCanGrow()) return false;
        grid.Grow(GridItemType.Grass);
        var effect = SceneObjectPool.GetPoolObject(Effect, GameManager.Instance.FXParent);
        effect.Object.LocalPosition = GameManager.GetPositionByRowCol(target);
        SceneObjectPool.DestroyPoolObject(effect, EffectTime);
        return true;
    }
}
