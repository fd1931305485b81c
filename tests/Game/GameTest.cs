using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Game.Tests;

/// <summary>The game on a fresh stage for each test, with nothing shown yet. An error that is logged fails the test unless it is expected.</summary>
public abstract class GameTest : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    private readonly List<string> trouble = [];

    protected GameTest()
    {
        Use(GameStart.OpenEmpty(data.FullName));
        // All this would open by itself in the middle of a test.
        FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;
        ActivitiesSuperLB.IsShowLightballSuper.Value = true;
        ActivitiesLevelGiftOffer.LevelGiftShowed.Value = string.Join(',', LevelGiftOfferRow.Rows.Select(static gift => gift.Level));
        HomeTutorialManage.HomeTutorialKey.Value = GuidesRow.Rows[^1].ID;
        foreach (var tool in BoosterRow.Rows) BoosterUnlockWindow.Given[tool.ID].Value = true;
    }

    protected Stage Stage { get; private set; }
    protected Robot Robot { get; private set; }
    protected string DataFolder => data.FullName;

    /// <summary>Starts the game as a player does, with what was saved so far, or in the middle of a scene.</summary>
    protected void Start(string scene = ApplicationManager.StartScene, Outside? outside = null) => Use(GameStart.Open(data.FullName, outside, scene));

    /// <summary>Starts it with nothing shown yet.</summary>
    protected void StartEmpty() => Use(GameStart.OpenEmpty(data.FullName));

    /// <summary>Starts the game with a server.</summary>
    internal void Start(FakeServer server) => Use(GameStart.Open(data.FullName, server, findServer: server.Find));

    /// <summary>Sets the clock of the world, which knows no time zones.</summary>
    protected static void TravelTo(string time) => Outside.Current.TravelTo(Read(time));

    /// <summary>For a game that is started at this time.</summary>
    protected static Outside OutsideAt(string time)
    {
        var outside = new Outside();
        outside.TravelTo(Read(time));
        return outside;
    }

    /// <summary>Taps a field and replaces what is in it.</summary>
    protected void WriteIn(string field, string text)
    {
        Robot.Tap(field);
        Robot.PressKey(Key.SelectAll);
        Robot.Type(text);
    }

    /// <summary>The errors logged since the last call. Those that nobody takes fail the test.</summary>
    protected string[] TakeTrouble()
    {
        string[] taken = [.. trouble];
        trouble.Clear();
        return taken;
    }

    public virtual void Dispose()
    {
        // Lets go of the files first.
        Statics.Reset();
        data.Delete(true);
        GC.SuppressFinalize(this);
        Assert.Empty(trouble);
    }

    private static DateTimeOffset Read(string time) => DateTimeOffset.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);

    [MemberNotNull(nameof(Stage), nameof(Robot))]
    private void Use(Stage stage)
    {
        Stage = stage;
        Robot = new Robot(stage);
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) trouble.Add($"{text}\n{stack}");
        };
    }
}
