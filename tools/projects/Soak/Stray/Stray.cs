namespace Soak;

/// <summary>
/// A finger that strays over the whole game, in a team and in all contests of the game's own server, while all goes wrong that can. What the
/// player has must agree with the server's books all the same, and the back key must lead home. A seed repeats a run exactly.
/// </summary>
internal sealed class Stray : IDisposable
{
    /// <summary>Taps in a row that neither open nor close a window. By chance so many never come together.</summary>
    private const int MostIdle = 150;

    /// <summary>Taps between two looks at whether all has arrived that was on its way.</summary>
    private const int BetweenAudits = 120;

    /// <summary>A run begins some days before it, by the true time.</summary>
    private static readonly DateTimeOffset NewYear = new(2027, 1, 1, 0, 0, 0, default);

    private readonly Random dice;
    private readonly Computer computer;
    private readonly WayHome wayHome;
    private readonly Errands errands;
    private readonly Mishaps mishaps;
    private readonly Auditor auditor;
    private string lastSight = "";
    private int idle, nextAudit = BetweenAudits;

    public Stray(int seed)
    {
        dice = new Random(seed);
        computer = new Computer(dice.Next(), Diary);
        var mate = new TeamMate(computer.Wire, computer.Server);
        var finger = new StrayFinger(computer, Diary, dice);
        wayHome = new WayHome(computer, finger, Diary);
        errands = new Errands(computer, finger, wayHome, mate, Diary, dice);
        mishaps = new Mishaps(computer, mate, Diary, dice);

        // A team takes days to grow large enough for a battle.
        computer.Wire.TravelTo(NewYear.AddDays(-20));
        mate.FoundTeam();
        computer.Wire.TravelTo(NewYear.AddDays(-1 - 5 * dice.NextDouble()));
        Equip();
        auditor = new Auditor(computer, Diary);
        computer.Restart(0);
    }

    public Diary Diary { get; } = new();

    /// <summary>Strays, and tells what was met. False when something went wrong.</summary>
    public static bool Go(int taps, int seed)
    {
        using var stray = new Stray(seed);
        stray.Go(taps);
        var diary = stray.Diary;
        Console.WriteLine($"{diary.Tap} taps, until {Outside.Current.Now - stray.computer.ClockError:d MMMM yyyy} and level {Math.Max(Progress.SelectLevel.Value, stray.computer.Server.Level)}");
        foreach (var topic in (ReadOnlySpan<Topic>)[Topic.Seen, Topic.Booked, Topic.Mishaps, Topic.Wire]) Console.WriteLine($"\n{topic}: {diary.Sum(topic)}");
        if (diary.Troubles.Count == 0) return true;
        var path = Path.Combine(Path.GetTempPath(), $"stray-{seed}");
        stray.computer.Robot.SavePicture($"{path}.png");
        File.WriteAllLines($"{path}.txt", diary.Lines);
        Console.WriteLine(string.Join('\n', ["", .. diary.Lines.TakeLast(20), "", .. diary.Troubles.Take(3), $"seed {seed}, tap {diary.Tap}; see {path}.png, and {path}.txt for all that happened"]));
        return false;
    }

    /// <summary>Ends early at the first trouble.</summary>
    public void Go(int taps)
    {
        try
        {
            while (Diary.Tap < taps && Diary.Troubles.Count == 0) TakeStep();
        }
        catch (Exception error)
        {
            Diary.Troubles.Add(error.ToString());
        }
    }

    public void Dispose() => computer.Dispose();

    private void Equip()
    {
        // From level 60 on all contests are open. Some runs see the rest open one by one, and some the end of the ladder.
        Progress.SelectLevel.Value = dice.Next(6) switch { 0 => dice.Next(1, 60), 1 => dice.Next(120, Progress.MaxLevel + 2), _ => dice.Next(60, 120) };
        StartScene.EnterGame.Value = true;
        foreach (var tool in BoosterRow.Rows) BoosterUnlockWindow.Given[tool.ID].Value = tool.Level < Progress.SelectLevel.Value;
        (Wallet.Star.Value, Wallet.Coin.Value) = (3000, 50000);
        foreach (var building in BuildingListsRow.Rows.Where(_ => dice.Next(2) == 0)) FarmBuildings.Buy(building);
        foreach (var good in GoodListsRow.Rows.Where(static good => good.Type is not GoodType.Animal)) StoreManager.Instance.AddGood(good.ID, dice.Next(12));
        StoreManager.FarmStoreLevel.Value = dice.Next(StoreManager.Instance.GetStoreLevelMax()) + 1;
    }

    private void TakeStep()
    {
        if (++Diary.Tap >= nextAudit && wayHome.Go())
        {
            auditor.Audit();
            nextAudit = Diary.Tap + BetweenAudits;
        }
        if (Diary.Troubles.Count == 0) errands.TakeStep();
        computer.Robot.Run(dice.Next(3) == 0 || !Sight.IsAtHome ? 1.2f : 0.2f);
        if (computer.Stage.HasEnded) computer.Restart(dice.Next(3600));
        Look();
        if (Diary.Troubles.Count == 0 && !errands.TryAgain()) mishaps.Befall();
    }

    private void Look()
    {
        var sight = Sight.Name;
        if (!lastSight.StartsWith(sight, StringComparison.Ordinal)) Diary.Count(Topic.Seen, sight);
        if (Sight.IsInLevel) sight += $" with {GameUI.Instance.Move} moves";
        idle = sight == lastSight ? idle + 1 : 0;
        lastSight = sight;
        if (idle == MostIdle) Diary.Troubles.Add($"nothing leads on from {sight}");
        if (Wallet.Star.Value < 0 || Wallet.Coin.Value < 0) Diary.Troubles.Add($"there are {Wallet.Star.Value} stars and {Wallet.Coin.Value} coins");
        foreach (var good in StoreManager.Instance.GetAllGoods())
            if (good.Count < 0) Diary.Troubles.Add($"there are {good.Count} of {good.GoodId}");
    }
}
