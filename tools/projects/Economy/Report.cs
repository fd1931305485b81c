/*
 * Turns diaries into tables on the console and offers two measures over days to other code. Print
 * describes one player in stretches of levels, while PrintHundreds and PrintSources set the
 * players side by side, in the order of Habit.All, whose names head the columns. A day carries the
 * level that its win opened, so the first day of a diary has level 2, and the ranges here are
 * shifted to suit. Minutes are those of the world's clock, counted from the end of one day to the
 * end of another.
 */
namespace Economy;

/// <summary>Prints what came of it.</summary>
internal static class Report
{
    public const int DaysOfMonth = 30;

    /// <summary>
    /// The last level of each row in Print. The final one is a level past LastLevel, because
    /// winning LastLevel makes a day of the level after it.
    /// </summary>
    private static readonly int[] Ends = [10, 20, 30, 40, 50, 60, 80, 100, 130, 160, 200, 250, 300, 400, 500, 600, 700, Player.LastLevel + 1];

    /// <summary>A row for each source and use, and three columns for each thing: one a player.</summary>
    /// <param name="days">Of each player.</param>
    public static void PrintSources(string title, params IReadOnlyList<Day>[] days)
    {
        (string Name, Func<Purse, int> Of)[] things =
        [
            ("coins", static purse => purse.Coins), ("stars", static purse => purse.Stars), ("free lives, min", static purse => purse.Lives), ("speed tickets", static purse => purse.Speed),
            ("hatch tickets", static purse => purse.Hatch), ("tools", static purse => purse.Tools), ("pieces", static purse => purse.Pieces), ("free pieces, min", static purse => purse.Free)
        ];
        Console.WriteLine($"\n{title}: {string.Join(" / ", Habit.All.Select(static habit => habit.Name))}");
        Console.WriteLine($"{"",-12}{string.Concat(things.Select(static thing => $"{thing.Name,22}"))}");
        foreach (var source in Enum.GetValues<Source>())
        {
            // One sum for each player, in the order of the columns. A source whose sums are zero
            // in everything for all players gets no row.
            var sums = days.Select(all => Books.Sum(all, source)).ToArray();
            if (sums.Any(static sum => sum != default))
                Console.WriteLine($"{source,-12}{string.Concat(things.Select(thing => $"{(sums.All(sum => thing.Of(sum) == 0) ? "" : string.Join(" ", sums.Select(sum => $"{thing.Of(sum),6}"))),22}"))}");
        }
        // What each player owns at the end of the last day, so no list of days may be empty.
        Console.WriteLine($"{"left",-12}{string.Concat(things.Select(thing => $"{string.Join(" ", days.Select(all => $"{thing.Of(all[^1].Has),6}")),22}"))}");
    }

    /// <summary>A row for each hundred levels, and three numbers for what comes from where: one a player.</summary>
    public static void PrintHundreds(IReadOnlyList<Diary> diaries)
    {
        Source[] farm = [Source.Orders, Source.Visitors, Source.Surplus], contests = [Source.GoldCup, Source.BoatRace, Source.AirshipRace, Source.TeamBattle, Source.Weekly];
        // Whatever no other column of coins claims falls in here, so a new source shows up under
        // "all else" by itself. The store is left out, yet the column of stars does count it.
        var others = Enum.GetValues<Source>().Except([.. farm, .. contests, Source.Levels, Source.Store]).ToArray();
        (string Name, Source[] Sources, Func<Purse, int> Of)[] columns =
        [
            ("coins of levels", [Source.Levels], static purse => purse.Coins), ("farm", farm, static purse => purse.Coins), ("contests", contests, static purse => purse.Coins),
            ("all else", others, static purse => purse.Coins), ("stars", Enum.GetValues<Source>(), static purse => purse.Stars),
            ("tools, pieces", [.. contests, .. others], static purse => purse.Tools + purse.Pieces)
        ];
        Console.WriteLine($"\nEach hundred levels: {string.Join(" / ", Habit.All.Select(static habit => habit.Name))}");
        Console.WriteLine($"levels   {"days",14}{string.Concat(columns.Select(static column => $"{column.Name,20}"))}");
        // Levels 2 to 101 give 0 and are printed as 1-100, the levels that were won; 851 gives 8
        // and is printed as 801-850. The hundreds come from the first diary, so the others must
        // have days in each of them too.
        foreach (var hundred in diaries[0].Days.Select(static day => (day.Level - 2) / 100).Distinct())
        {
            var lives = diaries.Select(diary => diary.Days.FindAll(day => (day.Level - 2) / 100 == hundred)).ToArray();
            // Sums only what a day gained from a source: a negative entry counts as nothing
            // instead of lowering the total.
            Console.WriteLine($"{hundred * 100 + 1,3}-{Math.Min(Player.LastLevel, hundred * 100 + 100),-3}  {string.Join(" ", lives.Select(static days => $"{(days[^1].Minute - days[0].Minute) / (24 * 60),4:0}")),14}"
                + string.Concat(columns.Select(column => $"{string.Join(" ", lives.Select(days => $"{column.Sources.Sum(source => days.Sum(day => Math.Max(0, column.Of(day.Books[source])))),5}")),20}")));
        }
    }

    public static void Print(string name, Diary diary)
    {
        Console.WriteLine($"\n{name}\nlevels     days  lost  coins a day   saved  stars a day  seeds   left  orders  waited h  given up  room  full  pets  grow after days  no life  moves  bought");
        var from = 2;
        foreach (var to in Ends)
        {
            var days = diary.Days.FindAll(day => day.Level >= from && day.Level <= to);
            // A diary that ends early has no more rows, and the lines below need at least one day.
            if (days.Count == 0) return;
            // A stretch shorter than a day counts as a whole one, which keeps the coins and stars
            // a day from being blown up or divided by zero.
            var lasted = Math.Max(1, (days[^1].Minute - days[0].Minute) / (24 * 60));
            // Sorted, so that the middle element is the median and the last the longest wait; of
            // four waits the third is taken. Both are printed in hours.
            var waits = days.SelectMany(static day => day.Waits).Order().ToArray();
            Console.WriteLine(
                $"{from,4}-{to,-4}  {lasted,5:0.0}  {days.Sum(static day => day.Lost),4}  {Earned(days, static purse => purse.Coins) / lasted,11:0}  {days[^1].Has.Coins,6}  "
                + $"{Earned(days, static purse => purse.Stars) / lasted,11:0}  {-Books.Sum(days, Source.Seeds).Stars,5}  {days[^1].Has.Stars,5}  {waits.Length,6}  {(waits.Length == 0 ? 0 : waits[waits.Length / 2] / 60),3:0}-{waits.LastOrDefault() / 60,-4:0}  "
                + $"{days.Sum(static day => day.GivenUp.Count),8}  {days[^1].Room,4}  {days.Max(static day => day.Fullness),4:0%}  {days[^1].PetPower,5}  {LongestWithoutPet(diary, days) / (24 * 60),15:0.0}  {days.Sum(static day => day.OutOfLives),3}-{days.Sum(static day => day.WaitsForLife),-3}  {days.Sum(static day => day.OffersTaken),3}/{days.Sum(static day => day.OffersTaken + day.OffersDeclined),-3} {string.Join(", ", days.SelectMany(static day => day.Bought).CountBy(static offer => Texts.Get(offer.Id)).Select(static offer => offer.Value > 1 ? $"{offer.Value} {offer.Key}" : offer.Key))}");
            from = to + 1;
        }
    }

    /// <summary>Minutes in which no pet has grown that goes out, or that is as old as the oldest from the hatchery.</summary>
    public static double LongestWithoutPet(Diary diary, List<Day> days)
    {
        // Starts from the last day before the stretch that has a pet power, or from the stretch's
        // first day if there is none. The list must not be empty.
        var (longest, last) = (0.0, diary.Days.LastOrDefault(day => day.Minute < days[0].Minute && day.PetPower > 0) ?? days[0]);
        // Goes back to the first day with the same pets, so a wait that began before the stretch
        // counts in full. If they grew at minute 1000, the stretch starts at 5000 and the next
        // growth is at 9000, the answer is 8000, not 4000.
        var since = diary.Days.Find(day => day.Pets == last.Pets && day.PetPower > 0)?.Minute ?? last.Minute;
        foreach (var day in days.Where(static day => day.PetPower > 0))
        {
            // Measured before since moves on, or the wait that ends with this very day would be
            // lost.
            longest = Math.Max(longest, day.Minute - since);
            if (day.Pets != last.Pets) since = day.Minute;
            last = day;
        }
        return longest;
    }

    /// <summary>The days from a level on that make a month.</summary>
    public static List<Day> MonthFrom(Diary diary, int level)
    {
        // Throws on the next line if the diary never reaches the level.
        var first = diary.Days.Find(day => day.Level >= level)!;
        // The window holds 30 * 24 * 60 = 43200 minutes; a day that ends exactly on its far edge
        // is left out.
        return diary.Days.FindAll(day => day.Minute >= first.Minute && day.Minute < first.Minute + DaysOfMonth * 24 * 60);
    }

    /// <summary>
    /// Adds up gains by day and source and skips entries below zero, so spending doesn't lower it:
    /// entries of 50, -30 and 20 make 70.
    /// </summary>
    private static int Earned(IEnumerable<Day> days, Func<Purse, int> thing) => days.Sum(day => Enum.GetValues<Source>().Sum(source => Math.Max(0, thing(day.Books[source]))));
}
