using System.Globalization;

namespace Game;

/// <summary>
/// What obstacles have in common: a look of their own, layers that hits take off one by one, and the word to the goals when the
/// last one is gone. The level is the number of hits before the last; it comes from the level file or from the kind.
/// </summary>
public abstract class ObstacleItem : Item
{
    protected const string Root = "Scenes/Game/Items/";
    protected const float ShrinkTime = 0.15f;

    protected ItemAniBase? Anim { get; private set; }

    /// <summary>False for hits that do nothing to the piece.</summary>
    protected virtual bool IsHarmedBy(ExplodeData data) => true;

    /// <summary>Shows that a hit did nothing.</summary>
    protected virtual void Refuse() => Anim?.Shake();

    /// <summary>The piece loses a layer and stays.</summary>
    /// <param name="level">Before the hit.</param>
    protected virtual void LoseLayer(int level) { }

    /// <summary>The last hit: the piece tells the goals and leaves.</summary>
    protected abstract void End();

    /// <summary>Shows the piece at rest on its level, however it came to that.</summary>
    protected virtual void ShowState() => Anim?.ShowLevel(ItemObj.Level);

    /// <summary>Kinds that save their level come back with it, and look like it: on a saved board, and out of a portal.</summary>
    public override void InitItemDataStr(string? dataStr)
    {
        if (TakeLevel(dataStr)) ShowState();
    }

    public override void WaitExplode(ExplodeData data)
    {
        if (!IsHarmedBy(data))
        {
            ItemObj.ItemState = ItemState.Normal;
            Refuse();
            return;
        }
        var level = ItemObj.GetLevel();
        if (level <= 0)
        {
            End();
            return;
        }
        LoseLayer(level);
        ItemObj.SetLevel(level - 1);
        LayerLost(level - 1);
        ItemObj.ItemState = ItemState.Normal;
    }

    /// <summary>The level has just gone down.</summary>
    protected virtual void LayerLost(int level) { }

    protected void Take(string key, ItemObj itemObj, ItemType itemType) => (Key, ItemObj, ItemType) = (key, itemObj, itemType);

    /// <summary>Puts the look of the kind in place of the piece's own sprites.</summary>
    protected void ShowView(string template)
    {
        DestroyAnimPoolObject();
        Anim = PutView(Root + template).Get<ItemAniBase>();
        RefreshOrderLayer();
    }

    protected void ShowSprites(string picture, string shadow) =>
        (ItemObj.ItemImg.Sprite, ItemObj.ItemShadowImg.Sprite) = (Sprites.Find(picture), Sprites.Find(shadow));

    protected void Report() => GameGoalManager.Instance.RefreshGoal(new GoalData(ItemObj));

    /// <summary>The piece shrinks away, with its effect.</summary>
    protected void ShrinkAway()
    {
        ItemObj.ExplodeNormalAni();
        Report();
        ItemObj.ExplodeEnd(ShrinkTime, true);
    }

    protected void Tap(AudioKey sound, int level)
    {
        Anim?.ShowTapAniByLevel(level);
        AudioPlayManager.PlaySFX2D(sound);
    }

    protected string LevelText() => ItemObj.Level.ToString(CultureInfo.InvariantCulture);

    /// <summary>Takes back the level from a saved board. False when there is none.</summary>
    protected bool TakeLevel(string? text)
    {
        if (string.IsNullOrEmpty(text)) return false;
        ItemObj.SetLevel(int.Parse(text, CultureInfo.InvariantCulture));
        return true;
    }
}
