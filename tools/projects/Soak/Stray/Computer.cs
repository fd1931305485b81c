namespace Soak;

/// <summary>The player's computer: its disk, its clock, and the game that runs on it, beside the server that keeps the same time.</summary>
internal sealed class Computer : IDisposable
{
    /// <summary>The server draws lots by the name, so it is not left to chance.</summary>
    public static readonly LocalAccount Account = new("Strayling", "a token");

    private readonly DirectoryInfo disk = Directory.CreateTempSubdirectory("stray");
    private readonly Diary diary;

    public Computer(int seed, Diary diary)
    {
        this.diary = diary;
        Wire = new BadWire(disk.FullName, seed, diary);
        Server = new ServerBooks(Wire.Store);
        Stage = GameStart.OpenEmpty(DataFolder, Wire);
        Account.Save();
        LoginService.UserID.Value = Account.UserId;
    }

    /// <summary>The game has been started, and has not taken a step yet.</summary>
    public event Action? Started;

    /// <summary>All that the game had saved is gone.</summary>
    public event Action? Wiped;

    public BadWire Wire { get; }
    public ServerBooks Server { get; }
    public Stage Stage { get; private set; }
    public Robot Robot { get; private set; } = null!;

    /// <summary>By how much the clock is ahead of the true time.</summary>
    public TimeSpan ClockError
    {
        get;
        set
        {
            Wire.Travelled += value - field;
            field = value;
        }
    }

    private string DataFolder => Path.Combine(disk.FullName, "Data");

    /// <summary>Ends the game without notice, and starts it again so many seconds later.</summary>
    public void Restart(int seconds, bool isWiped = false)
    {
        Wire.Forget();
        Wire.StayAway(seconds);
        if (isWiped)
        {
            Statics.Reset();
            Directory.Delete(DataFolder, recursive: true);
            Wiped?.Invoke();
        }
        Stage = GameStart.Open(DataFolder, Wire, findServer: Wire.Find);
        Robot = new Robot(Stage);
        Watcher.Join(Robot, diary.Troubles.Add);
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error && !text.EndsWith(BadWire.Excuse, StringComparison.Ordinal)) diary.Troubles.Add($"{text}\n{stack}".Trim());
        };
        Started?.Invoke();
        Robot.Run(2);
    }

    public void Dispose()
    {
        Statics.Reset();
        Wire.Dispose();
        disk.Delete(recursive: true);
    }
}
