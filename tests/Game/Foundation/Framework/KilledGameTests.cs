using System.Diagnostics;

namespace Game.Tests;

public sealed class KilledGameTests : IDisposable
{
    private const int GamesAtOnce = 4;

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    private readonly Random random = new(1);

    public void Dispose()
    {
        Statics.Reset();
        data.Delete(true);
    }

    [Fact]
    public async Task EveryStepIsThereAsAWholeThatWasOver()
    {
        var games = Enumerable.Range(0, GamesAtOnce).Select(number => new KilledGame(Path.Combine(data.FullName, $"{number}"))).ToArray();
        for (var round = 0; round <= Rounds.Count; round++)
        {
            await Task.WhenAll(games.Select(game => game.SaveUntilKilled(random.Next(40))));
            foreach (var game in games) game.Check();
        }
    }

    private sealed class KilledGame(string folder)
    {
        private int saved;

        public async Task SaveUntilKilled(int milliseconds)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(EndlessSaver).Assembly.Location, folder]) { RedirectStandardOutput = true })!;
            // The time runs from the first word, however long the start took.
            Note((await game.StandardOutput.ReadLineAsync())!);
            var killing = Task.Delay(milliseconds).ContinueWith(_ => game.Kill());
            while (await game.StandardOutput.ReadLineAsync() is { } line) Note(line);
            await killing;
            await game.WaitForExitAsync();
        }

        public void Check()
        {
            Statics.Reset();
            List<string> trouble = [];
            EngineLog.Written += (_, text, _) => trouble.Add(text);
            DataFolder.Open(folder);

            var number = RecordManager.GetIntRecord(EndlessSaver.Record, EndlessSaver.Key, 0);
            var text = RecordManager.GetStringRecord(EndlessSaver.LargeRecord, EndlessSaver.Key, EndlessSaver.LargeText(0))!;

            Assert.Empty(trouble);
            Assert.InRange(number, saved, int.MaxValue);
            Assert.Equal(EndlessSaver.LargeText(number), text);
            // Or this process would go on to tidy up the files, while the next game already writes them.
            Statics.Reset();
        }

        // The last line may be cut short: then it is a smaller number or none.
        private void Note(string line)
        {
            if (int.TryParse(line, out var number)) saved = Math.Max(number, saved);
        }
    }
}
