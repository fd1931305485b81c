using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>The program as others start it.</summary>
public class ProgramTests
{
    /// <summary>On a desktop as well: a box to be clicked away would hold up every script that starts the game.</summary>
    [Fact]
    public async Task WhoeverReadsWhyItCantStartNeedNotClickAnythingAway()
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "velbrook"), ["--data"]) { RedirectStandardError = true };
        start.Environment["XDG_CURRENT_DESKTOP"] = "any";
        using var program = Process.Start(start)!;
        try
        {
            Assert.Equal("velbrook: --data needs a value", await program.StandardError.ReadLineAsync(limit.Token));
            await program.WaitForExitAsync(limit.Token);
            Assert.Equal(2, program.ExitCode);
        }
        finally
        {
            program.Kill();
        }
    }
}
