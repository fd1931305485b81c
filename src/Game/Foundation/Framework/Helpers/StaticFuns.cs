using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Reads values that were stored or sent as text, and draws lots.</summary>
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

    /// <summary>True when the comma list holds the id as one of its items. Leaves no garbage, since signs ask all the time.</summary>
    public static bool CheckIdByStr(string id, string listStr)
    {
        foreach (var item in listStr.AsSpan().Split(','))
            if (listStr.AsSpan()[item].SequenceEqual(id)) return true;
        return false;
    }

    public static bool IsValidEnumValue<T>(string? value, bool ignoreCase) where T : struct, Enum =>
        Enum.TryParse<T>(value, ignoreCase, out var found) && Enum.IsDefined(found);

    /// <summary>A member of a server's answer, or null.</summary>
    public static JsonNode? GetJsonDataDataByKey(JsonNode? data, string key) => (data as JsonObject)?[key];
}
