namespace Game;

/// <summary>The pictures by which goals are known.</summary>
public static class GoalPicture
{
    public const string Prefix = "Goal_Item_";

    /// <summary>Pieces of several colours are shown in so many at most.</summary>
    private const int MostColours = 3;

    /// <summary>What counts for the goal in the level that was read last.</summary>
    /// <param name="goal">The name of a <see cref="GoalType"/>.</param>
    public static Sprite? Of(string goal) => Sprites.Find(Prefix + goal + Variant(goal));

    /// <summary>There is a picture, or one for each mix of colours.</summary>
    public static bool Exists(string goal) => Sprites.Has(Prefix + goal) || Sprites.Has(Prefix + goal + MatchType.Red + MatchType.Yellow + MatchType.Blue);

    private static string Variant(string goal)
    {
        var level = LevelDataManage.Instance;
        if (goal == nameof(GoalType.Honey)) return level.IsHoneycomb ? "_comb" : "";
        var colours = level.Pieces.Select(ItemsRow.Find).OfType<ItemsRow>().Where(piece => $"{piece.GoalType}" == goal)
            .SelectMany(static piece => ItemMgr.Instance.CreateItem(piece.ItemType)!.GetGoalColours(piece.Key));
        return string.Concat(colours.Distinct().Order().Take(MostColours));
    }
}
