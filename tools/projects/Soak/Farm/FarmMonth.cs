using Economy;

namespace Soak;

/// <summary>A month on the farm, from the first level on: four visits a day with some levels before each, and the game closed in between.</summary>
internal sealed class FarmMonth : IDisposable
{
    public const int Days = 30;

    /// <summary>Whoever sees nothing new for longer has seen it all. After the first month that may be so.</summary>
    private const int MostDaysWithoutNews = 3;

    private const int VisitsADay = 4, LevelsAVisit = 3, Hour = 60;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("farm");
    private readonly List<string> troubles = [];

    /// <summary>Stands while the player is at work, or things would be ripe just when they are tapped for something else.</summary>
    private readonly WorldClock clock;
    private readonly Sights met = new();
    private readonly HashSet<string> known = [];

    /// <summary>Gets the stage each time the game is started.</summary>
    private readonly Action<Stage>? watch;

    private Robot robot = null!;

    public FarmMonth(int seed, Action<Stage>? watch = null)
    {
        this.watch = watch;
        clock = new WorldClock(seed);
        Open();
        // Whoever farms here has been taught already, and got the stars that it brings.
        HomeTutorialManage.HomeTutorialKey.Value = GuidesRow.Rows[^1].ID;
        Wallet.AddStar(GuidesRow.Rows.Sum(static step => step.Star), notify: false);
        Open();
    }

    public IReadOnlyList<string> Troubles => troubles;
    public IEnumerable<string> Missing => met.Missing;

    public static bool Go(int days, int seed)
    {
        using var month = new FarmMonth(seed);
        for (var (day, lastNews) = (1, 0); day <= days && month.troubles.Count == 0; day++)
        {
            month.PassDay();
            string[] news = [.. month.ReadNews()];
            if (news.Length > 0) lastNews = day;
            else if (day <= Days && day - lastNews == MostDaysWithoutNews) month.troubles.Add($"nothing is new on the farm since day {lastNews}");
            Console.WriteLine($"day {day,2}: level {Progress.SelectLevel.Value,3}, {Wallet.Star.Value,4} stars, {Wallet.Coin.Value,5} coins, {OrderManager.OrdersCompleted.Value,3} orders, {RoleNeeds.GuestCompleted.Value,3} visitors, {month.met.Missing.Count(),3} not met yet; new: {string.Join(", ", news.Take(6).Select(NameOf))}{(news.Length > 6 ? " ..." : "")}");
        }
        // Until the membership has run out.
        if (month.troubles.Count == 0) month.Visit(hoursAway: 24 * 7);
        foreach (var trouble in month.troubles.Take(3)) Console.WriteLine(trouble);
        string[] missing = [.. month.met.Missing];
        if (missing.Length > 0) Console.WriteLine($"never met: {string.Join(", ", missing.Select(NameOf))}");
        return month.troubles.Count == 0 && missing.Length == 0;
    }

    public void Dispose()
    {
        Statics.Reset();
        folder.Delete(recursive: true);
    }

    public void PassDay()
    {
        for (var visit = 1; visit <= VisitsADay && troubles.Count == 0; visit++) Visit(hoursAway: visit == 1 ? 10 : 4);
    }

    /// <summary>Plays some levels, and sees to the farm before and after a break on the same screen.</summary>
    private void Visit(int hoursAway)
    {
        for (var i = 0; i < LevelsAVisit; i++) WinLevel();
        clock.Pass(hoursAway * Hour);
        Open();
        try
        {
            var player = new FarmPlayer(new Finger(robot, met), met);
            player.LookAfterFarm();
            clock.Pass(Hour / 2);
            player.LookAfterFarm();
        }
        catch (Exception error)
        {
            troubles.Add($"{error}");
            robot.SavePicture(Path.Combine(Path.GetTempPath(), "farm.png"));
        }
    }

    /// <summary>What was never seen before, what has opened, and what of the town is restored.</summary>
    private IEnumerable<string> ReadNews() =>
    [
        .. met.Met.Concat(AreaBuildingRow.Rows.Where(static step => AreaBuildings.IsFinished(step.Index)).Select(static step => step.ID))
            .Concat(Opening.OnFarm().Where(static opening => opening.Level <= Progress.SelectLevel.Value).Select(static opening => $"{opening.Name} (level {opening.Level})")).Where(known.Add)
    ];

    private static string NameOf(string sight) => Texts.Get(sight) is var name && name != sight ? $"{sight} ({name})" : sight;

    private static void WinLevel()
    {
        var level = Progress.SelectLevel.Value;
        Progress.SetSelectLevel(level + 1);
        Wallet.AddStar(LevelStarRow.Get(level < 35 ? "Usual" : (level % 10) switch { 9 => "VeryHard", 5 => "Hard", _ => "Usual" }).Stars, notify: false);
    }

    private void Open()
    {
        var stage = GameStart.Open(folder.FullName, clock, ApplicationManager.HomeScene);
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) troubles.Add($"{text}\n{stack}".Trim());
        };
        watch?.Invoke(stage);
        robot = new Robot(stage);
        Watcher.Join(robot, troubles.Add);
        robot.Run(1);
    }
}
