/*
 * Drafts levels for the places that have no file yet, and leaves existing files alone. Draft reads
 * the shapes once, then Fill works on each place while a semaphore holds back those beyond Desks.
 * A round of Fill picks an outline, gathers drafts from it in the shared temporary folder and lets
 * Trial choose; the chosen sketch becomes the place's file. The result is 0 when no place was left
 * without a level, otherwise 1.
 */
namespace Levels;

/// <summary>Fills the places of the ladder that are empty.</summary>
internal static class Drawing
{
    /// <summary>
    /// Draft numbers are level * 1000 + round * 100 + draft, so with more than 100 Drafts or 10
    /// MostRounds the numbers of different rounds or places would meet in the shared folder.
    /// </summary>
    private const int Drafts = 8, MostTries = 400, MostRounds = 6;

    /// <summary>Places that are worked on at a time, so that the first are soon done.</summary>
    private const int Desks = 12;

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
                // With 20 usual outlines, level 47 begins at index 7, upright since 47 / 20 is
                // even; level 67 gets index 7 too, but turned. Round 3 adds 3 * 20 / 6 = 10, so
                // new rounds leap through the list.
                var turn = place.Level / (isFight ? 10 : 1) + round * fitting.Length / MostRounds;
                var outline = fitting[turn % fitting.Length];
                // Every other time it stands on its head, or fights on the other side.
                if (turn / fitting.Length % 2 == 1 && outline.Ways is null) outline = isFight ? outline.Mirror() : outline.Turn();
                var drafts = new List<Draft>();
                var drafter = new Drafter(dice, place, chapter, motifs);
                // A refused draft doesn't raise drafts.Count, so the next try takes over its
                // number.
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
}
