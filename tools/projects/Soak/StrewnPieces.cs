/*
 * Fills a caller's board with randomly chosen pieces, each written as a character whose meaning is
 * kept in Signs or Large. Small hands out a sign for the caller to place, while StrewLarge writes
 * into the board itself. CountGoals reads a board back through both tables, so it must be asked of
 * the object that gave out the signs.
 */
using ContentBuilder;

namespace Soak;

/// <summary>Strews pieces of all kinds over a random board. Each large one gets a sign of its own.</summary>
internal sealed class StrewnPieces(Random dice)
{
    private const char FirstSmall = '\u0100', FirstLarge = '\u1000';

    private readonly ILookup<bool, BoardKind> kinds = BoardKind.All().ToLookup(static kind => kind.Shape == PieceShape.One);

    public Dictionary<char, string> Signs { get; } = new() { ['S'] = "LBS" };

    public Dictionary<char, string> Large { get; } = [];

    public char Special() => "HVTPLS"[dice.Next(6)];

    public char Small()
    {
        var kind = Any(isSmall: true);
        var sign = (char)(FirstSmall + Signs.Count);
        Signs.Add(sign, kind.With(dice.Next(1, kind.Most + 1)));
        return sign;
    }

    /// <summary>By the name of each goal, how many of what it counts lie on the board.</summary>
    public Dictionary<string, (string Key, int Count)> CountGoals(char[][] board)
    {
        var goals = new Dictionary<string, (string Key, int Count)>();
        var seen = new HashSet<char>();
        foreach (var sign in board.SelectMany(static row => row))
        {
            // All cells of a large piece have its sign, but in a group each is a piece.
            var isGroup = Large.TryGetValue(sign, out var large) && kinds[false].First(kind => kind.Key == large.Split(' ')[0]).Shape == PieceShape.Cluster;
            // A sign counts once however many cells it fills, except in a cluster: a line of three
            // adds its units once, a cluster of two by three adds them six times. Signs in neither
            // table are passed over.
            if ((large ?? Signs.GetValueOrDefault(sign))?.Split(' ')[0] is not { } key || BoardKind.Units(key) == 0 || !isGroup && !seen.Add(sign)) continue;
            var goal = DataManage.GetGoalNameByKey(key);
            goals[goal] = (key, goals.GetValueOrDefault(goal).Count + BoardKind.Units(key));
        }
        return goals;
    }

    public void StrewLarge(char[][] board, int count)
    {
        // The count is one of tries: Put drops a piece that doesn't fit, so fewer may land.
        for (var i = 0; i < count; i++)
        {
            var kind = Any(isSmall: false);
            var (rows, cols) = kind.Shape switch
            {
                PieceShape.Line => (1, dice.Next(2, 5)),
                PieceShape.Cluster => (dice.Next(1, 4), dice.Next(1, 4)),
                _ => kind.Size,
            };
            if (kind.Shape is PieceShape.Line or PieceShape.Pair && dice.Next(2) == 0) (rows, cols) = (cols, rows);
            Put(board, kind, rows, cols);
        }
    }

    private BoardKind Any(bool isSmall) => kinds[isSmall].ElementAt(dice.Next(kinds[isSmall].Count()));

    private void Put(char[][] board, BoardKind kind, int rows, int cols)
    {
        if (rows > board.Length || cols > board[0].Length) return;
        var (top, left) = (dice.Next(board.Length - rows + 1), dice.Next(board[0].Length - cols + 1));
        var cells = Enumerable.Range(top, rows).SelectMany(row => Enumerable.Range(left, cols).Select(col => (Row: row, Col: col))).ToArray();
        // All cells are checked before any is written, so a refused piece leaves the board as it
        // was and uses up no sign. Small pieces don't stand in the way and are overwritten.
        if (cells.Any(cell => board[cell.Row][cell.Col] is '#' or '_' or >= FirstLarge)) return;
        var sign = (char)(FirstLarge + Large.Count);
        Large.Add(sign, kind.With(dice.Next(1, kind.Most + 1)));
        foreach (var (row, col) in cells) board[row][col] = sign;
    }
}
