namespace Game;

/// <summary>An order that may come to the board.</summary>
/// <param name="ID">Players' saves name it, so it keeps its meaning.</param>
/// <param name="Title">The key of the text that says who or what it is for.</param>
/// <param name="Feed">How often it comes, measured by the others.</param>
/// <param name="Level">The player's level from which on it comes.</param>
/// <param name="MaxLV">The last such level; 0 when it never ends.</param>
public sealed record OrdersRow(string ID, [TextKey] string Title, GoodCountObj[] Need, int Feed, int Level, int MaxLV = 0) : TableRow<OrdersRow>
{
    public GoodCountObj[] Need { get; } = Need.DistinctBy(static need => need.GoodId).Count() == Need.Length ? Need : throw new FormatException($"{ID} asks for a good twice");
}
