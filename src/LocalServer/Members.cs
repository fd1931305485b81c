using System.Text.Json;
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

    /// <summary>Reads an object whose members are known to come once and to hold whole signs.</summary>
    /// <exception cref="JsonException">It is none.</exception>
    public static JsonObject Read(byte[] text)
    {
        try
        {
            var message = JsonNode.Parse(text) as JsonObject ?? throw new JsonException();
            // Members are read when they are first asked for, and only then does one that comes twice show.
            _ = message.Count;
            ReadSigns(text);
            return message;
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            throw new JsonException(null, error);
        }
    }

    // Half an emoji is proper JSON but no text, which shows only where it is read.
    private static void ReadSigns(byte[] text)
    {
        var reader = new Utf8JsonReader(text);
        while (reader.Read())
            if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
    }
}
