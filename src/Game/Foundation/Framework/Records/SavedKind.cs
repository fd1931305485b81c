using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>How values of a type are kept in records and sent.</summary>
internal sealed record SavedKind<T>(T Nothing, Func<string, string, T, T> Read, Action<string, string, T> Save, Func<T, JsonNode?> ToJson, Func<JsonNode, T> FromJson)
    where T : notnull
{
    public static readonly SavedKind<T> Its = (SavedKind<T>)Find();

    private static object Find() => Type.GetTypeCode(typeof(T)) switch
    {
        _ when typeof(T).IsEnum => OfEnum(),
        TypeCode.Int32 => new SavedKind<int>(0, RecordManager.GetIntRecord, RecordManager.SaveRecord, static value => value, static node => node.GetValue<int>()),
        // Some of them come as texts.
        TypeCode.Single => new SavedKind<float>(0, RecordManager.GetFloatRecord, RecordManager.SaveRecord, static value => value, static node => float.Parse(node.ToString(), CultureInfo.InvariantCulture)),
        TypeCode.Boolean => new SavedKind<bool>(false, RecordManager.GetBoolRecord, RecordManager.SaveRecord, static value => value, static node => node.GetValue<bool>()),
        // An object that others read later is kept as its JSON.
        TypeCode.String => new SavedKind<string>("", static (record, key, first) => RecordManager.GetStringRecord(record, key, first)!, RecordManager.SaveRecord, static value => value, static node => node is JsonValue ? node.ToString() : node.ToJsonString()),
        _ => throw new NotSupportedException($"No record holds values of the type {typeof(T)}.")
    };

    private static SavedKind<T> OfEnum() => new(
        default!,
        static (record, key, first) => Enum.TryParse(typeof(T), RecordManager.GetStringRecord(record, key, null), out var value) ? (T)value : first,
        static (record, key, value) => RecordManager.SaveRecord(record, key, value.ToString()),
        static value => value.ToString(),
        static node => (T)Enum.Parse(typeof(T), node.ToString()));
}
