/*
 * Turns pointer events into moves of pets between the cells of the page. One drag runs at a time:
 * DragBegin fills the fields that describe it, Drag follows the finger, and DragEnd clears them
 * through LetGo before Put asks PetsManager for the move and shows its result. Hiding the page
 * also ends a drag, but moves nothing.
 */
namespace Game;

/// <summary>Lets a finger carry pets from site to site. A tap tells more of one.</summary>
public sealed class PetDrag : Component, IPointerDrag, IPointerClick
{
    /// <summary>How far above the finger it hangs, so that it can be seen.</summary>
    private static readonly Vector2 Grip = new(0, -0.7f);

    private const float CarriedScale = 1.05f, TipTime = 0.5f;

    private Pointer? finger;
    private PetSiteCell? from, above;
    private PetCellView? carried;

    private HomeScenePetsTab Tab => Get<HomeScenePetsTab>()!;
    private static PetsManager Pets => PetsManager.Instance;

    public void PointerClick(Pointer pointer)
    {
        if (CellAt(pointer.World) is { } cell && Pets[cell.Place] is { } pet) UIManager.OpenUIWindow<PetInfoWindow>()?.InitData(pet, cell.IsDeploy);
    }

    public void DragBegin(Pointer pointer)
    {
        pointer.CancelClick();
        // A second finger is ignored, and so is a cell whose pet is still on its way. The cell is
        // sought where the drag started, since the finger has moved on by now.
        if (finger is not null || CellAt(pointer.DragStart) is not { IsAwaiting: false } cell || Pets[cell.Place] is not { } pet) return;
        (finger, from) = (pointer, cell);
        cell.ShowDragColor(true);
        foreach (var other in Tab.Cells) other.Ring.ShowSoftly(Pets.CanMerge(cell.Place, other.Place));
        carried = PetCellView.Show(pet, Tab.FxParent, CarriedScale);
        carried.ShowAniByName(PetCellView.RunAni);
        carried.Object.PopFrom(0.7f, 0.15f);
        Drag(pointer);
    }

    public void Drag(Pointer pointer)
    {
        if (pointer != finger) return;
        carried!.Object.Position = pointer.World + Grip;
        // The target lies under the finger itself, not under the picture that Grip shifts.
        var cell = CellAt(pointer.World);
        if (cell == above) return;
        above?.SetIsAimedAt(false);
        above = cell == from ? null : cell;
        above?.SetIsAimedAt(true);
    }

    public void DragEnd(Pointer pointer)
    {
        if (pointer != finger) return;
        // Both cells are read before LetGo, which sets from to null.
        var (start, end) = (from!, CellAt(pointer.World));
        LetGo();
        if (end is not null && end != start) Put(start, end);
    }

    protected override void Hidden() => LetGo();

    private void Put(PetSiteCell start, PetSiteCell end)
    {
        if (!Pets.IsOpen(end.Place))
        {
            if (end.IsDeploy) UIManager.ShowTipsFloat(Texts.Get("txt_pets_stand_opens", Pets.LevelOfDeploy(end.Index)), TipTime);
            else UIManager.ShowTipsFloat("txt_pets_basket_locked", TipTime);
            return;
        }
        Tab.Flights.CallOff();
        // Asked before Put, which may change what both sites hold. The hint doesn't stop the move.
        if (Pets[start.Place] is { IsGrown: true } pet && Pets[end.Place] is { } other && pet.IsLike(other)) UIManager.ShowTipsFloat("txt_pets_grown", TipTime);
        var result = Pets.Put(start.Place, end.Place);
        // Must come before Refresh, or the swapped pet would show at the start before its flight.
        if (result == PetMove.Swapped) start.Await();
        Tab.Refresh();
        if (result == PetMove.Merged)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.Pets_Merge);
            end.ShowMerged();
        }
        if (result == PetMove.Swapped) Tab.Flights.Show(Pets[start.Place]!, end.PetParent.Position, start, isNew: false);
    }

    private void LetGo()
    {
        // Hidden calls this without a drag too, when from and carried are null.
        if (finger is null) return;
        from!.ShowDragColor(false);
        above?.SetIsAimedAt(false);
        foreach (var cell in Tab.Cells) cell.Ring.ShowSoftly(false);
        carried!.Object.DestroyNow();
        (finger, from, above, carried) = (null, null, null, null);
    }

    private PetSiteCell? CellAt(Vector2 place) => Tab.Cells.Find(cell => cell.Object.IsActive && cell.Object.Rect!.Contains(place));
}
