using System.Diagnostics;

namespace Game.Tests;

/// <summary>Ends games while something happens that changes several records, and looks what the player finds who comes back.</summary>
public sealed class FatefulMomentTests : IDisposable
{
    private const int GamesAtOnce = 8;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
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

        // A single round leaves real kills to the records' own test.
        foreach (var seeds in Enumerable.Range(2, Rounds.Count - 1).Chunk(GamesAtOnce))
        {
            var games = await Task.WhenAll(seeds.Select(seed => PlayUntilKilled(name, before, new Random(seed))));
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

    /// <returns>The player's folder, whose name tells when the game was killed.</returns>
    private async Task<string> PlayUntilKilled(string moment, string before, Random random)
    {
        var (step, wait) = (random.Next(1, steps), random.Next(2000));
        var folder = Copy(before, $"killed {wait} microseconds after step {step}");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(EndlessSaver).Assembly.Location, folder, moment]) { RedirectStandardOutput = true })!;
        while (step-- > 0 && await game.StandardOutput.ReadLineAsync() is not null) { }
        for (var time = Stopwatch.StartNew(); time.Elapsed.TotalMicroseconds < wait;) { }
        game.Kill();
        await game.WaitForExitAsync();
        return folder;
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
