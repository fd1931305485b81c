/*
 * Walks two JSON saves side by side, entry by entry, and describes the first place where they
 * part. Equal branches are cut off at once, and the lazy queries stop at the first find.
 */
using System.Text.Json.Nodes;

namespace Soak;

/// <summary>Tells how two saves of a board differ.</summary>
internal static class SavedBoards
{
    /// <summary>The first difference, or null.</summary>
    public static string? Compare(string one, string other) =>
        one == other ? null : one == "" || other == "" ? "there is no save" : Find(JsonNode.Parse(one), JsonNode.Parse(other), "");

    private static string? Find(JsonNode? one, JsonNode? other, string path)
    {
        if (JsonNode.DeepEquals(one, other)) return null;
        // Arrays of unequal length, nodes of different kinds and plain values end in the last arm.
        // Its first line keeps only the start of the path, so /a/3/b/7 gives /a/3, and the full
        // path follows on the second.
        return (one, other) switch
        {
            (JsonObject before, JsonObject after) => before.Where(static entry => entry.Key != "new").Select(entry => Find(entry.Value, after[entry.Key], $"{path}/{entry.Key}")).FirstOrDefault(static found => found is not null),
            (JsonArray before, JsonArray after) when before.Count == after.Count => before.Select((entry, i) => Find(entry, after[i], $"{path}/{i}")).FirstOrDefault(static found => found is not null),
            // Each row of the board is a text of its own.
            (JsonValue before, JsonValue after) when $"{before}".StartsWith('[') => Find(JsonNode.Parse($"{before}"), JsonNode.Parse($"{after}"), path),
            _ => $"{string.Join('/', path.Split('/').Take(3))}\n{path} was {one?.ToJsonString() ?? "null"} and is {other?.ToJsonString() ?? "null"}"
        };
    }
}
