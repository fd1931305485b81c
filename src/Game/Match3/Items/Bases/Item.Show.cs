namespace Game;

/// <summary>What all kinds use to show themselves.</summary>
public abstract partial class Item
{
    private const float CreateFXTime = 0.5f;

    /// <summary>Pieces on their way in are hidden where the board ends, and so is whatever hangs on them.</summary>
    public static void SetSpriteRendererMask(SceneObject node) => SetMask(node, MaskMode.Outside);

    public static void SetSpriteRendererMaskNone(SceneObject node) => SetMask(node, MaskMode.None);

    /// <summary>The finger taps the piece.</summary>
    public void CheckPlayTapAni()
    {
        if (ItemObj.IsHaveTopLock()) return;
        ShowTapAnim(true);
        if (ItemType != ItemType.Match && !IsSpecialItem()) VibrationService.Instance.PlayVibration(VibrationType.ItemTap);
    }

    public void DestroyAnimPoolObject()
    {
        if (AnimPoolObject is null) return;
        SceneObjectPool.DestroyPoolObject(AnimPoolObject);
        AnimPoolObject = null;
        SortingGroup = null;
    }

    /// <summary>For kinds that are drawn by a look of their own.</summary>
    public void SetImageNull() => ItemObj.ItemImg.Sprite = ItemObj.ItemShadowImg.Sprite = null;

    public void GetSortingGroup()
    {
        if (AnimPoolObject is null) return;
        SortingGroup = AnimPoolObject.Get<SortingGroup>();
        if (SortingGroup is not null) SortingGroup.Enabled = true;
    }

    /// <summary>A special piece springs up where a match has left its place to it.</summary>
    public void CreateSpecialItemsAni()
    {
        ItemCreateTime = Clock.Now;
        ItemObj.SpecialItemCreateAni();
        AnimPoolObject?.Get<Animator>()?.Trigger("Born");
        // Not on the look, which is tiny at first and would make the flash as small.
        var effect = ItemObj.Effect("Scenes/Game/Items/SpecialItems/fx_special_item_create", ItemObj.Object, Vector2.Zero);
        SceneObjectPool.DestroyPoolObject(effect, CreateFXTime);
    }

    /// <summary>Coins for a special piece that goes off after the level was won.</summary>
    public void AddGameWinCoin()
    {
        if (GameStateManager.Instance.GameState == GameState.Win) GameWinBonus.Instance.CreateCoin(ItemObj);
    }

    /// <summary>The board of a monster fight stands on its head, but nobody on it does.</summary>
    public void CheckViewVecPVE()
    {
        if (AnimPoolObject is null || !LevelDataManage.Instance.CheckIsPVE()) return;
        var at = AnimPoolObject.Object.LocalPosition;
        AnimPoolObject.Object.LocalPosition = at with { Y = -at.Y };
    }

    /// <summary>An effect where the piece is seen, for some seconds.</summary>
    protected void ShowFX(string path, float time) =>
        SceneObjectPool.DestroyPoolObject(ItemObj.Effect(path, GameManager.Instance.FXParent, GetViewPosition()), time);

    /// <summary>Puts a look of its own in place of the piece's sprites.</summary>
    protected PoolObject PutView(string template)
    {
        SetImageNull();
        AnimPoolObject = SceneObjectPool.GetPoolObject(template, ItemObj.ItemChildObjParent);
        AnimPoolObject.Object.LocalPosition = Vector2.Zero;
        AnimPoolObject.Object.LocalScale = Vector2.One;
        GetSortingGroup();
        return AnimPoolObject;
    }

    private static void SetMask(SceneObject node, MaskMode mode)
    {
        foreach (var component in node.Components)
            if (component is SpriteRenderer sprite) sprite.Mask = mode;
        foreach (var child in node.Children) SetMask(child, mode);
    }
}
