/*
 * Decides how a saved value of type T is read from and written to records and turned to and from
 * JSON. Saved<T> takes the instance for its T from Its and calls the delegates without looking at
 * the type. Enums pass through text, the other types through RecordManager's method for that type.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>How values of a type are kept in records and sent.</summary>
internal sealed record SavedKind<T>(T Nothing, Func<string, string, T, T> Read, Action<string, string, T> Save, Func<T, JsonNode?> ToJson, Func<JsonNode, T> FromJson)
    where T : notnull
{
    public static readonly SavedKind<T> Its = (SavedKind<T>)Find();

    /// <summary>
    /// The enum arm has to come first: an enum has the type code of its underlying number, so it
    /// would match Int32 and the cast in Its would fail.
    /// </summary>
    private static object Find() => Type.GetTypeCode(typeof(T)) switch
    {
        _ when typeof(T).IsEnum => new SavedKind<T>(default!, ReadEnum, SaveEnum, static value => $"{value}", static node => (T)Enum.Parse(typeof(T), node.ToString())),
        TypeCode.Int32 => new SavedKind<int>(0, RecordManager.GetIntRecord, RecordManager.SaveRecord, static value => value, static node => node.GetValue<int>()),
        TypeCode.Single => new SavedKind<float>(0, RecordManager.GetFloatRecord, RecordManager.SaveRecord, static value => value, ParseFloat),
        TypeCode.Boolean => new SavedKind<bool>(false, RecordManager.GetBoolRecord, RecordManager.SaveRecord, static value => value, static node => node.GetValue<bool>()),
        TypeCode.String => new SavedKind<string>("", ReadText, RecordManager.SaveRecord, static value => value, ParseText),
        _ => throw new NotSupportedException($"No record holds values of the type {typeof(T)}.")
    };

    /// <summary>
    /// With no text saved, or a name that the enum doesn't have, parsing fails and first holds.
    /// </summary>
    private static T ReadEnum(string record, string key, T first) =>
        Enum.TryParse(typeof(T), RecordManager.GetStringRecord(record, key, null), out var value) ? (T)value : first;

    /// <summary>
    /// Kept by name, so members can change their order, but a renamed one is no longer found.
    /// </summary>
    private static void SaveEnum(string record, string key, T value) => RecordManager.SaveRecord(record, key, $"{value}");

    private static string ReadText(string record, string key, string first) => RecordManager.GetStringRecord(record, key, first)!;

    // An object that somebody reads later is kept as its JSON.
    private static string ParseText(JsonNode node) => node is JsonValue ? node.ToString() : node.ToJsonString();

    // Some of them come as texts.
    private static float ParseFloat(JsonNode node) => float.Parse(node.ToString(), CultureInfo.InvariantCulture);
}
