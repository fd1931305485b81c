using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;

namespace Game;

/// <summary>The level that was read last: what its file says, and where the player left it.</summary>
public sealed partial class LevelDataManage : Singleton<LevelDataManage>
{
    private const string Folder = "Config/Level/";
    private const int FirstStageBoard = 101;

    /// <summary>The weights by which colours fall in.</summary>
    public readonly List<LevelObject> GemSpawnChance = [];

    /// <summary>What has to be done, in the order in which the level names it.</summary>
    public readonly List<LevelObject> GameGoal = [];

    /// <summary>The pieces that paper planes like best.</summary>
    public readonly List<string> PlaneTarget = [];

    /// <summary>The goals whose pieces fall in while they are needed.</summary>
    public readonly List<string> TargetDrop = [];

    /// <summary>How many of a kind may be on the board.</summary>
    public readonly List<LevelObject> MaxCount = [];

    /// <summary>False where moves that are left turn into nothing.</summary>
    public bool IsCountMoves = true;

    public bool IsCoinGoal;

    /// <summary>Not 0 for a fight against a monster.</summary>
    public int PveType;

    /// <summary>The life with which the monster of a fight begins.</summary>
    public int PveLife { get; private set; }

    /// <summary>What the level covers with honey looks like honey, and not like clouds.</summary>
    public bool IsHoneycomb { get; private set; }

    /// <summary>The codes of the pieces with which the level begins, whatever is left of them.</summary>
    public IReadOnlyCollection<string> Pieces { get; private set; } = [];

    /// <summary>The layers of the board by row and column, row 0 at the bottom.</summary>
    public string[,] Cell = new string[0, 0];
    public string[,] Top = new string[0, 0];
    public string[,] Obj = new string[0, 0];
    public string[,] Grass = new string[0, 0];

    /// <summary>What falls in at single cells, where the level says so.</summary>
    public string[,]? ItemInfo;

    public int Move;

    /// <summary>0 usual, 1 hard, 2 very hard.</summary>
    public int LevelType;

    /// <summary>The number of the file.</summary>
    public int CurrLevel;

    /// <summary>Pieces that fall in first, a list for each column.</summary>
    private readonly List<List<string>> itemList = [];

    public static bool CheckLevelExist(int level) => Text($"lv{level}", marker: "gemSpawnChance") is not null;

    /// <summary>Reads a level. When it is missing or damaged, the last one stays, and the answer is false.</summary>
    public bool LoadLevelData(int level)
    {
        EngineLog.Info($"loadLevel:lv{level}");
        LevelFile file;
        try
        {
            file = LevelFile.Read(Text($"lv{level}", marker: "gemSpawnChance") ?? throw new LevelFileException("there is no such file"));
        }
        catch (Exception error) when (error is LevelFileException or CryptographicException or InvalidOperationException)
        {
            EngineLog.Error($"The level lv{level} can't be played: {error.Message}");
            return false;
        }
        CurrLevel = level;
        PveLife = file.Goals[0].Value;
        IsHoneycomb = file.Top.Cast<string>().Any(static cover => LevelCell.GetTopKeyByID(cover) == nameof(TopItemType.Honey) && LevelCell.GetTopCountByID(cover) > 0);
        Pieces = file.Obj.Cast<string>().Select(LevelCell.GetItemKeyByID).ToHashSet();
        Take(LoadSaveBoardData(file) ?? file);
        LoadItemList(level);
        return true;
    }

    /// <summary>Reads the level that the player plays next.</summary>
    public bool LoadNextLevel()
    {
        if (Progress.MapEventLevel > 0) return LoadLevelData(Progress.MapEventLevel);
        if (!LoadLevelData(GetBoardLevel())) return false;
        LevelType = CalledHardType() ?? LevelType;
        return true;
    }

    /// <summary>The level whose board is played next: the player's own, or past the last one the board drawn for the stage.</summary>
    public static int GetBoardLevel()
    {
        if (Progress.IsTestLevel) return Progress.TestLevel;
        if (!Progress.IsStage) return Progress.SelectLevel.Value;
        var board = Progress.StageDataLevel;
        if (board.Value is 0 || board.Value > Progress.MaxLevel) board.Value = Instance.DrawStageLevel();
        return board.Value;
    }

    /// <summary>Reads the pieces that fall in first, if the level has any.</summary>
    public void LoadItemList(int iLev)
    {
        itemList.Clear();
        try
        {
            if (Text($"d_{iLev}", marker: "Items") is { } text) itemList.AddRange(LevelFile.Parse(text, Columns));
        }
        catch (Exception error) when (error is LevelFileException or CryptographicException or InvalidOperationException)
        {
            EngineLog.Error($"The pieces that fall in first, d_{iLev}, are damaged: {error.Message}");
        }
    }

    /// <summary>The lesson of the level, or null. One that a developer tries out has only what lies beside it.</summary>
    public string? LoadTutorial() => DeveloperFolder.Text($"Level/lv{CurrLevel}.txt") is null ? Text($"g_{CurrLevel}", marker: "iTutorialCount") : DeveloperFolder.Text($"Level/g_{CurrLevel}.txt");

    public List<List<string>> GetItemList() => itemList;

    /// <summary>What the next level is like, while the present one stays. What can't be read is a usual one: whoever starts it hears why.</summary>
    public static LevelOutlook GetOutlook()
    {
        try
        {
            var written = LevelFile.ReadOutlook(Text($"lv{GetBoardLevel()}", marker: "gemSpawnChance") ?? "");
            return written with { HardType = CalledHardType() ?? written.HardType };
        }
        catch (Exception error) when (error is LevelFileException or CryptographicException or InvalidOperationException)
        {
            return new LevelOutlook(CalledHardType() ?? 0, Monster: null);
        }
    }

    /// <summary>-1 in fights, whose board stands on its head.</summary>
    public int Upwards => CheckIsPVE() ? -1 : 1;

    public bool CheckIsPVE() => PveType != 0;

    /// <summary>The monster of the level, or null.</summary>
    public string? GetPveGoalType() => CheckIsPVE() && GameGoal.Count > 0 ? GameGoal[0].Key : null;

    /// <summary>0 when there is no cap.</summary>
    public int GetMaxCountByKey(string key) => MaxCount.Find(entry => entry.Key == key).Value;

    public bool CheckTargetDropByKey(string key) => TargetDrop.Contains(key);

    public void AddGameGoal(string key, int count) => GameGoal.Add(new LevelObject(key, count));

    /// <summary>The stars for the win, and their chest.</summary>
    public LevelStarRow Stars => LevelStarRow.Get(CheckIsPVE() ? "Monster"
        : IsCoinGoal ? "Coins"
        : Progress.IsStage ? "Stage"
        : LevelType switch { 1 => "Hard", 2 => "VeryHard", _ => "Usual" });

    /// <summary>What the level is worth in contests and passes.</summary>
    public int Points => LevelType switch { 1 => 3, 2 => 5, _ => 1 };

    /// <summary>Coins for the win.</summary>
    public int GetInitCoinCount() => IsCoinGoal ? 0 : Coins.Base;

    /// <summary>Coins for a piece that goes off after the win, by lot.</summary>
    public int GetMoveCoinCount() => Dice.Range(Coins.MoveMin, Coins.MoveMax);

    /// <summary>A file of the game, or the one that a developer tries out. Without its marker a text is enciphered.</summary>
    private static string? Text(string name, string marker)
    {
        if (DeveloperFolder.Text($"Level/{name}.txt") is { } tried) return tried;
        var text = Resources.Text(Folder + name);
        return text is null || text.Contains(marker) ? text : ResourceSet.AesDecrypt(Resources.Bytes(Folder + name)!);
    }

    // Easy early boards are left out. Levels that only collect coins make no stage.
    private int DrawStageLevel()
    {
        var first = Math.Min(FirstStageBoard, Progress.MaxLevel / 2 + 1);
        for (var tries = 0; tries < 100; tries++)
        {
            var level = Dice.Range(first, Progress.MaxLevel);
            if (LoadLevelData(level) && !IsCoinGoal) return level;
        }
        return Progress.MaxLevel;
    }

    // From level 35 on the last digit decides how hard the next level is called, for stages always. Before that its file does.
    private static int? CalledHardType() => Progress.IsTestLevel ? null : Progress.IsStage
        ? Progress.SelectStageLevel.Value % 10 is 5 or 9 ? 2 : 1
        : Progress.SelectLevel.Value < 35 ? null : (Progress.SelectLevel.Value % 10) switch { 9 => 2, 5 => 1, _ => 0 };

    private LevelCoinRow Coins => LevelCoinRow.Get(CheckIsPVE() ? "a_3" : $"a_{LevelType}");

    private void Take(LevelFile file)
    {
        (Move, LevelType, PveType, IsCountMoves) = (file.Moves, file.HardType, file.PveType, file.IsCountMoves);
        (Cell, Top, Obj, Grass, ItemInfo) = (file.Cell, file.Top, file.Obj, file.Grass, file.ItemInfo);
        (DataManage.GridWidth, DataManage.GridHeight) = (file.Width, file.Height);
        Fill(GameGoal, file.Goals.Select(static goal => goal with { Key = LevelFile.WantedKey(goal.Key) }));
        IsCoinGoal = GameGoal.Exists(goal => goal.Key == nameof(GoalType.Coin));
        Fill(MaxCount, file.MaxCount);
        Fill(PlaneTarget, file.PlaneTarget);
        Fill(TargetDrop, file.TargetDrop.Select(DataManage.GetGoalNameByKey));
        Fill(GemSpawnChance, file.Colours);
    }

    private static void Fill<T>(List<T> list, IEnumerable<T> values)
    {
        list.Clear();
        list.AddRange(values);
    }

    // The lowest row of the file falls in first.
    private static List<string>[] Columns(JsonElement file)
    {
        var rows = file.GetProperty("Items").EnumerateArray().Select(row => row.EnumerateArray().Select(key => key.GetString() ?? "").ToArray()).Reverse().ToArray();
        if (rows.Length == 0) return [];
        if (rows.Any(row => row.Length != rows[0].Length)) throw new LevelFileException("rows of different lengths");
        if (rows.SelectMany(row => row).FirstOrDefault(key => key != "@" && !LevelFile.IsPiece(key)) is { } odd)
            throw new LevelFileException($"\"{odd}\" is no piece");
        return [.. Enumerable.Range(0, rows[0].Length).Select(col => rows.Select(row => row[col]).ToList())];
    }
}
