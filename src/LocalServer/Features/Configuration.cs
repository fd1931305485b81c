using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The numbers that the server sets for all players (Configuration.json), and its clock.</summary>
internal sealed class Configuration : IFeature
{
    private readonly JsonObject values = JsonNode.Parse(DataFile.Open("Configuration.json"))!.AsObject();

    public void AddTo(Dictionary<string, Function> functions) => functions["getGameConfig"] = Get;

    private JsonNode Get(Call call)
    {
        var answer = values.DeepClone();
        answer["timeStamp"] = call.Now.ToUnixTimeMilliseconds();
        return answer;
    }
}
