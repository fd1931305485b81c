using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Game;

/// <summary>Reads what the server tells of others. A member that can't be read counts as left out: it costs neither its row nor the list.</summary>
internal static class WireRows
{
    public static List<T> ReadList<T>(JsonNode? list, JsonTypeInfo<T> type) where T : class => [.. (list as JsonArray ?? []).Select(row => Read(row, type)).OfType<T>()];

    /// <summary>Null for what is no row at all.</summary>
    public static T? Read<T>(JsonNode? row, JsonTypeInfo<T> type) where T : class
    {
        if (row is not JsonObject members) return null;
        if (members.FirstOrDefault(static member => member.Value is null).Key is { } empty) return Read(Without(members, empty), type);
        try
        {
            return members.Deserialize(type);
        }
        catch (JsonException error)
        {
            EngineLog.Error($"{error.Path} of a {typeof(T).Name} can't be read.");
            return error.Path is ['$', '.', .. var member] && members.ContainsKey(member) ? Read(Without(members, member), type) : null;
        }
    }

    /// <summary>For what was kept as text, or came on a line. Null when it is no JSON.</summary>
    /// <param name="what">Begins the sentence in the log.</param>
    public static JsonNode? Parse(string text, string what)
    {
        try
        {
            return text == "" ? null : JsonNode.Parse(text);
        }
        catch (JsonException error)
        {
            EngineLog.Error($"{what} can't be read: {error.Message}");
            return null;
        }
    }

    private static JsonObject Without(JsonObject row, string member)
    {
        var rest = row.DeepClone().AsObject();
        rest.Remove(member);
        return rest;
    }
}
