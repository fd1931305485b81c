/*
 * Wraps a message the way the server expects it: Call fills in the player, encrypts, sends through
 * Post and unpacks the encrypted answer into its code and data.
 */
using System.Text.Json.Nodes;
using Game;

namespace LocalServer.Tests;

/// <summary>Calls a server as the game does. The player's name is also the token, unless the message has another one.</summary>
internal static class Caller
{
    /// <summary>
    /// A failing HTTP status throws, whereas a refusal by the game's rules comes back as Code for
    /// the test to check.
    /// </summary>
    public static async Task<(int Code, JsonNode Data)> Call(HttpClient web, ServerAccess access, string player, string function, JsonObject? message)
    {
        message ??= [];
        // TryAdd keeps a UID or Token that the message already has, even a null one.
        message.TryAdd("UID", player);
        message.TryAdd("Token", player);
        using var answer = await Post(web, access.Address + function, access.EncryptData(message.ToJsonString()));
        answer.EnsureSuccessStatusCode();
        var hidden = JsonNode.Parse(await answer.Content.ReadAsStringAsync())!["encryptedData"]!;
        var envelope = JsonNode.Parse(access.DecryptData((string)hidden!))!;
        return ((int)envelope["code"]!, envelope["data"]!);
    }

    public static Task<HttpResponseMessage> Post(HttpClient web, string address, byte[] body)
    {
        var content = new ByteArrayContent(body);
        content.Headers.Add("x-encrypted", "true");
        return web.PostAsync(address, content);
    }
}
