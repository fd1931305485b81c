/*
 * Turns the JSON text of a level into an object that the board can be built from, or throws a
 * LevelFileException. Read goes through Parse to the JSON constructor, which copies the values and
 * lays out the layers, and then through Checked, which tests their contents against the tables and
 * enums. Resume merges a level already read with a player's save and sends the result through
 * Checked again. ReadOutlook stops after the constructor and keeps only two values.
 */
using System.Text.Json;

namespace Game;

/// <summary>A level as its file describes it. Whatever the board could stumble over is refused here, before any of it is built.</summary>
public sealed class LevelFile
{
    /// <summary>
    /// Inclusive: 10 x 10 passes, 11 x 10 is refused.
    /// </summary>
    public const int MaxSide = 10;

    /// <summary>
    /// Moves, goals and the top, obj and grass layers come from the save, everything else from the
    /// level. The layers are assigned without a copy here, and nothing is tested until Checked
    /// runs.
    /// </summary>
    private LevelFile(LevelFile file, BoardSave save)
    {
        (Moves, Goals, Top, Obj, Grass) = (save.Moves, save.Goals, save.Top, save.Obj, save.Grass);
        (HardType, PveType, IsCountMoves, MaxCount, PlaneTarget, TargetDrop) = (file.HardType, file.PveType, file.IsCountMoves, file.MaxCount, file.PlaneTarget, file.TargetDrop);
        (Colours, Width, Height, Cell, ItemInfo) = (file.Colours, file.Width, file.Height, file.Cell, file.ItemInfo);
    }

    private LevelFile(JsonElement file)
    {
        var objective = file.GetProperty("Objective");
        Moves = objective.GetProperty("imove").GetInt32();
        HardType = objective.GetProperty("levelTpye").GetInt32();
        PveType = objective.TryGetProperty("pveType", out var pve) ? pve.GetInt32() : 0;
        // A missing entry means true. If there is one, only exactly "Y" is true; "N" and "y" both
        // give false.
        IsCountMoves = !objective.TryGetProperty("isCountMoves", out var counts) || counts.GetString() == "Y";
        Goals = Numbers(objective.GetProperty("target"));
        MaxCount = objective.TryGetProperty("maxCount", out var caps) ? Numbers(caps) : [];
        PlaneTarget = Names(objective, "planeTarget");
        TargetDrop = Names(objective, "targetDrop");
        Colours = Numbers(file.GetProperty("gemSpawnChance"));

        var board = file.GetProperty("board");
        var size = board.GetProperty("visibleSize");
        Width = size.GetProperty("width").GetInt32();
        Height = size.GetProperty("height").GetInt32();
        // Must stay ahead of the Layer calls, which size their arrays by Height and Width and
        // compare the file's rows with them.
        Require(Width is > 0 and <= MaxSide && Height is > 0 and <= MaxSide, $"a board of {Width} x {Height} cells");
        Cell = Layer(board, "cell");
        Top = Layer(board, "top");
        Obj = Layer(board, "obj");
        Grass = Layer(board, "grass");
        // The one optional layer: without it ItemInfo is null and CheckCell skips its test.
        ItemInfo = board.TryGetProperty("itemInfo", out _) ? Layer(board, "itemInfo") : null;
    }

    public int Moves { get; }
    public int HardType { get; }
    public int PveType { get; }
    public bool IsCountMoves { get; }
    public IReadOnlyList<LevelObject> Goals { get; }
    public IReadOnlyList<LevelObject> MaxCount { get; }
    public IReadOnlyList<LevelObject> Colours { get; }
    public IReadOnlyList<string> PlaneTarget { get; }
    public IReadOnlyList<string> TargetDrop { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The layers by row and column; row 0 is the bottom of the board, and the last in the file.</summary>
    public string[,] Cell { get; }
    public string[,] Top { get; }
    public string[,] Obj { get; }
    public string[,] Grass { get; }
    public string[,]? ItemInfo { get; }

    /// <exception cref="LevelFileException">The level can't be played.</exception>
    public static LevelFile Read(string text) => Parse(text, static root => new LevelFile(root)).Checked();

    /// <summary>What a level is like, without a look at its board.</summary>
    public static LevelOutlook ReadOutlook(string text) => Parse(text, static root =>
    {
        // The constructor still reads all layers, so a missing layer or a wrong row count throws
        // here too; only the tests of Checked are left out. With no goals, FirstOrDefault gives a
        // default LevelObject, whose Key is null.
        var file = new LevelFile(root);
        return new LevelOutlook(file.HardType, file.PveType == 0 ? null : file.Goals.FirstOrDefault().Key);
    });

    /// <summary>The level as a player left it.</summary>
    /// <exception cref="LevelFileException">The save doesn't fit this level, which may have got a new board since.</exception>
    public LevelFile Resume(BoardSave save)
    {
        // The sizes are compared first because HasColourInHole walks save.Obj by this level's
        // Height and Width and would run out of a smaller array.
        Require(save.Obj.GetLength(0) == Height && save.Obj.GetLength(1) == Width && !HasColourInHole(save), "a save of another board");
        // Pieces may have brought more goals with them.
        Require(save.Goals.Take(Goals.Count).Select(static goal => goal.Key).SequenceEqual(Goals.Select(static goal => WantedKey(goal.Key))), "a save with other goals");
        // Checked runs again since the saved values are new to it: a save with 0 moves is refused
        // here.
        return new LevelFile(this, save).Checked();
    }

    /// <summary>What is counted for a goal. Magic hats throw pink pieces; those are.</summary>
    internal static string WantedKey(string goal) => goal == "Hat" ? "E" : goal;

    internal static T Parse<T>(string text, Func<JsonElement, T> read)
    {
        // A missing property throws KeyNotFoundException, a value of the wrong kind
        // InvalidOperationException, and 1.5 where an int is wanted FormatException. A
        // LevelFileException from Require isn't caught and keeps its own message.
        try
        {
            // The document is disposed once read returns, so the result may hold no JsonElement
            // and no lazy query over one.
            using var file = JsonDocument.Parse(text);
            return read(file.RootElement);
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            throw new LevelFileException(error.Message, error);
        }
    }

    /// <summary>
    /// Keeps the order of the file, which matters: Goals[0] has to be the monster of a fight.
    /// </summary>
    internal static LevelObject[] Numbers(JsonElement named) => [.. named.EnumerateObject().Select(entry => new LevelObject(entry.Name, entry.Value.GetInt32()))];

    private static string[] Names(JsonElement parent, string name) =>
        parent.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(entry => entry.GetString() ?? throw new LevelFileException($"{name} names nothing"))] : [];

    /// <summary>
    /// Callers build the message even when the test passes, so it must not throw by itself.
    /// </summary>
    private static void Require(bool isTrue, string otherwise)
    {
        if (!isTrue) throw new LevelFileException(otherwise);
    }

    private string[,] Layer(JsonElement board, string name)
    {
        var rows = board.GetProperty(name);
        Require(rows.GetArrayLength() == Height, $"{name} has {rows.GetArrayLength()} rows instead of {Height}");
        var layer = new string[Height, Width];
        for (var row = 0; row < Height; row++)
        {
            // The file lists the top row first, so rows are turned over. With Height 9, row 0
            // reads rows[8], and messages call it row 9, as counted in the file.
            var cells = rows[Height - 1 - row];
            Require(cells.GetArrayLength() == Width, $"row {Height - row} of {name} has {cells.GetArrayLength()} cells instead of {Width}");
            // ToString takes numbers as well as strings: 5 becomes "5", and a JSON null becomes an
            // empty string.
            for (var col = 0; col < Width; col++) layer[row, col] = cells[col].ToString();
        }
        return layer;
    }

    /// <summary>Monsters and their like may lie there, plain pieces never.</summary>
    private bool HasColourInHole(BoardSave save)
    {
        for (var row = 0; row < Height; row++)
            for (var col = 0; col < Width; col++)
                if (IsHole(Cell[row, col]) && IsColour(Key(save.Obj[row, col]))) return true;
        return false;
    }

    private static bool IsColour(string key) => key is "A" or "B" or "C" or "D" or "E";

    private static bool IsHole(string cell) => CellsRow.Get(LevelCell.GetCellKeyByID(cell)).IsNull;

    private LevelFile Checked()
    {
        Require(Moves > 0, $"{Moves} moves");
        Require(HardType is >= 0 and <= 2, $"levelTpye {HardType}");
        Require(Goals.Count > 0, "no goal");
        foreach (var (key, value) in Goals)
            Require(value >= 0 && IsGoal(key), $"the goal {key} {value}");
        // WantedKey counts "Hat" as "E", so both goals would share one key.
        Require(!Goals.Any(static goal => goal.Key == "Hat") || !Goals.Any(static goal => goal.Key == "E"), "pink pieces that are wanted twice, since hats throw them");
        // Goals[0] is there because an empty list was refused above.
        Require(PveType == 0 || Goals[0].Key is nameof(GoalType.Monster1) or nameof(GoalType.Monster2) or nameof(GoalType.Monster3), "a fight whose first goal is no monster");
        Require(Colours.All(colour => IsColour(colour.Key) && colour.Value >= 0), "a colour that is none");
        // Only weights above zero count: A 50 with B 0 is one colour and is refused.
        Require(Colours.Count(colour => colour.Value > 0) > 1, "fewer than two colours");
        for (var row = 0; row < Height; row++)
            for (var col = 0; col < Width; col++)
                CheckCell(row, col);
        // Needs CheckCell first, which makes sure that each cover has its four fields.
        CheckIceCakes();
        Require(!Cell.Cast<string>().All(IsHole), "a board of holes");
        return this;
    }

    /// <summary>A code for which there is a kind of piece.</summary>
    internal static bool IsPiece(string key) => ItemsRow.Find(key)?.ItemType is { } kind && ItemMgr.Instance.GetItemFactory(kind) is not null;

    /// <summary>
    /// A GoalType name other than Monster is enough; any other key needs a goal name from
    /// DataManage.
    /// </summary>
    private static bool IsGoal(string key) => IsA<GoalType>(key) && key != nameof(GoalType.Monster) || DataManage.GetGoalNameByKey(key) is not ("" or nameof(GoalType.None));

    private void CheckCell(int row, int col)
    {
        var (cell, obj, top, grass) = (Cell[row, col], Obj[row, col], Top[row, col], Grass[row, col]);
        Require(CellsRow.Find(Key(cell)) is not null && Fits(cell, 3, 2), Told("cell", cell));
        Require((IsPiece(Key(obj)) || Key(obj) is "@" or "K") && Fits(obj, 4, 1, 2, 3), Told("obj", obj));
        Require(IsA<TopItemType>(top) && Fits(top, 4, 1, 2, 3), Told("top", top));
        Require((GrassRow.Find(Key(grass)) is not null || Key(grass) == "N") && Fits(grass, 2, 1), Told("grass", grass));
        if (ItemInfo?[row, col] is { } info) Require(info.Split('#').All(IsChance), Told("itemInfo", info));

        string Told(string layer, string text) => $"row {Height - row}, column {col + 1} of {layer} is \"{text}\"";
    }

    /// <summary>A block is a full rectangle of at least two rows, which opens for pieces of one colour.</summary>
    private void CheckIceCakes()
    {
        var covers = from row in Enumerable.Range(0, Height) from col in Enumerable.Range(0, Width) where Key(Top[row, col]) == nameof(TopItemType.IceCake) select (row, col, top: Top[row, col]);
        foreach (var block in covers.GroupBy(static cover => LevelCell.GetTopGroupByID(cover.top)))
        {
            // Sides of the smallest rectangle around the group: rows 2 to 4 and columns 1 to 2
            // give 3 x 2, so anything but 6 covers means a gap.
            var (rows, cols) = (block.Max(static cover => cover.row) - block.Min(static cover => cover.row) + 1, block.Max(static cover => cover.col) - block.Min(static cover => cover.col) + 1);
            var top = block.First().top;
            Require(block.Key > 0 && rows > 1 && block.Count() == rows * cols && block.All(cover => cover.top == top)
                && LevelCell.GetTopLevelByID(top) is >= 0 and < 5 && LevelCell.GetTopCountByID(top) > 0, $"no block of covers can be made of \"{top}\"");
        }
    }

    /// <summary>"@" or "Bird:8".</summary>
    private static bool IsChance(string part) =>
        part.Split(':') is [var key, .. var chance] && (key == "@" || IsPiece(key)) && chance.All(static number => int.TryParse(number, out _));

    /// <summary>
    /// Compares names, case included, so a number such as "1" doesn't pass as an enum value.
    /// </summary>
    private static bool IsA<T>(string cell) where T : struct, Enum => Enum.GetNames<T>().Contains(Key(cell));
    private static string Key(string cell) => cell.Split('#')[0];

    /// <summary>
    /// Wants at least count fields, and an int, a blank or "@" at each listed index. With 4, 1, 2,
    /// 3, "X#3##@" fits, while "X#3" is too short and "X#z##" has no number. Each index must be
    /// below count, or fields[at] could run past the end.
    /// </summary>
    private static bool Fits(string cell, int count, params ReadOnlySpan<int> numbers)
    {
        var fields = cell.Split('#');
        if (fields.Length < count) return false;
        foreach (var at in numbers)
            if (fields[at] is not ("" or "@") && !int.TryParse(fields[at], out _)) return false;
        return true;
    }
}
