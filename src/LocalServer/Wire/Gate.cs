using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace LocalServer;

/// <summary>Reads each call off the wire and sends its answer back. What is no proper call gets a status that says why.</summary>
internal sealed class Gate(Task<Keys> keys, Task<GameServer> server)
{
    private const string Root = "/api/";
    private const string ChatPath = "/chat";

    public async Task Receive(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        try
        {
            if (request.Path == ChatPath)
            {
                await Listen(context);
                return;
            }
            response.StatusCode = Check(request);
            if (response.StatusCode != StatusCodes.Status200OK) return;
            var body = new MemoryStream();
            await request.Body.CopyToAsync(body);
            var message = Members.Read((await keys).Decipher(body.GetBuffer().AsSpan(0, (int)body.Length)));
            var answer = (await server).Answer(request.Path.Value![Root.Length..], message, $"ws://{request.Host}{ChatPath}");
            response.ContentType = "application/json";
            await response.WriteAsync((await keys).Encipher(answer.ToJsonString()));
        }
        catch (BadHttpRequestException error)
        {
            response.StatusCode = error.StatusCode;
        }
        catch (Exception error) when (error is CryptographicException or JsonException)
        {
            response.StatusCode = StatusCodes.Status400BadRequest;
        }
        catch (Exception error) when (!response.HasStarted)
        {
            // No part of the message may get into a log, so the error's own text stays out too.
            await Console.Error.WriteLineAsync($"{request.Path}: {error.GetType().Name}\n{error.StackTrace}");
            response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    // Web pages can reach this port too, but they can't put on this header, nor do they know the key.
    private static int Check(HttpRequest request)
    {
        if (!request.Path.StartsWithSegments(Root.TrimEnd('/'))) return StatusCodes.Status404NotFound;
        if (!HttpMethods.IsPost(request.Method)) return StatusCodes.Status405MethodNotAllowed;
        return request.Headers["x-encrypted"] == "true" ? StatusCodes.Status200OK : StatusCodes.Status415UnsupportedMediaType;
    }

    /// <summary>Opens the line on which the game of a player hears what team mates write.</summary>
    private async Task Listen(HttpContext context)
    {
        var line = (await server).Listeners.Admit(context.Request.Query["k"].ToString());
        var upgrade = context.Features.Get<IHttpUpgradeFeature>();
        var key = context.Request.Headers.SecWebSocketKey.ToString();
        if (line is null || key == "" || upgrade is not { IsUpgradableRequest: true })
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        context.Response.Headers.Connection = "Upgrade";
        context.Response.Headers.Upgrade = "websocket";
        context.Response.Headers.SecWebSocketAccept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        using var socket = WebSocket.CreateFromStream(await upgrade.UpgradeAsync(), new WebSocketCreationOptions { IsServer = true, KeepAliveInterval = TimeSpan.FromSeconds(20) });
        await (await server).Listeners.Serve(line, socket);
    }
}
