/*
 * Adds the whole numbers of each levels/updateUsers message to running totals, stored under the
 * level's number.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Counts for each level how it is played, so that somebody can tune it.</summary>
internal sealed class Statistics(Store store) : IFeature
{
    /// <summary>
    /// Not summed. Any other member that is no whole number refuses the message; GameServer removes
    /// Token beforehand.
    /// </summary>
    private static readonly string[] NoCounts = ["Level", "UID", "adid", "Version"];

    private readonly Shelf<Dictionary<string, long>> levels = new(store, "statistics", KeptJson.Default.DictionaryStringInt64);

    public void AddTo(Dictionary<string, Function> functions) => functions["levels/updateUsers"] = call =>
    {
        var level = (call.Message.Number("Level") ?? throw new RefusalException(Refusal.WrongMember)).ToString(CultureInfo.InvariantCulture);
        var totals = levels[level] ?? [];
        // A new name starts at 0; 5 kept and 2 sent make 7.
        foreach (var name in call.Message.Select(static member => member.Key).Except(NoCounts))
            totals[name] = totals.GetValueOrDefault(name) + (call.Message.Number(name) ?? throw new RefusalException(Refusal.WrongMember));
        // Reached only when every count could be read, so a refused message adds nothing.
        levels[level] = totals;
        return new JsonObject();
    };
}
