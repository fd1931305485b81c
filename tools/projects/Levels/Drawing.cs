namespace Levels;

/// <summary>Fills the places of the ladder that are empty.</summary>
internal static class Drawing
{
    private const int Drafts = 8, MostTries = 400, MostRounds = 6;

    /// <summary>Places that are worked on at a time, so that the first are soon done.</summary>
    private const int Desks = 12;

    /// <summary>Between this many levels an outline doesn't come again, but for its mirror image.</summary>
    private const int Turns = 2;

    public static async Task<int> Draft(Place[] places, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("levels").FullName;
        using var desks = new SemaphoreSlim(Desks);
        var outlines = Shape.Read(Path.Combine(Place.Folder, "shapes", "outlines.txt"));
        var motifs = Shape.Read(Path.Combine(Place.Folder, "shapes", "motifs.txt"));
        var isDone = await Task.WhenAll(places.Where(static place => !File.Exists(place.File)).Select(FillInTurn));
        Directory.Delete(folder, recursive: true);
        return Array.TrueForAll(isDone, static done => done) ? 0 : 1;

        async Task<bool> FillInTurn(Place place)
        {
            await desks.WaitAsync();
            try
            {
                return await Fill(place);
            }
            finally
            {
                desks.Release();
            }
        }

        async Task<bool> Fill(Place place)
        {
            var (chapter, dice) = (Chapter.Of(place), new Random(place.Level * 1000 + seed));
            var isFight = chapter.Fights.Contains(place.Level);
            var fitting = outlines.Where(outline => outline.Kind == (isFight ? "outline-fight" : "outline")).ToArray();
            // The same order for all places, so that each outline waits until all others were there.
            new Random(seed).Shuffle(fitting);
            for (var round = 0; round < MostRounds; round++)
            {
                var turn = place.Level / (isFight ? 10 : 1) + round * fitting.Length / MostRounds;
                var outline = fitting[turn % fitting.Length];
                if (turn / fitting.Length % Turns == 1 && outline.Ways is null) outline = isFight ? outline.Mirror() : outline.Turn();
                var drafts = new List<Draft>();
                var drafter = new Drafter(dice, place, chapter, motifs);
                for (var tries = 0; tries < MostTries && drafts.Count < Drafts; tries++)
                    if (drafter.Draw(outline) is { } sketch && Levels.Draft.Build(sketch, place.Level * 1000 + round * 100 + drafts.Count, folder) is { } draft && IsNew(draft)) drafts.Add(draft);
                if (await new Trial(place).Choose(drafts) is not { } best) continue;
                File.WriteAllText(place.File, best.Sketch.ToString());
                Console.WriteLine($"{place.Level}: {best.Sketch.Comment}{(round > 0 ? $" ({round + 1} rounds)" : "")}");
                return true;
            }
            Console.WriteLine($"{place.Level}: no draft is good enough");
            return false;

            bool IsNew(Draft draft) => Likeness.Nearest(place, Likeness.Look(new LevelSource(Path.Combine(folder, $"{draft.Number}.txt")))).Difference >= Likeness.Least;
        }
    }

    /// <summary>For levels that were drawn or changed by hand.</summary>
    public static async Task<int> Tune(Place[] places)
    {
        var folder = Directory.CreateTempSubdirectory("levels").FullName;
        // Where coins are collected all moves are played, however many there are.
        var tunable = places.Where(static place => File.Exists(place.File) && !new LevelSource(place.File).Goals.Exists(static goal => goal.Key == "Coin"));
        var isGood = await Task.WhenAll(tunable.Select(async place =>
        {
            var text = File.ReadAllText(place.File);
            Directory.CreateDirectory(Path.Combine(folder, "Level"));
            var number = place.Level * 1000;
            File.WriteAllText(Path.Combine(folder, "Level", $"lv{number}.txt"), new LevelCompiler(new LevelSource(place.File)).Compile());
            var games = await Task.WhenAll(Enumerable.Range(Tuning.FirstOfSample, Tuning.Sample * 2).Select(seed => Workers.Play(new Job(number, seed, Way.Simple, folder))));
            if (games.Count(static game => game.Trouble != "") is > 0 and var failed)
            {
                Console.WriteLine($"{place.Level}: {failed} games failed, the first since it {games.First(static game => game.Trouble != "").Trouble}");
                return false;
            }
            var (sample, all) = (Tuning.Needed(games.Take(Tuning.Sample)), Tuning.Needed(games));
            var (before, moves) = (new LevelSource(place.File).Moves, Tuning.Moves(sample, all, place.Rate));
            if (Tuning.Fits(sample, before, place.Rate)) moves = before;
            File.WriteAllText(place.File, text.Replace($"\nmoves {before}\n", $"\nmoves {moves}\n"));
            Console.WriteLine($"{place.Level}: {before} -> {moves} moves, won by {Tuning.Share(sample, moves):P0} instead of {place.Rate:P0}");
            return Tuning.Fits(sample, moves, place.Rate);
        }));
        Directory.Delete(folder, recursive: true);
        return Array.TrueForAll(isGood, static good => good) ? 0 : 1;
    }
}
