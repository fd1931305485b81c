using System.Globalization;
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Game;

/// <summary>Small things that many need: reads values that were stored or sent as text, draws lots, and looks after scene objects.</summary>
public static class StaticFuns
{
    /// <summary>What ids are made of.</summary>
    public const string IdSigns = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public static string GetRandomId(int len) =>
        string.Create(Math.Max(0, len), 0, static (signs, _) =>
        {
            foreach (ref var sign in signs) sign = IdSigns[Dice.Range(0, IdSigns.Length)];
        });

    /// <summary>0 for what is no whole number; so do the others.</summary>
    public static int StrToInt(string? str) =>
        int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static long StrToLong(string? str) =>
        long.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static float StrToFloat(string? str) =>
        float.TryParse(str, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>"3,,7," is 3 and 7.</summary>
    /// <exception cref="FormatException">An item is no whole number.</exception>
    public static List<int> ChangeStrToListInt(string saveStr) => [.. saveStr.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(ParseTool.String2Int)];

    /// <summary>True when the comma list holds the id as one of its items. Leaves no garbage, since signs ask all the time.</summary>
    public static bool CheckIdByStr(string id, string listStr)
    {
        foreach (var item in listStr.AsSpan().Split(','))
            if (listStr.AsSpan()[item].SequenceEqual(id)) return true;
        return false;
    }

    public static bool IsValidEnumValue<T>(string? value, bool ignoreCase) where T : struct, Enum =>
        Enum.TryParse<T>(value, ignoreCase, out var found) && Enum.IsDefined(found);

    /// <summary>A server's answer has this member, be it null.</summary>
    public static bool CheckJsonDataHasKey(JsonNode? data, string key) => data is JsonObject members && members.ContainsKey(key);

    /// <summary>A member of a server's answer, or null.</summary>
    public static JsonNode? GetJsonDataDataByKey(JsonNode? data, string key) => (data as JsonObject)?[key];

    /// <summary>Any number up to this one, or also down to its negative.</summary>
    public static float GetRandomNum(float value, bool isMinus) => Dice.Range(isMinus ? -value : 0, value);

    /// <summary>One of them, or null when there is none.</summary>
    public static string? GetRandomStr(string[]? list) => list is [_, ..] ? Dice.Pick(list) : null;

    /// <summary>The rectangle of a size around a point.</summary>
    public static SKRect GetRectByVecSize(Vector2 vec, Vector2 size) => SKRect.Create(vec.X - size.X / 2, vec.Y - size.Y / 2, size.X, size.Y);

    /// <summary>Leaves nothing below an object.</summary>
    public static void DestroyAllSceneObj(SceneObject parent)
    {
        while (parent.Children is [.., var last]) last.DestroyNow();
    }

    /// <summary>Begins an animation at any of its moments, so that many who play it don't move in step.</summary>
    public static void SkeletonRandomAni(Skeleton skeleton, string name, bool isLoop)
    {
        skeleton.Play(name, isLoop);
        skeleton.JumpToRandomTime();
    }
}
