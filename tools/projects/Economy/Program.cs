using System.Globalization;
using Economy;

var folder = Directory.CreateTempSubdirectory("economy");
try
{
    var clock = new WorldClock(args is [var seed] ? int.Parse(seed, CultureInfo.InvariantCulture) : 1);
    GameStart.OpenEmpty(folder.FullName, clock);
    var diary = Player.PlayAll(clock);
    Report.Print(diary);
    string[] troubles = [.. TableCheck.Find(), .. Troubles.Find(diary)];
    foreach (var trouble in troubles) Console.WriteLine(trouble);
    return troubles.Length == 0 ? 0 : 1;
}
finally
{
    Statics.Reset();
    folder.Delete(recursive: true);
}
