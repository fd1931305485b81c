using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Game;

namespace Desktop;

/// <summary>The game server of this computer: a program of its own, which is started anew when it fails, and ends when the game does.</summary>
internal sealed class ServerProcess : IDisposable
{
    private const int LongestPause = 60;

    /// <summary>Milliseconds that it may take to end by itself.</summary>
    private const int Patience = 2000;

    private readonly string folder;
    private readonly TimeSpan ahead;
    private readonly CancellationTokenSource end = new();
    private readonly Task running;
    private volatile TaskCompletionSource<ServerAccess> start = Awaited();

    /// <param name="folder">Where the server keeps its state.</param>
    /// <param name="ahead">How far its clock is set forward.</param>
    public ServerProcess(string folder, TimeSpan ahead = default)
    {
        (this.folder, this.ahead) = (folder, ahead);
        running = Task.Run(KeepRunning);
    }

    /// <summary>Done when the server has started, failed when it could not.</summary>
    public Task<ServerAccess> Access => start.Task;

    /// <summary>The number of the program that was started last.</summary>
    public int Id { get; private set; }

    public void Dispose()
    {
        end.Cancel();
        running.Wait();
        end.Dispose();
    }

    private async Task KeepRunning()
    {
        for (var pause = 1; ; pause = Math.Min(pause * 2, LongestPause))
        {
            try
            {
                await RunOnce();
                await Task.Delay(TimeSpan.FromSeconds(pause), end.Token);
            }
            catch (OperationCanceledException)
            {
                return;
            }
            start = Awaited();
        }
    }

    private async Task RunOnce()
    {
        try
        {
            using var process = Process.Start(Describe())!;
            Id = process.Id;
            try
            {
                var description = await process.StandardOutput.ReadLineAsync(end.Token);
                start.SetResult(ServerAccess.Parse(description ?? throw new IOException("The game server did not start.")));
                await process.WaitForExitAsync(end.Token);
            }
            finally
            {
                // Its input closes too when the game crashes, so that it never stays behind.
                process.StandardInput.Close();
                if (!process.WaitForExit(Patience)) process.Kill();
            }
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            start.TrySetException(error);
        }
    }

    private ProcessStartInfo Describe()
    {
        var program = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "server", OperatingSystem.IsWindows() ? "velbrook-server.exe" : "velbrook-server"), [folder, ahead.TotalSeconds.ToString(CultureInfo.InvariantCulture)])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            CreateNoWindow = true,
        };
        // It runs on the same .NET as the game, wherever that is installed.
        program.Environment["DOTNET_ROOT"] = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "..", "..", ".."));
        return program;
    }

    private static TaskCompletionSource<ServerAccess> Awaited() => new(TaskCreationOptions.RunContinuationsAsynchronously);
}
