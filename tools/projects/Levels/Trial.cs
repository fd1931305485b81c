namespace Levels;

/// <summary>Plays the drafts for a place and finds the best of them, with the moves that it needs.</summary>
internal sealed class Trial(Place place)
{
    private const int FirstLook = 6, Finalists = 2, Simple = 24, Others = 10;
    private const int FewestMoves = 13, MostMoves = 36;

    /// <summary>Seeds of the first games, far from those of the sample.</summary>
    private const int FirstSeed = 1001;

    /// <summary>Moves that separate the luckiest tenth from the unluckiest, as a part of what half of all games take.</summary>
    private const double MostLuck = 1.3;

    /// <summary>Seconds for which players gladly watch.</summary>
    private const double LongSettling = 9;

    /// <summary>Null when none is good enough.</summary>
    public async Task<Draft?> Choose(IReadOnlyCollection<Draft> drafts)
    {
        var looks = await Task.WhenAll(drafts.Select(async draft => (Draft: draft, Games: await draft.Play(Way.Simple, FirstSeed, FirstLook))));
        var finalists = looks.Where(static look => IsSound(look.Games)).OrderByDescending(look => FirstImpression(MovesNeeded.By(look.Games))).Take(Finalists);
        var tried = await Task.WhenAll(finalists.Select(look => Value(look.Draft, look.Games)));
        foreach (var (draft, value, games) in tried.OrderByDescending(static one => one.Value))
            if (value > double.MinValue && await Confirm(draft, games)) return draft;
        return null;
    }

    private static bool IsSound(Result[] games) => Array.TrueForAll(games, static game => game.Trouble == "") && games.Count(static game => !game.IsWon) <= games.Length / 6;

    private double FirstImpression(int[] needed)
    {
        var (half, most) = (MovesNeeded.At(needed, 0.5), MovesNeeded.At(needed, 0.85));
        var likely = half * (place.Hardness switch { 2 => 0.93, 1 => 1.07, _ => 1.35 });
        return -2.0 * (Math.Min(most, 99) - needed[0]) / half - Math.Max(0, Math.Max(16 - likely, likely - 30)) / 4;
    }

    /// <summary>How much skill counts there, and how little luck.</summary>
    private async Task<(Draft Draft, double Value, Result[] Games)> Value(Draft draft, Result[] first)
    {
        var (more, keen, careless) = (draft.Play(Way.Simple, FirstSeed + FirstLook, Simple), draft.Play(Way.Keen, FirstSeed, Others), draft.Play(Way.Careless, FirstSeed, Others));
        Result[] games = [.. first, .. await more];
        var needed = MovesNeeded.By(games);
        var moves = Tuning.Moves(needed, needed, place.Rate);
        draft.Sketch.Moves = moves;
        var luck = (double)(Math.Min(MovesNeeded.At(needed, 0.9), 99) - MovesNeeded.At(needed, 0.1)) / MovesNeeded.At(needed, 0.5);
        if (!IsSound(games) || moves is < FewestMoves or > MostMoves || luck > MostLuck) return (draft, double.MinValue, games);
        var skill = MovesNeeded.Share(MovesNeeded.By(await keen), moves) - MovesNeeded.Share(MovesNeeded.By(await careless), moves);
        var waiting = Math.Max(0, games.Average(static game => game.LongestSettling) - LongSettling) / 10;
        return (draft, skill - luck - waiting, games);
    }

    /// <summary>With games that had no say in the choice.</summary>
    private async Task<bool> Confirm(Draft draft, Result[] earlier)
    {
        var sample = await draft.Play(Way.Simple, Tuning.FirstOfSample, Tuning.Sample);
        var needed = MovesNeeded.By(sample);
        var moves = draft.Sketch.Moves = Tuning.Moves(needed, MovesNeeded.By([.. sample, .. earlier]), place.Rate);
        return IsSound(sample) && Tuning.Fits(needed, moves, place.Rate) && moves is >= FewestMoves and <= MostMoves;
    }
}
