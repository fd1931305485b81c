namespace Game;

/// <summary>How a piece becomes another one without leaving its place.</summary>
public sealed partial class ItemObj
{
    private const string HitFolder = "Scenes/Game/GameFX/RemainingMoves/";
    private const string CreateEffect = "Scenes/Game/Items/SpecialItems/fx_special_item_create";

    /// <summary>A match takes the piece to make a special one.</summary>
    public void CreateSpecialItem(SpecialItemData data)
    {
        if (ItemState != ItemState.Normal) return;
        GetCellObj().TryExplodeGrid(ExplodeType.Simple, 0);
        ItemState = ItemState.Explode;
        if (GetItemType() == ItemType.Match) Item.CreateSpecialItem(data);
    }

    /// <summary>Becomes the special piece of a pattern.</summary>
    public void ChangeItemByPatternType(PatternType patternType, int explodeIndex, bool isLightball)
    {
        CountForGoal();
        TakeKind(DataManage.GetKeyByPattern(patternType), CreateItemType.Create, isLightball);
        Item.ExplodeIndex = explodeIndex;
        ShowHit(HitFolder + "PrelevelBoosterHit", 0.6f);
        Item.RefreshOrderLayerByChangeToSpecial();
    }

    /// <summary>Becomes a piece of another kind.</summary>
    /// <param name="isTake">The player brought it into the level.</param>
    public void ChangeItemByItemType(ItemType itemType, bool isTake, MatchType matchType)
    {
        if (isTake) CountForGoal();
        CleanAllAnimations();
        TakeKind(DataManage.GetKeyByItemType(itemType, matchType), isTake ? CreateItemType.CreateTake : CreateItemType.Create);
        Item.ExplodeIndex = DataManage.Instance.GetExplodeIndex();
        ShuffleManager.Instance.ResetShuffle();
        if (itemType == ItemType.Match) return;
        Item.RefreshOrderLayerByChangeToSpecial();
        if (!Item.IsSpecialItem()) return;
        ShowHit(isTake ? HitFolder + "PrelevelTakeHit" : CreateEffect, 1);
        PlayCreateSound(itemType);
    }

    /// <summary>Takes on another colour.</summary>
    public void ChangeItemMatchType(string key)
    {
        TakeKind(key, CreateItemType.Create);
        Item.RefreshOrderLayer();
    }

    public void SetIsCanChange(bool value) => IsCanChange = value;

    private static void PlayCreateSound(ItemType type)
    {
        if (type is ItemType.RocketH or ItemType.RocketV) AudioPlayManager.PlaySFX2D(AudioKey.Rocket_Creation);
        else if (type == ItemType.Tnt) AudioPlayManager.PlaySFX2D(AudioKey.TNT_Creation);
        else if (type == ItemType.Lightball) AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Creation);
    }

    // What the piece was is gone with it, so it counts; after the win nothing does any more.
    private void CountForGoal()
    {
        if (GameStateManager.Instance.IsWin() || GameManager.Instance.DebugMove) return;
        GameGoalManager.Instance.RefreshGoal(new GoalData(this, new GoalInfoObj(true, this, 0, null, GoalDirection.Horizontal)));
    }

    private void TakeKind(string key, CreateItemType createItemType, bool isCreateByLightball = false)
    {
        Item.Released();
        Item.DestroyAnimPoolObject();
        Item = NewKind(key);
        Get<ItemPool>()!.Clean();
        Item.IsCreateByLightball = isCreateByLightball;
        Item.Init(Point.Row, Point.Col, key, this, createItemType);
        GoalType = GoalOf(key);
    }

    private void ShowHit(string path, float time) =>
        SceneObjectPool.DestroyPoolObject(Effect(path, GameManager.Instance.FXParent, Object.LocalPosition), time);

    /// <summary>An effect at a place of the board.</summary>
    internal PoolObject Effect(string path, SceneObject parent, Vector2 at)
    {
        var effect = SceneObjectPool.GetPoolObject(path, parent);
        effect.Object.LocalPosition = at;
        effect.Object.Name += $"-{Point}";
        return effect;
    }
}
