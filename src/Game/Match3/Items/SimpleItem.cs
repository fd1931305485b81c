namespace Game;

/// <summary>A piece whose kind has no rules of its own: it falls, can be swapped, and leaves with its first hit.</summary>
public sealed class SimpleItem : Item
{
    private const float LeaveTime = 0.15f;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        (this.key, this.itemObj) = (key, itemObj);
        var goal = DataItems.Instance.GetContentByKeyAndType(key, ItemsType.GoalType);
        if (!Enum.TryParse(key, out itemType)) Enum.TryParse(goal, out itemType);
        itemObj.itemImg.Sprite = Sprites.Find(DataItems.Instance.GetContentByKeyAndType(key, ItemsType.ResName)) ?? Sprites.Find("Goal_Item_" + goal);
        itemObj.itemShadowImg.Sprite = Sprites.Find(DataItems.Instance.GetContentByKeyAndType(key, ItemsType.ResShadowName));
    }

    public override void WaitExplode(ExplodeData data)
    {
        itemObj.ExplodeNormalAni();
        GameGoalManager.Instance.RefreshGoal(new GoalData(itemObj));
        itemObj.ExplodeEnd(LeaveTime, true);
    }

    public override void PlayExplodeFX(ExplodeType explodeType) { }
}
