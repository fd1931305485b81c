namespace Game;

/// <summary>How a piece answers the finger: it glows, swells and sparkles, and its neighbours make room.</summary>
public sealed class ItemTouch : Component
{
    /// <summary>How bright the piece below the finger glows.</summary>
    private const float TouchedLight = 0.2f;

    private const string Sparkle = "Scenes/Game/GameFX/fx_touch";
    private const float SparkleTime = 0.7f;

    /// <summary>How far neighbours draw back.</summary>
    private const float NodWay = 0.07f;

    private bool isSelected, isTouched;

    private ItemObj itemObj => Get<ItemObj>()!;

    /// <summary>The node is another piece now, which nobody has touched.</summary>
    public void Reset() => isTouched = false;

    /// <summary>The finger rests on the piece.</summary>
    public void SelectItemAni(bool isSelect)
    {
        if (isSelected == isSelect || itemObj.GetItemType() != ItemType.Match || itemObj.itemBrightImg.Sprite is null) return;
        isSelected = isSelect;
        itemObj.hint.EndGlow();
        itemObj.itemBrightImg.Alpha = isSelect ? TouchedLight : 0;
    }

    public void PlayTouch()
    {
        var (piece, look) = (itemObj, itemObj.aniParent);
        if (piece.item.IsStaticItem() || !IsAtRest()) return;
        isTouched = true;
        piece.item.PlaySwapOrderLayer(true);
        piece.Settle();
        new Sequence(look)
            .Append(look.ScaleTo(new Vector2(1.16f, 0.9f), 0.06f))
            .Append(look.ScaleTo(new Vector2(1.04f, 1.12f), 0.09f))
            .Append(look.ScaleTo(1.08f, 0.08f));
        // Not among the effects, for which the board has to wait.
        SceneObjectPool.DestroyPoolObject(piece.Effect(Sparkle, GameManager.Instance.itemsParent, Object.LocalPosition), SparkleTime);
        piece.GetUpItemObj()?.touch.Nod(Vector2.UnitY);
        piece.GetDownItemObj()?.touch.Nod(-Vector2.UnitY);
        piece.GetLeftItemObj()?.touch.Nod(-Vector2.UnitX);
        piece.GetRightItemObj()?.touch.Nod(Vector2.UnitX);
    }

    public void EndTouch()
    {
        if (!isTouched) return;
        isTouched = false;
        if (!IsAtRest()) return;
        itemObj.item.RefreshOrderLayer();
        Tween.Kill(itemObj.aniParent);
        itemObj.aniParent.ScaleTo(1, 0.1f);
    }

    private void Nod(Vector2 away)
    {
        if (itemObj.item.IsStaticItem() || !IsAtRest() || itemObj.hint.IsPushing) return;
        var look = itemObj.aniParent;
        new Sequence(look)
            .Append(look.MoveLocalTo(away * NodWay, 0.07f).Ease(Ease.OutQuad))
            .Append(look.MoveLocalTo(Vector2.Zero, 0.22f).Ease(Ease.OutBack));
    }

    private bool IsAtRest() =>
        itemObj is { itemState: ItemState.Normal, isLigthballLock: false } piece && !piece.IsFalling() && !piece.IsLockItem() && !piece.IsHaveTopLock();
}
