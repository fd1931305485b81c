/*
 * Plays a sample of games on each level that has a file, and prints how its share of wins compares
 * with the rate of its place. The games are all played before the first row is printed. Missing
 * levels aren't played but still make the result 1.
 */
namespace Levels;

/// <summary>Shows how the levels stand: how often each is won, and how often it should be.</summary>
internal static class CurveTable
{
    /// <summary>Earlier levels may be won by everybody.</summary>
    private const int FirstLosable = 10;

    public static int Print(Place[] places, int games)
    {
        var there = places.Where(static place => File.Exists(place.File)).ToArray();
        var missing = places.Length - there.Length;
        var results = Workers.Play(there.SelectMany(place => Enumerable.Range(Tuning.FirstOfSample, games).Select(seed => new Job(place.Level, seed, Way.Simple)))).ToLookup(static result => result.Level);
        Console.WriteLine("level  moves    won  should   most alike  goals");
        var off = 0;
        foreach (var place in there)
        {
            var source = new LevelSource(place.File);
            // A level is off when its share lies outside the tolerance around the rate, or when it
            // is too much like another. Too many wins count only from level 10 on, and levels with
            // coins as a goal are judged by likeness alone.
            var share = MovesNeeded.Share(MovesNeeded.By(results[place.Level]), source.Moves);
            var (near, difference) = Likeness.Nearest(place, Likeness.Look(source));
            // Whoever collects coins can't lose.
            var isOff = !source.Goals.Exists(static goal => goal.Key == "Coin") && (share < place.Rate - Place.Tolerance || share > place.Rate + Place.Tolerance && place.Level >= FirstLosable) || difference < Likeness.Least;
            if (isOff) off++;
            Console.WriteLine($"{place.Level,5} {source.Moves,6} {share,6:P0} {place.Rate,7:P0} {$"{near} ({difference})",12}  {string.Join(", ", source.Goals.Select(static goal => goal.Key))}{(isOff ? "   <- off" : "")}");
        }
        Console.WriteLine($"\n{there.Length} levels, {off} off the curve or too much alike, {missing} missing");
        var isSound = Report.TellTroubles([.. results.SelectMany(static result => result)]);
        return off == 0 && missing == 0 && isSound ? 0 : 1;
    }
}
