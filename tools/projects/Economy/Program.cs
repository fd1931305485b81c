/*
 * Plays a whole game for each habit, prints what the diaries tell, then plays one more life for
 * the hammer and pace checks. Live gives each life its own folder and clock, and clears the game's
 * state after it. Troubles from all the lives gather in one list, and any of them makes the exit
 * code 1.
 */
using System.Globalization;
using Economy;

var seed = args is [var chosen] ? int.Parse(chosen, CultureInfo.InvariantCulture) : 1;
List<string> troubles = [];
// ToArray plays the lives here, one by one; left lazy, each report below would play them all
// again.
var lives = Habit.All.Select(habit => Live(clock =>
{
    var diary = Player.PlayAll(clock, habit);
    Report.Print(habit.Name, diary);
    troubles.AddRange(Troubles.Find(diary).Select(trouble => $"{habit.Name}: {trouble}"));
    return diary;
})).ToArray();
Report.PrintHundreds(lives);
Report.PrintSources($"To level {Player.LastLevel}", [.. lives.Select(static diary => diary.Days)]);
Report.PrintSources("A month from level 120 on", [.. lives.Select(static diary => Report.MonthFrom(diary, 120))]);
Report.PrintSources("A month of stages after the last level", [.. lives.Select(static diary => diary.Stages)]);
Live(clock =>
{
    PaceCheck.Print();
    var diary = Player.PlayAll(clock, lastLevel: HammerCheck.LastLevel, followsHammer: true);
    HammerCheck.Print(diary);
    troubles.AddRange([.. PaceCheck.Find(), .. TableCheck.Find(), .. HammerCheck.Find(diary)]);
    return diary;
});
Console.WriteLine();
foreach (var trouble in troubles) Console.WriteLine(trouble);
return troubles.Count == 0 ? 0 : 1;

// Each life begins with a new game.
T Live<T>(Func<WorldClock, T> life)
{
    var folder = Directory.CreateTempSubdirectory("economy");
    try
    {
        var clock = new WorldClock(seed);
        GameStart.OpenEmpty(folder.FullName, clock);
        return life(clock);
    }
    finally
    {
        // The game keeps its state in statics, so they are cleared even after a life that threw,
        // before the next one opens.
        Statics.Reset();
        folder.Delete(recursive: true);
    }
}
