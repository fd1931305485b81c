/*
 * Follows the first pointer from frame to frame and passes swaps and taps to LevelTouchManager, or
 * aims to BoosterManager while a booster is selected. TouchDown remembers the start and the piece,
 * TouchMove fires a swap as soon as the finger is far enough, and TouchUp settles what is left.
 * LetGo ends the gesture by clearing the piece, so one press gives at most one swap or tap.
 */
namespace Game;

/// <summary>Turns what the finger does on the board into swipes, taps and aims of a booster.</summary>
public sealed class LevelTouchListener : LevelComponent<LevelTouchListener>
{
    /// <summary>In units of the world, a little under half a cell. Anything shorter is a tap.</summary>
    private const float MinMoveDistanceForSwap = 0.5f;

    /// <summary>
    /// In screen pixels; MoveDistance turns it into world units before it is compared with the
    /// limit.
    /// </summary>
    private Vector2 startPosition;
    /// <summary>
    /// Null when no gesture is under way, or when the press met no piece that may be moved.
    /// </summary>
    private ItemObj? selectedItem;

    public bool IsDisabled { get; private set; }

    public void DisableTouch() => IsDisabled = true;

    public void EnableTouch() => IsDisabled = false;

    public bool IsTouchDisabled() => IsDisabled || IsTwoFingers();

    public static bool IsTwoFingers()
    {
        var count = 0;
        // Counts the pointers that are down: one finger gives false, two or more give true.
        for (var i = 0; i < Pointers.Known.Count; i++)
            if (Pointers.Known[i].IsDown) count++;
        return count > 1;
    }

    /// <summary>Where a tap would now use the tool in hand.</summary>
    public CellObj? FindAimedCell()
    {
        var pointer = Pointers.First;
        // A pressed finger that has moved 0.5 or more would no longer count as a tap, so nothing
        // is aimed at. Without a press the start position is old and is not looked at.
        if (pointer.IsDown && MoveDistance(pointer.Position) >= MinMoveDistanceForSwap) return null;
        return TouchCellChecker(pointer.Position) is { } cell && GameTutorialManage.Instance.IsCanTap(cell.Point) ? cell : null;
    }

    public void OnUpdate()
    {
        if (UIManager.GetNormalUICount() > 0 || ButtonAnimation.IsAnyHeld || IsTouchDisabled())
        {
            // The finger may be lifted before the board looks again.
            LetGo();
            return;
        }
        var pointer = Pointers.First;
        if (pointer.WentDown) TouchDown(pointer.Position);
        else if (pointer.IsDown) TouchMove(pointer.Position);
        else if (pointer.WentUp) TouchUp(pointer.Position);
    }

    private void TouchDown(Vector2 position)
    {
        // A press on these buttons starts no gesture on the board.
        if (LayerMaskManager.Instance.GetCurrGameBtnType() is GameBtnType.Setting or GameBtnType.Booster4 or GameBtnType.Shuffle) return;
        startPosition = position;
        var cell = TouchCellChecker(position);
        selectedItem = TouchItemChecker(cell);
        // A press beside the cells is told to a selected booster only.
        if (cell is not null) LevelTouchManager.Instance.StartTouch(cell);
        else if (BoosterManager.Instance.IsBoosterSelected()) BoosterManager.Instance.TapAway();
    }

    private void TouchMove(Vector2 position)
    {
        if (selectedItem is not { } item) return;
        if (BoosterManager.Instance.IsBoosterSelected())
        {
            // With a booster in hand the choice follows the finger from piece to piece; leaving
            // them ends the aim.
            selectedItem = TouchItemChecker(TouchCellChecker(position));
            if (selectedItem is not null) return;
            LevelTouchManager.Instance.CleanTouch();
            BoosterManager.Instance.TapAway();
        }
        else if (MoveDistance(position) >= MinMoveDistanceForSwap)
        {
            // Clears the piece before the swap starts, so the next frames of the same press don't
            // swap again. The local item keeps it for the call.
            LetGo();
            LevelTouchManager.Instance.TriggerOnItemSwapped(item, GetSwapDirection(position));
        }
    }

    private void TouchUp(Vector2 position)
    {
        // Taken before LetGo sets the field to null.
        var item = selectedItem;
        LetGo();
        // A control under the finger takes the release, except the one named BlackMask, which lets
        // it through.
        if (Pointers.At(position) is { } control && control.Name != "BlackMask") return;
        var isTap = MoveDistance(position) < MinMoveDistanceForSwap;
        if (BoosterManager.Instance.IsBoosterSelected())
        {
            // The booster goes by the cell under the finger and not by the remembered piece, so a
            // cell without one can be a target too.
            if (isTap && TouchCellChecker(position) is { } cell && GameTutorialManage.Instance.IsCanTap(cell.Point))
                BoosterManager.Instance.UseBooster(cell.Point);
        }
        else if (item is null) return;
        else if (isTap) LevelTouchManager.Instance.TriggerOnItemTap(item);
        // A quick finger is lifted in the frame in which it went far enough.
        else LevelTouchManager.Instance.TriggerOnItemSwapped(item, GetSwapDirection(position));
    }

    private void LetGo()
    {
        selectedItem = null;
        LevelTouchManager.Instance.CleanTouch();
    }

    private static CellObj? TouchCellChecker(Vector2 position) =>
        Colliders.At(GameManager.Instance.MainCamera.ToWorld(position), "Cell")?.Get<CellObj>();

    private static ItemObj? TouchItemChecker(CellObj? cell) =>
        cell is not null && GameTutorialManage.Instance.IsCanMove(cell.Point) ? GameManager.Instance.GetItem(cell.Point) : null;

    /// <summary>
    /// Measured in the world, so the limit means the same part of a cell at any screen size.
    /// </summary>
    private float MoveDistance(Vector2 position)
    {
        var camera = GameManager.Instance.MainCamera;
        return Vector2.Distance(camera.ToWorld(startPosition), camera.ToWorld(position));
    }

    /// <summary>
    /// The longer axis wins, and a tie counts as upright. A way of (30, -80) is BottomToTop on a
    /// usual board and TopToBottom on that of a monster.
    /// </summary>
    private SwapType GetSwapDirection(Vector2 position)
    {
        var way = position - startPosition;
        if (MathF.Abs(way.X) > MathF.Abs(way.Y)) return way.X >= 0 ? SwapType.LeftToRight : SwapType.RightToLeft;
        // Pixels count downwards, and the board of a monster stands on its head.
        return way.Y < 0 != LevelDataManage.Instance.CheckIsPVE() ? SwapType.BottomToTop : SwapType.TopToBottom;
    }
}
