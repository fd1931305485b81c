using System.Text.Json.Nodes;

namespace Soak;

/// <summary>Keeps what the player's computer loses: the server's state, and the account beside it.</summary>
internal sealed class DistantServer(string folder, int seed) : OwnServer(folder, seed)
{
    /// <summary>The server has got something of the player's record.</summary>
    public event Action<JsonObject>? Heard;

    public override string AccountFolder { get; } = Path.Combine(folder, "Account");

    protected override Task<JsonObject> Carry(string function, JsonObject message)
    {
        var sent = message.DeepClone().AsObject();
        var answer = base.Carry(function, message);
        if (function.StartsWith("users/", StringComparison.Ordinal) && (int)answer.Result["code"]! == 0) Heard?.Invoke(sent);
        return answer;
    }
}
