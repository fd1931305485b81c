using System.Globalization;
using Economy;

var seed = args is [var chosen] ? int.Parse(chosen, CultureInfo.InvariantCulture) : 1;
string[] troubles =
[
    .. Live(static clock =>
    {
        var diary = Player.PlayAll(clock, HammerCheck.LastLevel, followsHammer: true);
        HammerCheck.Print(diary);
        return HammerCheck.Find(diary);
    }),
    .. Live(static clock =>
    {
        var diary = Player.PlayAll(clock);
        Report.Print(diary);
        return [.. TableCheck.Find(), .. Troubles.Find(diary)];
    })
];
foreach (var trouble in troubles) Console.WriteLine(trouble);
return troubles.Length == 0 ? 0 : 1;

// Each life begins with a new game.
string[] Live(Func<WorldClock, IEnumerable<string>> life)
{
    var folder = Directory.CreateTempSubdirectory("economy");
    try
    {
        var clock = new WorldClock(seed);
        GameStart.OpenEmpty(folder.FullName, clock);
        return [.. life(clock)];
    }
    finally
    {
        Statics.Reset();
        folder.Delete(recursive: true);
    }
}
