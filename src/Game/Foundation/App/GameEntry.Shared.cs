using System.Text.RegularExpressions;

namespace Game;

/// <summary>What features everywhere ask the root for.</summary>
public sealed partial class GameEntry
{
    /// <summary>Height by width from which a screen has room for more above and below.</summary>
    private const float TallScreen = 1.86f;

    /// <summary>A developer tries things out.</summary>
    public static bool IsOpenDebug => Outside.Current.DeveloperFolder != "";

    /// <summary>True on tall, slim screens, where things at the top move down a little.</summary>
    public static bool GetFullWindow() => Screen.Size.Y / Screen.Size.X > TallScreen;

    /// <summary>Writes a text as if somebody typed it quickly.</summary>
    public static void SetTextShowAni(Text txt, string str, Action? callBack = null) => txt.Run(Type(txt, str, callBack));

    /// <summary>Takes out of a typed text what the game's letters can't show: emoji and other pictures, private, unknown and invisible signs.</summary>
    public static string FilterEmoji(string str) => string.Concat(Unwanted().Replace(str, "").Where(static sign => !InvisibleSigns.Contains(sign)));

    private static Steps Type(Text txt, string str, Action? callBack)
    {
        for (var shown = 0; shown < str.Length; shown += 2)
        {
            txt.Value = str[..shown];
            yield return Wait.EndOfFrame;
        }
        txt.Value = str;
        callBack?.Invoke();
    }

    [GeneratedRegex(@"[\p{Cs}\p{Co}\p{Cn}\u2702-\u27B0]")] private static partial Regex Unwanted();
}
