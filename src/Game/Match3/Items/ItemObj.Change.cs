/*
 * Keeps isCanChange, the flag that IsCanChangeType asks before a piece may be turned into another
 * kind.
 */
namespace Game;

/// <summary>How a piece becomes another one without leaving its place.</summary>
public sealed partial class ItemObj
{
    public void CreateSpecialItem(SpecialItemData data) => throw new NotImplementedException();
    public void ChangeItemByPatterType(PatternType patternType, int explodeIndex, bool isLightball) => throw new NotImplementedException();
    public void ChangeItemByItemType(ItemType itemType, bool isTake, MatchType matchType) => throw new NotImplementedException();
    public void ChangeItemMatchType(string key) => throw new NotImplementedException();
    /// <summary>
    /// A false lasts until the next call, or until InitData, IsTakenByCover or CleanItemData puts
    /// it back to true.
    /// </summary>
    public void SetIsCanChange(bool value) => isCanChange = value;
}
