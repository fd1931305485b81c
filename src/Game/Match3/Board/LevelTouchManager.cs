/*
 * Carries out touches, swaps and taps on the board. TriggerOnItemSwapped refuses a swap or hands
 * it to CheckSpecialItemSwap for two special pieces and to NormalItemSwap for the rest;
 * TriggerOnItemTap sends special pieces to TapSpecial. What counts as a move runs through
 * SpendMove. The only state kept between calls is the glowing cell.
 */
namespace Game;

/// <summary>Does on the board what the player asked for, and spends the move when something came of it.</summary>
public sealed class LevelTouchManager : Singleton<LevelTouchManager>
{
    /// <summary>Nothing falls into swapped cells before their match is resolved: twice the time of the swap.</summary>
    private const float SwapLockTime = 0.26f;

    private CellObj? selectedCellObj;

    /// <summary>Lets the touched piece glow.</summary>
    public void StartTouch(CellObj cell)
    {
        if (GameStateManager.Instance.IsStopOperation()) return;
        // The hint waits anew even when the tutorial then refuses this cell.
        ShuffleManager.Instance.ResetHintDelayTime(false);
        if (!GameTutorialManage.Instance.IsCanMove(cell.point)) return;
        // The former cell has to stop glowing before its reference is overwritten.
        CleanTouch();
        cell.OnTouchCell();
        selectedCellObj = cell;
    }

    public void CleanTouch()
    {
        if (selectedCellObj.Exists()) selectedCellObj.OnStopTouch();
        selectedCellObj = null;
    }

    public void TriggerOnItemSwapped(ItemObj item, SwapType way)
    {
        // A cover may answer the attempt, and still hold its piece.
        if (GameStateManager.Instance.IsStopOperation() || !item.IsCanSwap(true) || !item.IsCanSwap(false)) return;
        var point = GameManager.GetNextPointByDir(item.point, way);
        var target = GameManager.Instance.GetItem(point);
        // Off the board, or against a piece that the tutorial or the piece itself holds back, the
        // swap fails with a sound. A null cell on the board fails silently below.
        if (DataManage.CheckPointIsNull(point.row, point.col) || target is not null && !(GameTutorialManage.Instance.IsCanMove(point) && target.IsCanSwap(false)))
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
        if (GameStateManager.Instance.IsStopOperation() || item.itemState != ItemState.Normal) return;
        var manager = GameManager.Instance;
        // In debug mode a tap turns an ordinary piece into the chosen pattern and costs no move.
        if (manager.DEBUG_MOVE && manager.DEBUD_ITEM != PatternType.None && item.IsMatchItem(false))
            item.ChangeItemByPatterType(manager.DEBUD_ITEM, DataManage.Instance.GetExplodeIndex(), false);
        else if (item.item.IsSpecialItem()) TapSpecial(item);
        else item.item.CheckPlayTapAni();
    }

    private static void TapSpecial(ItemObj item)
    {
        if (!GameTutorialManage.Instance.IsCanTap(item.point) || item.IsHaveTopLock()) return;
        // One that is still being made or held can't go off, and the player keeps the move.
        if (!item.IsCanExlodeBySkill(ExplodeType.Touch) || item.GetFallState() == FallState.NewItemFalling) return;
        var cell = GameManager.Instance.GetCellObj(item.point)!;
        // Asked before SpendMove, so that a cell that refuses costs nothing.
        if (cell.CheckIsCanExplode(0)) SpendMove(() => cell.TryExplode(ExplodeType.Touch, 0, 0, false, DirType.None));
    }

    /// <summary>
    /// The start is flagged before the action runs, and the move is taken off and the tutorial
    /// advanced after it. An action that only starts an animation is therefore paid before the
    /// animation ends.
    /// </summary>
    private static void SpendMove(Action move)
    {
        GameStateManager.Instance.isMoveStart = true;
        move();
        GameStateManager.Instance.DelMove();
        GameTutorialManage.Instance.TutorialNextStep(false);
    }

    private static void CheckSpecialItemSwap(ItemObj item, ItemObj target, SwapType way)
    {
        if (GameManager.Instance.DEBUG_MOVE) return;
        var type = ComboManager.GetComboType(item.GetItemType(), target.GetItemType());
        var combo = new ComboData(type, item, target, way);
        item.ShowSwapFx(way);
        // This combo starts at once, without the travel of the piece or the lock on the target
        // cell.
        if (type == ComboType.TntRocket)
        {
            ComboManager.Instance.Combo(combo);
            return;
        }
        GameManager.Instance.SetLockGridObj(target.point, DataManage.TIME_ITEM_SWAP);
        // False only when a piece that is no Lightball moves onto a Lightball; two Lightballs give
        // true.
        var isTop = target.GetItemType() != ItemType.Lightball || item.GetItemType() == ItemType.Lightball;
        item.SwapItemMoveAni(way, isTop, () => ComboManager.Instance.Combo(combo));
    }

    // The board swaps at once and asks what matches; only the eye has to wait for the pieces to get there.
    private static void NormalItemSwap(ItemObj item, ItemObj? target, SwapType way)
    {
        var manager = GameManager.Instance;
        // Both points are taken before Exchange, because the old one is needed for the lock and
        // for putting the piece back.
        var (from, to) = (item.point, GameManager.GetNextPointByDir(item.point, way));
        ShuffleManager.Instance.CleanHintAniByPoint(item, target);
        // An empty cell accepts a piece only if pieces can fall into it. The caller has already
        // refused points off the board.
        if (target is null && !manager.GetGridObj(to)!.IsPossibleFall())
        {
            item.SwapFailAni(way);
            return;
        }
        Exchange(item, target, to);
        manager.SetLockGridObj(from, SwapLockTime);
        manager.SetLockGridObj(to, SwapLockTime);
        var matches = MatchManager.Instance.FindMatchByPoints(from, to);
        // The matches are found now but explode only after the animation, so their pieces are held
        // until then.
        foreach (var match in matches) match.LockItems();
        // Without a match the board is restored at once, while the pieces on screen still travel
        // there and back. Debug mode keeps the swap.
        if (matches.Count == 0 && !manager.DEBUG_MOVE) Exchange(item, target, from);

        AudioPlayManager.PlaySFX2D(AudioKey.Item_Swipe);
        var back = GameManager.GetReverseDir(way);
        target?.SwapItemMoveAni(back, false, null);
        item.ShowSwapFx(way);
        item.SwapItemMoveAni(way, true, () =>
        {
            if (manager.DEBUG_MOVE) return;
            if (matches.Count > 0) SpendMove(() => Resolve(matches));
            else GoBack(item, target, way);
        });
    }

    /// <summary>
    /// With two pieces itemTo is not used: they trade places, so the same call a second time undoes
    /// the first.
    /// </summary>
    private static void Exchange(ItemObj item, ItemObj? target, Point itemTo)
    {
        if (target is null) GameManager.Instance.SetItemObj(itemTo, item);
        else GameManager.Instance.ChangeItemsPoint(item, target);
    }

    private static void Resolve(List<MatchPattern> matches)
    {
        MatchManager.Instance.ResetExplodeIndexBySwape();
        foreach (var match in matches) match.Explode();
    }

    /// <summary>
    /// Moves only the pictures, since NormalItemSwap has already restored the board.
    /// </summary>
    private static void GoBack(ItemObj item, ItemObj? target, SwapType way)
    {
        item.SwapItemMoveAni(GameManager.GetReverseDir(way), false, null);
        target?.SwapItemMoveAni(way, true, null);
        AudioPlayManager.PlaySFX2D(AudioKey.Wrong_Move);
    }
}
