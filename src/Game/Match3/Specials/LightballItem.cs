namespace Game;

/// <summary>A ball of light, which takes all pieces of the commonest colour.</summary>
public class LightballItem : SpecialItem
{
    protected override string View => "LightballItem/LightballItemObj";
    protected override ExplodeType Hit => ExplodeType.Lightball;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.Lightball, 1.67f, createItemType);

    protected override void Blast()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Explode);
        List<ItemObj> plain = [];
        foreach (var item in GameManager.Instance.itemObjs)
            if (item is { itemState: ItemState.Normal } && item.GetMatchType() != MatchType.None) plain.Add(item);
        var most = plain.GroupBy(static item => item.GetMatchType()).MaxBy(static colour => colour.Count());
        if (most is null) return;
        foreach (var item in most.ToArray()) HitCell(item.point.row, item.point.col);
    }
}
