using System.Net;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace LocalServer;

/// <summary>
/// A free port of this computer, open to HTTP. Only the web server itself runs here, without the usual host around it: that halves
/// the time to the first answer.
/// </summary>
internal sealed class Door : IDisposable
{
    /// <summary>Many times the whole record of a player with a large farm.</summary>
    private const int LargestBody = 512 * 1024;

    private readonly KestrelServer server;

    private Door()
    {
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.Limits.MaxRequestBodySize = LargestBody;
        options.Listen(IPAddress.Loopback, 0);
        var log = NullLoggerFactory.Instance;
        server = new KestrelServer(Options.Create(options), new SocketTransportFactory(Options.Create(new SocketTransportOptions()), log), log);
    }

    public string Address => server.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses.First() + "/api/";

    public static async Task<Door> Open(Gate gate)
    {
        var door = new Door();
        await door.server.StartAsync(new Visitors(gate), default);
        return door;
    }

    public Task Close() => server.StopAsync(default);

    public void Dispose() => server.Dispose();

    private sealed class Visitors(Gate gate) : IHttpApplication<HttpContext>
    {
        public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);
        public Task ProcessRequestAsync(HttpContext context) => gate.Receive(context);
        public void DisposeContext(HttpContext context, Exception? exception) { }
    }
}
