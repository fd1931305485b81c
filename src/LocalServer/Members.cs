using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Reads members of messages and records that may hold anything.</summary>
internal static class Members
{
    /// <summary>What is kept must be read again, and sent on inside an answer.</summary>
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false, MaxDepth = 32 };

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
            var message = JsonNode.Parse(text, documentOptions: Strict) as JsonObject ?? throw new JsonException();
            ReadSigns(text);
            return message;
        }
        catch (InvalidOperationException error)
        {
            throw new JsonException(null, error);
        }
    }

    /// <summary>Reads an object that came inside a text; null when it is none.</summary>
    public static JsonObject? TryRead(string text)
    {
        try
        {
            return Read(Encoding.UTF8.GetBytes(text));
        }
        catch (JsonException)
        {
            return null;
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
