using System.Text.RegularExpressions;

namespace Game;

/// <summary>What features everywhere ask the root for.</summary>
public sealed partial class GameEntry
{
    /// <summary>The player won often enough in a row: light balls are super.</summary>
    public static bool isLightballSuper;

    /// <summary>Takes out of a typed text what the game's letters can't show: emoji and other pictures, private and unknown signs.</summary>
    public static string FilterEmoji(string str) => Unwanted().Replace(str, "");

    [GeneratedRegex(@"[\p{Cs}\p{Co}\p{Cn}\u2702-\u27B0]")] private static partial Regex Unwanted();
}
