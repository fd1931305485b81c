using MatchType = Game.MatchType;

namespace Soak;

/// <summary>What a hit is worth to a piece that is wanted: many kinds answer to some hits only, or at some times.</summary>
internal static class Needs
{
    private const double Usual = 4, Rare = 6, Urgent = 7, Start = 2;

    /// <summary>Levels of pieces that nobody has hit yet.</summary>
    private const int ClosedTin = 6, WholeHouse = 3, LongestFuse = 4;

    /// <param name="colour">Of the match beside it; null for a blast.</param>
    public static double Of(ItemObj item, MatchType? colour)
    {
        var (main, isBlast) = (item.GetMainItem() ?? item, colour is null);
        return main.GetItemType() switch
        {
            // What only blasts harm has few other chances.
            ItemType.Owl or ItemType.Pig or ItemType.Safe or ItemType.SC or ItemType.UFO => isBlast ? Rare : 0,
            ItemType.Stone when main.Level > 0 => isBlast ? Rare : 0,
            ItemType.FishCan when main.Level == ClosedTin => isBlast ? Rare : 0,
            ItemType.ColorBox or ItemType.CL => isBlast || main.Item.MatchType == colour ? Usual : 0,
            ItemType.Soda or ItemType.TB => isBlast || main.Item.GetItemDataStr()!.Contains($"{colour}", StringComparison.Ordinal) ? Usual : 0,
            ItemType.GA => main.Level == 0 ? Rare : 0,
            // They forget a hit that no second one follows.
            ItemType.Lamp => main.Level == 0 ? Urgent : Start,
            ItemType.Hamster => main.Level < WholeHouse ? Urgent : Start,
            ItemType.Bubl => main.Level > 0 ? Usual : 0,
            // The first that goes off takes all the others with it.
            ItemType.Bomb => main.Item is BombItem bomb && bomb.IsShortest() ? Urgent + LongestFuse - main.Level : 0,
            _ => isBlast || item.IsCanExplodeWithSideExplode() ? Usual : 0
        };
    }
}
