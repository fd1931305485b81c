using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace LocalServer;

/// <summary>Reads each call off the wire and sends its answer back. What is no proper call gets a status that says why.</summary>
internal sealed class Gate(Task<Keys> keys, Task<GameServer> server)
{
    private const string Root = "/api/";

    public async Task Receive(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        try
        {
            response.StatusCode = Check(request);
            if (response.StatusCode != StatusCodes.Status200OK) return;
            var body = new MemoryStream();
            await request.Body.CopyToAsync(body);
            var message = Read((await keys).Decipher(body.GetBuffer().AsSpan(0, (int)body.Length)));
            var answer = (await server).Answer(request.Path.Value![Root.Length..], message);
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

    private static JsonObject Read(byte[] text)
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
