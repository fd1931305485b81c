/*
 * Takes swaps and taps from the touch listener, checks that the game allows them, and carries them
 * out. A tapped special piece and a pair of special pieces go straight through SpendMove; a normal
 * swap does so only after its animation, and only if something matched. For a normal swap the data
 * of the board is settled before the pieces are seen to move, so the callbacks work with matches
 * found earlier. Refused moves cost nothing.
 */
namespace Game;

/// <summary>Does on the board what the player asked for, and spends the move when something came of it.</summary>
public sealed class LevelTouchManager : Singleton<LevelTouchManager>
{
    /// <summary>
    /// The cell that glows now, or null; CleanTouch puts it out.
    /// </summary>
    private CellObj? selectedCellObj;

    /// <summary>Lets the touched piece glow.</summary>
    public void StartTouch(CellObj cell)
    {
        if (GameStateManager.Instance.IsStopOperation()) return;
        ShuffleManager.Instance.ResetHintDelayTime(false);
        if (!GameTutorialManage.Instance.IsCanMove(cell.Point)) return;
        // Puts out the glow of an earlier cell, which would lose its only reference below.
        CleanTouch();
        cell.OnTouchCell();
        selectedCellObj = cell;
    }

    public void CleanTouch()
    {
        // The cell may have been destroyed since the touch, so it is asked first.
        if (selectedCellObj.Exists()) selectedCellObj.OnStopTouch();
        selectedCellObj = null;
    }

    /// <summary>
    /// The cases go from refusal to success: off the board or against a piece that can't move fails
    /// with a sound, a place without a cell fails silently, two special pieces combine, and the
    /// rest is tried as a normal swap.
    /// </summary>
    public void TriggerOnItemSwapped(ItemObj item, SwapType way)
    {
        // A cover may answer the attempt, and still hold its piece.
        if (GameStateManager.Instance.IsStopOperation() || !item.IsCanSwap(true) || !item.IsCanSwap(false)) return;
        var point = GameManager.GetNextPointByDir(item.Point, way);
        var target = GameManager.Instance.GetItem(point);
        if (DataManage.CheckPointIsNull(point.Row, point.Col) || target is not null && !(GameTutorialManage.Instance.IsCanMove(point) && target.IsCanSwap(false)))
        {
            item.SwapFailAni(way);
            AudioPlayManager.PlaySFX2D(AudioKey.Impossible_Move);
        }
        else if (target is null && GameManager.Instance.IsNullCell(point)) item.SwapFailAni(way);
        else if (target is not null && item.IsSpecialItem() && target.IsSpecialItem()) SpendMove(() => CheckSpecialItemSwap(item, target, way));
        else NormalItemSwap(item, target, way);
    }

    public void TriggerOnItemTap(ItemObj item)
    {
        if (GameStateManager.Instance.IsStopOperation() || item.ItemState != ItemState.Normal) return;
        var manager = GameManager.Instance;
        // In debug mode with an item chosen, a tap turns a normal piece into that item and spends
        // no move.
        if (manager.DebugMove && manager.DebugItem != PatternType.None && item.IsMatchItem(false))
            item.ChangeItemByPatternType(manager.DebugItem, DataManage.Instance.GetExplodeIndex(), false);
        else if (item.Item.IsSpecialItem()) TapSpecial(item);
        else item.Item.CheckPlayTapAni();
    }

    private static void TapSpecial(ItemObj item)
    {
        // These checks come before SpendMove, so a refused tap leaves the move count as it was.
        if (!GameTutorialManage.Instance.IsCanTap(item.Point) || item.IsHaveTopLock()) return;
        // One that is still being made or held can't go off, and the player keeps the move.
        if (!item.IsCanExplodeBySkill(ExplodeType.Touch) || item.GetFallState() == FallState.NewItemFalling) return;
        var cell = GameManager.Instance.GetCellObj(item.Point)!;
        if (cell.CheckIsCanExplode(0)) SpendMove(() => cell.TryExplode(ExplodeType.Touch, 0, 0, false, DirType.None));
    }

    /// <summary>
    /// Sets IsMoveStart before the action runs and takes the move off afterwards. The action may
    /// only start an animation; the count doesn't wait for its end.
    /// </summary>
    private static void SpendMove(Action move)
    {
        GameStateManager.Instance.IsMoveStart = true;
        move();
        GameStateManager.Instance.DelMove();
        GameTutorialManage.Instance.TutorialNextStep(false);
    }

    private static void CheckSpecialItemSwap(ItemObj item, ItemObj target, SwapType way)
    {
        if (GameManager.Instance.DebugMove) return;
        var type = ComboManager.GetComboType(item.GetItemType(), target.GetItemType());
        var combo = new ComboData(type, item, target, way);
        item.ShowSwapFx(way);
        // This combo starts where the pieces lie, without the slide and the lock below.
        if (type == ComboType.TntRocket)
        {
            ComboManager.Instance.Combo(combo);
            return;
        }
        // Locks the target cell for the time that the slide takes, as the combo only starts at its
        // end.
        GameManager.Instance.SetLockGridObj(target.Point, DataManage.TimeItemSwap);
        // False only when the target is a Lightball and the moved piece is not: a rocket onto a
        // Lightball gives false, two Lightballs give true.
        var isTop = target.GetItemType() != ItemType.Lightball || item.GetItemType() == ItemType.Lightball;
        item.SwapItemMoveAni(way, isTop, () => ComboManager.Instance.Combo(combo));
    }

    // The board swaps at once and asks what matches; only the eye has to wait for the pieces to get there.
    private static void NormalItemSwap(ItemObj item, ItemObj? target, SwapType way)
    {
        var manager = GameManager.Instance;
        // Both points are kept now, because the exchange changes the place of the item.
        var (from, to) = (item.Point, GameManager.GetNextPointByDir(item.Point, way));
        ShuffleManager.Instance.CleanHintAniByPoint(item, target);
        // A piece may go into an empty cell only if pieces can fall there.
        if (target is null && !manager.GetGridObj(to)!.IsPossibleFall())
        {
            item.SwapFailAni(way);
            return;
        }
        Exchange(item, target, to);
        manager.SetLockGridObj(from, DataManage.TimeSwapLock);
        manager.SetLockGridObj(to, DataManage.TimeSwapLock);
        // Both ends are asked, since either piece may complete a shape. The exchange has to come
        // first, or the old board would be searched.
        var matches = MatchManager.Instance.FindMatchByPoints(from, to);
        // The matched pieces are held until the animation ends and Resolve makes them explode.
        foreach (var match in matches) match.LockItems();
        // With no match the data goes back at once, while the eye still sees the pieces go there
        // and return. In debug mode the swap stays.
        if (matches.Count == 0 && !manager.DebugMove) Exchange(item, target, from);

        AudioPlayManager.PlaySFX2D(AudioKey.Item_Swipe);
        var back = GameManager.GetReverseDir(way);
        target?.SwapItemMoveAni(back, false, null);
        item.ShowSwapFx(way);
        item.SwapItemMoveAni(way, true, () =>
        {
            if (manager.DebugMove) return;
            // The move is spent here, at the end of the slide, and not for a swap that fails.
            if (matches.Count > 0) SpendMove(() => Resolve(matches));
            else GoBack(item, target, way);
        });
    }

    /// <summary>
    /// Doing it twice restores a pair of pieces; a lone piece goes to the cell given, so the way
    /// back has to name the old one.
    /// </summary>
    private static void Exchange(ItemObj item, ItemObj? target, Point itemTo)
    {
        if (target is null) GameManager.Instance.SetItemObj(itemTo, item);
        else GameManager.Instance.ChangeItemsPoint(item, target);
    }

    private static void Resolve(List<MatchPattern> matches)
    {
        // Has to come before the explosions, which follow in this same call.
        MatchManager.Instance.ResetExplodeIndexBySwap();
        foreach (var match in matches) match.Explode();
    }

    /// <summary>
    /// Moves only the look, as the data was put back before the slide. The flags are the other way
    /// round from the way there, and a piece nods once it has arrived.
    /// </summary>
    private static void GoBack(ItemObj item, ItemObj? target, SwapType way)
    {
        var back = GameManager.GetReverseDir(way);
        item.SwapItemMoveAni(back, false, () => item.Touch.Nod(back.Way()));
        target?.SwapItemMoveAni(way, true, () => target.Touch.Nod(way.Way()));
        AudioPlayManager.PlaySFX2D(AudioKey.Wrong_Move);
    }
}
