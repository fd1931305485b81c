using System.Text.RegularExpressions;

namespace Game;

/// <summary>Names, pictures and texts that features everywhere ask the root for.</summary>
public sealed partial class GameEntry
{
    /// <summary>Height by width from which a screen has room for more above and below.</summary>
    private const float TallScreen = 1.86f;

    /// <summary>The player won often enough in a row: light balls are super.</summary>
    public static bool isLightballSuper;

    /// <summary>A developer tries things out.</summary>
    public static bool isOpenDebug => Outside.Current.DeveloperFolder != "";

    /// <summary>True on tall, slim screens, where things at the top move down a little.</summary>
    public static bool GetFullWindow() => Screen.Size.Y / Screen.Size.X > TallScreen;

    /// <summary>What the next level is called: "Level 12", or "Stage 3" after the last one.</summary>
    public static string GetLevelTitle() => Progress.SelectLevel.Value <= Progress.maxlevel
        ? $"{Texts.Get("txt_level")} {Progress.SelectLevel.Value}"
        : $"{Texts.Get("txt_stage")} {Progress.SelectStageLevel.Value}";

    public static Sprite? GetPetIcon(string petID, int level) => Sprites.Find($"icon_{petID.ToLowerInvariant()}_{level}");

    public static Sprite? GetRoleHeadIcon(string id) => Sprites.Find($"role_icon_{id}_h");

    public static Sprite? GetRoleFaceSprite(string id) => Sprites.Find($"role_icon_{id}_0");

    /// <summary>The portrait of the player, or the one of a number.</summary>
    public static Sprite? GetUserHead(string index, bool isSelf)
    {
        if (isSelf) index = Profile.UserHead.Value;
        return Sprites.Find("Common_head_" + (index == "" ? "1" : index));
    }

    /// <summary>Writes a text as if somebody typed it quickly.</summary>
    public static void SetTextShowAni(Text txt, string str, Action? callBack = null) => txt.Run(Type(txt, str, callBack));

    /// <summary>Takes out of a typed text what the game's letters can't show: emoji and other pictures, private and unknown signs.</summary>
    public static string FilterEmoji(string str) => Unwanted().Replace(str, "");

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
