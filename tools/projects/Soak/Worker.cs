using System.Diagnostics;
using System.Reflection;

namespace Soak;

/// <summary>Another process of this program, which does one task after the other. Its start costs as much as fifty games.</summary>
internal sealed class Worker : IDisposable
{
    /// <summary>The argument with which it is started.</summary>
    public const string Argument = "--work";

    /// <summary>After so many tasks it makes way for a fresh one.</summary>
    private const int MostTasks = 1000;

    private Process? process;
    private Task<string>? errors;
    private int tasks;

    /// <summary>For which a task is waited for.</summary>
    public static TimeSpan MostTime { get; set; } = TimeSpan.FromMinutes(3);

    /// <summary>Hands over a line and waits for the answer, a JSON object. Without one, it says what became of the process.</summary>
    public (string? Answer, string Trouble) Ask(string task)
    {
        if (tasks++ % MostTasks == 0) Restart();
        process!.StandardInput.WriteLine(task);
        process.StandardInput.Flush();
        var patience = Task.Delay(MostTime);
        while (true)
        {
            var line = process.StandardOutput.ReadLineAsync();
            var isStuck = Task.WhenAny(line, patience).Result == patience;
            if (!isStuck && line.Result is { } text)
            {
                if (text.StartsWith('{')) return (text, "");
                continue;
            }
            Dispose();
            tasks = 0;
            return (null, isStuck ? "never ended" : "crashed: " + errors!.Result.Trim());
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
        var program = Path.ChangeExtension(Assembly.GetEntryAssembly()!.Location, OperatingSystem.IsWindows() ? ".exe" : null);
        var start = new ProcessStartInfo(program, [Argument]) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        // Many small heaps clean up without waiting for each other.
        start.Environment["DOTNET_gcConcurrent"] = "0";
        // Code that is only measured to be made faster, and memory that is guarded twice, cost more than they bring here.
        start.Environment["DOTNET_TieredPGO"] = "0";
        start.Environment["DOTNET_EnableWriteXorExecute"] = "0";
        process = Process.Start(start)!;
        errors = process.StandardError.ReadToEndAsync();
    }
}
