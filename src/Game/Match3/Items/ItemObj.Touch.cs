/*
 * Squashes and stretches aniParent while the node keeps its place on the board, so cell lookups by
 * position are not disturbed. PlayTouch raises the piece, swells it and nudges up to four
 * neighbours; EndTouch undoes the raising and swelling, and isTouched ties the two together.
 */
namespace Game;

/// <summary>How pieces answer the finger: the touched one swells and sparkles, its neighbours make room.</summary>
public sealed partial class ItemObj
{
    private const string Sparkle = "Scenes/Game/GameFX/fx_touch";
    private const float SparkleTime = 0.7f;

    /// <summary>How far neighbours draw back.</summary>
    private const float NodWay = 0.07f;

    private bool isTouched;

    public void PlayTouch()
    {
        // Leaves isTouched false for a piece that can't respond, so the matching EndTouch does
        // nothing either.
        if (item.IsStaticItem() || !IsAtRest()) return;
        isTouched = true;
        item.PlaySwapOrderLayer(true);
        Settle();
        // Wide and flat, then tall, then held at 1.08 after 0.23 seconds until EndTouch.
        new Sequence(aniParent)
            .Append(aniParent.ScaleTo(new Vector2(1.16f, 0.9f), 0.06f))
            .Append(aniParent.ScaleTo(new Vector2(1.04f, 1.12f), 0.09f))
            .Append(aniParent.ScaleTo(1.08f, 0.08f));
        // Not among the effects, for which the board has to wait.
        SceneObjectPool.DestroyPoolObject(Effect(Sparkle, GameManager.Instance.itemsParent, Object.LocalPosition), SparkleTime);
        // Each neighbour is pushed away from this piece; an empty place gives null and is skipped.
        GetUpItemObj()?.Nod(Vector2.UnitY);
        GetDownItemObj()?.Nod(-Vector2.UnitY);
        GetLeftItemObj()?.Nod(-Vector2.UnitX);
        GetRightItemObj()?.Nod(Vector2.UnitX);
    }

    public void EndTouch()
    {
        if (!isTouched) return;
        isTouched = false;
        // A piece that was hit, locked or began to fall since the touch is left alone here, with
        // the flag already cleared.
        if (!IsAtRest()) return;
        item.RefreshOrderLayer();
        // A quick release can come before the swelling is over, and both would then drive the same
        // scale.
        Tween.Kill(aniParent);
        aniParent.ScaleTo(1, 0.1f);
    }

    private void Nod(Vector2 away)
    {
        // A covered, locked or falling neighbour stays still too, through IsAtRest.
        if (item.IsStaticItem() || !IsAtRest() || clewMoveSequence is not null) return;
        new Sequence(aniParent)
            .Append(aniParent.MoveLocalTo(away * NodWay, 0.07f).Ease(Ease.OutQuad))
            .Append(aniParent.MoveLocalTo(Vector2.Zero, 0.22f).Ease(Ease.OutBack));
    }

    private bool IsAtRest() => itemState == ItemState.Normal && !IsFalling() && !IsLockItem() && !isLigthballLock && !IsHaveTopLock();
}
