namespace Game;

/// <summary>The pictures by which goals are known.</summary>
public static class GoalPicture
{
    public const string Prefix = "Goal_Item_";

    /// <param name="goal">The name of a <see cref="GoalType"/>.</param>
    public static Sprite? Of(string goal) =>
        Sprites.Find(Prefix + (goal == nameof(GoalType.Honey) && LevelDataManage.Instance.IsHoneycomb ? "Honey_comb" : goal));
}
