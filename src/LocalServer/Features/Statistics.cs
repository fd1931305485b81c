namespace LocalServer;

/// <summary>Counts for each level how it is played, so that somebody can tune it.</summary>
internal sealed class Statistics(Store store) : IFeature
{
    private static readonly string[] NoCounts = ["Level", "UID", "adid", "Version"];

    public void AddTo(Dictionary<string, Function> functions) => functions["levels/updateUsers"] = call =>
    {
        var level = call.Message.Number("Level") ?? throw new RefusalException(Refusal.WrongMember);
        foreach (var name in call.Message.Select(static member => member.Key).Except(NoCounts))
            store.Count(level, name, call.Message.Number(name) ?? throw new RefusalException(Refusal.WrongMember));
        return new System.Text.Json.Nodes.JsonObject();
    };
}
