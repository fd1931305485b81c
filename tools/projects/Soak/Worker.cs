using System.Diagnostics;

namespace Soak;

/// <summary>A process that plays one game after the other. Its start costs as much as fifty of them.</summary>
internal sealed class Worker : IDisposable
{
    /// <summary>After so many games it makes way for a fresh one.</summary>
    private const int MostGames = 1000;

    private static readonly TimeSpan MostTime = TimeSpan.FromMinutes(3);

    private Process? process;
    private Task<string>? errors;
    private int games;

    public Result Play(Job game)
    {
        if (games++ % MostGames == 0) Restart();
        process!.StandardInput.WriteLine(game);
        process.StandardInput.Flush();
        var patience = Task.Delay(MostTime);
        while (true)
        {
            var line = process.StandardOutput.ReadLineAsync();
            var isStuck = Task.WhenAny(line, patience).Result == patience;
            if (!isStuck && line.Result is { } text)
            {
                if (text.StartsWith('{')) return Result.Parse(text);
                continue;
            }
            Dispose();
            var trouble = isStuck ? "never ended" : "crashed: " + errors!.Result.Trim();
            games = 0;
            return new Result(game.Level, game.Seed, game.Way, false, 0, 0, 0, 0, trouble);
        }
    }

    public void Dispose()
    {
        if (process is { HasExited: false }) process.Kill();
        process?.Dispose();
        process = null;
    }

    private void Restart()
    {
        Dispose();
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["--play"]) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        // Many small heaps clean up without waiting for each other.
        start.Environment["DOTNET_gcConcurrent"] = "0";
        // Code that is only measured to be made faster, and memory that is guarded twice, cost more than they bring here.
        start.Environment["DOTNET_TieredPGO"] = "0";
        start.Environment["DOTNET_EnableWriteXorExecute"] = "0";
        process = Process.Start(start)!;
        errors = process.StandardError.ReadToEndAsync();
    }
}
