/*
 * Runs a box whose highest level means a closed door, and whose lower levels mean plates in view.
 * Subclasses give the hits, the effects and, through PlatesAt, how many plates belong to a level.
 * The first hit takes only the door; later ones break a plate and then redraw the view, which may
 * be missing.
 */
namespace Game;

/// <summary>A box of 2 x 2 cells with a door. Behind it stand plates, or whatever the look shows, of which each hit takes one.</summary>
public abstract class PlatesItem(ItemType type, string name, int hits, int units) : BlockItem(type, $"{name}/{name}Obj", hits, units)
{
    private const float BreakTime = 0.15f;
    private static readonly AudioKey[] PlateSounds = [AudioKey.Fridge_plate_1, AudioKey.Fridge_plate_2, AudioKey.Fridge_plate_3];

    private readonly int closed = hits - 1;

    protected bool IsClosed => ItemObj.GetLevel() == closed;

    /// <summary>Seen through the open door at a level.</summary>
    protected abstract int PlatesAt(int level);

    protected abstract string PlateEffect { get; }
    protected abstract string DoorEffect { get; }
    protected abstract string BoxEffect { get; }

    protected override void ShowState() => Plates?.Show(PlatesAt(ItemObj.Level), IsClosed);

    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Folder + BoxEffect, 1.1f);

    /// <summary>
    /// The level is the one before the hit, so what remains is PlatesAt(level - 1). In FishCanItem
    /// level 6 loses the lid and shows five; level 5 then breaks one and shows four.
    /// </summary>
    protected override void LoseLayer(int level)
    {
        if (level == closed)
        {
            ShowFX(Folder + DoorEffect, 1.1f);
            AudioPlayManager.PlaySFX2D(AudioKey.Fridge_door_break);
        }
        else BreakPlate(level);
        Plates?.Show(PlatesAt(level - 1), false);
        Plates?.Animator.Trigger("Shake");
    }

    protected override void End()
    {
        // At level 0 FridgeItem still has one plate, but FishCanItem has none, and PlaceOf(0)
        // would index past the end of the list.
        if (PlatesAt(0) > 0) BreakPlate(0);
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Fridge_container_break);
        Plates?.Show(0, false);
        Plates?.Animator.Trigger("Explode");
        Leave(BreakTime);
    }

    private FridgeItemAnimation? Plates => Anim as FridgeItemAnimation;
    private string Folder => $"{Root}{name}/FX/";

    private void BreakPlate(int level)
    {
        if (Plates is not { } view) return;
        AudioPlayManager.PlaySFX2D(Dice.Pick(PlateSounds));
        var effects = GameManager.Instance.FXParent;
        SceneObjectPool.DestroyPoolObject(ItemObj.Effect(Folder + PlateEffect, effects, effects.ToLocal(view.PlaceOf(PlatesAt(level)))), 1);
    }
}
