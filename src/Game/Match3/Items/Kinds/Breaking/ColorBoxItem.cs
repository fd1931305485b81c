namespace Game;

/// <summary>A crate in the colour of a piece. Of the matches beside it only those of that colour count.</summary>
public sealed class ColorBoxItem : BoxItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.ColorBox);
        MatchType = ItemsRow.Get(key).MatchType;
        ShowView($"ColorBoxItem/ColorBox_{MatchType}");
        Anim?.ShowLevel(itemObj.GetLevel());
    }

    public override int GetGoalCount(GoalType goal) => goal == GoalType.ColorBox ? 1 : 0;
    public override IEnumerable<MatchType> GetGoalColours(string key) => [ItemsRow.Get(key).MatchType];
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}ColorBoxItem/FX/fx_box_explode{ItemObj.GetLevel()}_{MatchType}", 1);

    protected override bool IsHarmedBy(ExplodeData data) => data.ExplodeType != ExplodeType.Simple || data.MatchType == MatchType;
}
