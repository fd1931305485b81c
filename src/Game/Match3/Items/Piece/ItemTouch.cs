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

    private ItemObj ItemObj => Get<ItemObj>()!;

    /// <summary>The node is another piece now, which nobody has touched.</summary>
    public void Reset() => isTouched = false;

    /// <summary>The finger rests on the piece.</summary>
    public void SelectItemAni(bool isSelect)
    {
        if (isSelected == isSelect || ItemObj.GetItemType() != ItemType.Match || ItemObj.ItemBrightImg.Sprite is null) return;
        isSelected = isSelect;
        ItemObj.Hint.EndGlow();
        Tween.Kill(ItemObj.ItemBrightImg);
        ItemObj.ItemBrightImg.Alpha = isSelect ? TouchedLight : 0;
    }

    public void PlayTouch()
    {
        var (piece, look) = (ItemObj, ItemObj.AniParent);
        if (piece.Item.IsStaticItem() || !IsAtRest()) return;
        isTouched = true;
        piece.Item.PlaySwapOrderLayer(true);
        piece.Settle();
        new Sequence(look)
            .Append(look.ScaleTo(new Vector2(1.16f, 0.9f), 0.06f))
            .Append(look.ScaleTo(new Vector2(1.04f, 1.12f), 0.09f))
            .Append(look.ScaleTo(1.08f, 0.08f));
        // Not among the effects, for which the board has to wait.
        SceneObjectPool.DestroyPoolObject(piece.Effect(Sparkle, GameManager.Instance.ItemsParent, Object.LocalPosition), SparkleTime);
        piece.GetUpItemObj()?.Touch.Nod(Vector2.UnitY);
        piece.GetDownItemObj()?.Touch.Nod(-Vector2.UnitY);
        piece.GetLeftItemObj()?.Touch.Nod(-Vector2.UnitX);
        piece.GetRightItemObj()?.Touch.Nod(Vector2.UnitX);
    }

    public void EndTouch()
    {
        if (!isTouched) return;
        isTouched = false;
        if (!IsAtRest()) return;
        ItemObj.Item.RefreshOrderLayer();
        Tween.Kill(ItemObj.AniParent);
        ItemObj.AniParent.ScaleTo(1, 0.1f);
    }

    /// <summary>Gives way a little and comes back.</summary>
    public void Nod(Vector2 away)
    {
        if (ItemObj.Item.IsStaticItem() || !IsAtRest() || ItemObj.Hint.IsPushing) return;
        var look = ItemObj.AniParent;
        // In a fight the board stands on its head, and the look doesn't.
        away *= ItemObj.MainParent.LocalScale;
        new Sequence(look)
            .Append(look.MoveLocalTo(away * NodWay, 0.07f).Ease(Ease.OutQuad))
            .Append(look.MoveLocalTo(Vector2.Zero, 0.22f).Ease(Ease.OutBack));
    }

    private bool IsAtRest() =>
        ItemObj is { ItemState: ItemState.Normal, IsLightballLock: false } piece && !piece.IsFalling() && !piece.IsLockItem() && !piece.IsHaveTopLock();
}
