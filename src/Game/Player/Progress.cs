namespace Game;

/// <summary>How far the player has come. Behind the last level come stages, each with the board of some level.</summary>
public static class Progress
{
    /// <summary>The ladder never grows longer than this. While fewer levels are written, it ends with the last of them.</summary>
    private const int MostLevels = 850;

    /// <summary>The step by which the level grows stays away from here, whatever went wrong.</summary>
    private const int HighestLevel = 1001;

    /// <summary>The level that is next.</summary>
    public static readonly Saved<int> SelectLevel = new("UserData", "SelectLevel", 1) { Wire = "Level", Merge = static (_, there) => Math.Clamp(there, 1, MaxLevel + 1) };

    /// <summary>The stage that is next.</summary>
    public static readonly Saved<int> SelectStageLevel = new("UserData", "SelectStageLevel", 1) { Wire = "Stagelevel", Merge = Merge.AtLeast(1), IsAlwaysSent = true };

    /// <summary>The level whose board the next stage has, or 0 until one is drawn.</summary>
    public static readonly Saved<int> StageDataLevel = new("UserData", "StageDataLevel");

    /// <summary>The level that the server's rankings tell of those who have won them all.</summary>
    public static readonly Saved<int> GameMaxLevel = new("UserData", "GameMaxLevel", 1701) { Setting = "GameMaxLevel" };

    /// <summary>Only the server asks for it; nothing here counts it yet.</summary>
    private static readonly Saved<int> GameStep = new("UserData", "GameSetp") { Wire = "Setp", Merge = Merge.Ours, IsAlwaysSent = true };

    /// <summary>Above 0 while a level is played that somebody in the town has asked for, and until the home screen has shown what it brought.</summary>
    public static int MapEventGameID { get; private set; }

    /// <summary>The board of that level, or 0 for that of the player's next one.</summary>
    public static int MapEventLevel { get; private set; }

    private static int? last;

    static Progress() => Statics.OnReset(static () => (MapEventGameID, MapEventLevel, last, TestLevel) = (0, 0, null, 0));

    /// <summary>The last level with a number of its own; stages follow.</summary>
    public static int MaxLevel => last ??= int.TryParse(Resources.Text("Config/Level/last"), out var written) ? Math.Min(written, MostLevels) : MostLevels;

    /// <summary>The level beyond the ladder that a developer tries out, or 0.</summary>
    public static int TestLevel { get; private set; }

    public static bool IsTestLevel => TestLevel > 0;

    /// <summary>The player has won the last level, and goes on with stages.</summary>
    public static bool IsStage => !IsTestLevel && SelectLevel.Value > MaxLevel;

    /// <summary>What the next level is called: "Level 12", or "Stage 3" after the last one.</summary>
    public static string GetLevelTitle() => IsTestLevel ? Texts.Get("txt_level", TestLevel) : GetLevelTitle(SelectLevel.Value, SelectStageLevel.Value);

    /// <summary>What the next level of any player is called.</summary>
    public static string GetLevelTitle(int level, int stage) => level > MaxLevel ? Texts.Get("txt_stage", stage) : Texts.Get("txt_level", level);

    public static bool CheckIsMapEventGame() => MapEventGameID > 0;

    /// <summary>The next level is no step of the ladder and costs nothing.</summary>
    public static void BeginMapEvent(int eventID, int level)
    {
        EndTest();
        (MapEventGameID, MapEventLevel) = (eventID, level);
    }

    public static void CleanMapEventGameID() => (MapEventGameID, MapEventLevel) = (0, 0);

    /// <summary>For tools: plays a level next. One more than the last stands for the stages that follow it. Those beyond show one thing each, and the player's own level stays.</summary>
    public static void SetSelectLevel(int level)
    {
        EndTest();
        if (level > MaxLevel + 1) TestLevel = level;
        else SelectLevel.Value = level;
    }

    /// <summary>The player's own level is next again.</summary>
    public static void EndTest() => TestLevel = 0;

    public static void GoToNextLevel()
    {
        if (IsTestLevel) return;
        if (IsStage) SelectStageLevel.Value++;
        else if (SelectLevel.Value < HighestLevel) SelectLevel.Value++;
    }
}
