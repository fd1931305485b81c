using System.Text.Json;

namespace Game;

/// <summary>A board that the player left in the middle of a level.</summary>
public sealed partial class BoardSave
{
    private string?[,]? itemSave;

    private BoardSave(JsonElement save)
    {
        Level = save.GetProperty("level").GetInt32();
        var objective = save.GetProperty("Objective");
        Moves = objective.GetProperty("imove").GetInt32();
        Continues = objective.TryGetProperty("continues", out var continues) ? continues.GetUInt16() : 0;
        Collected = objective.TryGetProperty("collected", out var collected) ? collected.GetInt32() : 0;
        IsNew = objective.TryGetProperty("new", out var isNew) && isNew.GetBoolean();
        Owed = ReadPieces(objective, "owed");
        Brought = ReadPieces(objective, "brought");
        IsCartDue = objective.TryGetProperty("cartDue", out var cartDue) && cartDue.GetBoolean();
        Goals = LevelFile.Numbers(objective.GetProperty("target"));
        Completed = [.. objective.GetProperty("targetCom").EnumerateArray().Select(done => done.GetString() == "1")];
        Stocks = objective.TryGetProperty("stocks", out var stocks) ? [.. stocks.EnumerateArray().Select(static stock => stock.GetInt32())] : [];
        if (Completed.Count != Goals.Count) throw new LevelFileException("goals without their state");
        var board = save.GetProperty("board");
        Grass = Layer(board, "grass")!;
        Obj = Layer(board, "obj")!;
        Top = Layer(board, "top")!;
        itemSave = Layer(board, "itemSave");
        if (!IsLike(Grass) || !IsLike(Top) || !IsLike(itemSave)) throw new LevelFileException("layers of different sizes");
    }

    public int Level { get; }

    /// <summary>Moves left.</summary>
    public int Moves { get; }

    /// <summary>Those that were paid for; the next one costs accordingly. Older saves don't know them.</summary>
    public int Continues { get; }

    /// <summary>The player has only seen the board yet, and its lesson is still to come.</summary>
    public bool IsNew { get; }

    /// <summary>Pieces for the collection task. Older saves don't know them.</summary>
    public int Collected { get; }

    /// <summary>Special pieces that are paid and still to come onto the board. Older saves don't know them.</summary>
    public IReadOnlyList<ItemType> Owed { get; }

    /// <summary>Special pieces that the player chose for the level, and pays when they come onto the board. Older saves don't know them.</summary>
    public IReadOnlyList<ItemType> Brought { get; }

    /// <summary>The pieces for the winning streak are still to come. Older saves don't know them.</summary>
    public bool IsCartDue { get; }

    /// <summary>What is still to be done, and which of it was done.</summary>
    public IReadOnlyList<LevelObject> Goals { get; }
    public IReadOnlyList<bool> Completed { get; }

    /// <summary>What is still to be thrown for each goal. Older saves don't know it: there as much is thrown as is missing.</summary>
    public IReadOnlyList<int> Stocks { get; }

    /// <summary>As in the level file, row 0 at the bottom.</summary>
    public string[,] Grass { get; }
    public string[,] Obj { get; }
    public string[,] Top { get; }

    /// <exception cref="LevelFileException">The save is damaged.</exception>
    public static BoardSave Read(string text) => LevelFile.Parse(text, static save => new BoardSave(save));

    /// <summary>What the piece of a cell noted about itself, or null.</summary>
    public string? State(int row, int col) => itemSave?[row, col];

    /// <summary>All pieces have their state back. Those that come later are new ones.</summary>
    public void ForgetStates() => itemSave = null;

    private static ItemType[] ReadPieces(JsonElement objective, string name) =>
        objective.TryGetProperty(name, out var pieces) ? [.. pieces.EnumerateArray().Select(ReadPiece)] : [];

    private static ItemType ReadPiece(JsonElement piece) =>
        Enum.TryParse<ItemType>(piece.GetString(), out var type) ? type : throw new LevelFileException($"the unknown piece {piece}");

    private bool IsLike(string?[,] layer) => layer.GetLength(0) == Obj.GetLength(0) && layer.GetLength(1) == Obj.GetLength(1);

    // Each row is a text of its own, the upper one first. Only states of pieces may be null; the level's check refuses other nulls.
    private static string?[,] Layer(JsonElement board, string name)
    {
        var texts = board.GetProperty(name).EnumerateArray().Select(row => JsonSerializer.Deserialize<string?[]>(row.GetString()!)!).Reverse().ToArray();
        if (texts.Length == 0 || texts.Any(row => row.Length != texts[0].Length)) throw new LevelFileException($"{name} is no grid");
        var layer = new string?[texts.Length, texts[0].Length];
        for (var row = 0; row < texts.Length; row++)
            for (var col = 0; col < texts[row].Length; col++)
                layer[row, col] = texts[row][col];
        return layer;
    }
}
