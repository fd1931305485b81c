/*
 * Starts the built program five times, each in a new process, and reads its start-up time from
 * what it prints, so that the result is a median of whole starts. One failed run ends the bench
 * with no value.
 */
using System.Diagnostics;
using System.Globalization;

namespace Bench;

internal static class StartBench
{
    /// <summary>Starts the real program and takes its word for the first picture, which it counts from the start of its process.</summary>
    public static Result FirstPicture(string data)
    {
        const string Name = "from process start to the first picture";
        var program = Path.Combine(AppContext.BaseDirectory, "..", "..", "Desktop", Path.GetFileName(AppContext.BaseDirectory.TrimEnd('/', '\\')), "velbrook.dll");
        var times = new List<double>();
        for (var run = 0; run < 5; run++)
        {
            using var process = Process.Start(new ProcessStartInfo("dotnet", [program, "--timing", "--run-for", "1", "--data", data]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
            // Read to the end before waiting: a program blocked on a full pipe would never exit.
            var said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            // All is true of an empty word, hence the second test.
            var number = said.Split(' ').FirstOrDefault(word => word.All(char.IsAsciiDigit) && word != "");
            if (process.ExitCode != 0 || number is null) return new Result(Name, null, 700, "ms", "needs a display");
            times.Add(double.Parse(number, CultureInfo.InvariantCulture));
        }
        return new Result(Name, Timing.Median([.. times]), 700, "ms");
    }
}
