using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Reads members of messages and records that may hold anything.</summary>
internal static class Members
{
    /// <summary>Null when there is no such member or it is no text.</summary>
    public static string? Text(this JsonObject from, string member) =>
        from[member] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    /// <summary>Null when there is no such member or it is no whole number.</summary>
    public static int? Number(this JsonObject from, string member) =>
        from[member] is JsonValue value && value.TryGetValue(out int number) ? number : null;

    /// <summary>Takes over every member of the newer object; inner objects are joined in the same way.</summary>
    public static void Join(this JsonObject into, JsonObject newer)
    {
        foreach (var (name, value) in newer)
        {
            if (value is JsonObject inner && into[name] is JsonObject old) old.Join(inner);
            else into[name] = value?.DeepClone();
        }
    }
}
