using System.Diagnostics;

namespace Game.Tests;

/// <summary>Ends games while something happens that changes several records, and looks what the player finds who comes back.</summary>
public sealed class FatefulMomentTests : IDisposable
{
    private const int GamesAtOnce = 8;

    /// <summary>Killed games for each moment. KILLS=300 ./test --filter FatefulMoment looks closer.</summary>
    private static readonly int Kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out var kills) ? kills : 1;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    private readonly Random random = new();
    private int steps;

    public static TheoryData<string> Moments => [.. FatefulMoment.All.Keys];

    public void Dispose()
    {
        Statics.Reset();
        data.Delete(true);
    }

    [Theory]
    [MemberData(nameof(Moments))]
    public async Task ItHasHappenedAsAWholeOrNotAtAll(string name)
    {
        var moment = FatefulMoment.All[name];
        var before = data.CreateSubdirectory("before").FullName;
        moment.PrepareIn(before);
        var after = Copy(before, "after");
        var saves = Play(moment, after);
        string[] outcomes = [moment.ComeBackTo(Copy(before, "untouched")), moment.ComeBackTo(after)];
        Assert.All(saves, save => Assert.Contains(moment.ComeBackTo(save), outcomes));

        for (var killed = 0; killed < Kills; killed += GamesAtOnce)
        {
            var games = Enumerable.Range(killed, Math.Min(GamesAtOnce, Kills - killed)).Select(number => Copy(before, $"killed{number}")).ToArray();
            await Task.WhenAll(games.Select(folder => PlayUntilKilled(name, folder, random.Next(1, steps))));
            Assert.All(games, folder => Assert.Contains(moment.ComeBackTo(folder), outcomes));
        }
    }

    /// <summary>Plays to the end. The answer is the player's folder as it was after each step that saved something.</summary>
    private List<string> Play(FatefulMoment moment, string folder)
    {
        List<string> saves = [];
        var last = "";
        moment.PlayIn(folder, () =>
        {
            steps++;
            var files = new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories);
            var state = string.Join(' ', files.Select(static file => $"{file.Name}{file.LastWriteTimeUtc.Ticks}"));
            if (state != last) saves.Add(Copy(folder, $"save{steps}"));
            last = state;
        });
        return saves;
    }

    private async Task PlayUntilKilled(string moment, string folder, int step)
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(EndlessSaver).Assembly.Location, folder, moment]) { RedirectStandardOutput = true })!;
        while (step-- > 0 && await game.StandardOutput.ReadLineAsync() is not null) { }
        // Somewhere in the step that follows
        var wait = random.Next(2000);
        for (var time = Stopwatch.StartNew(); time.Elapsed.TotalMicroseconds < wait;) { }
        game.Kill();
        await game.WaitForExitAsync();
    }

    // The game goes on to tidy its files meanwhile: some are gone or just being written. What it tidies away is in the journals, so those come first.
    private string Copy(string folder, string name)
    {
        var to = Path.Combine(data.FullName, name);
        while (true)
        {
            Directory.CreateDirectory(to);
            try
            {
                foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).OrderBy(static file => !file.EndsWith(".journal")))
                {
                    var copy = Path.Combine(to, Path.GetRelativePath(folder, file));
                    Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                    File.Copy(file, copy);
                }
                return to;
            }
            catch (IOException)
            {
                Directory.Delete(to, recursive: true);
            }
        }
    }
}
