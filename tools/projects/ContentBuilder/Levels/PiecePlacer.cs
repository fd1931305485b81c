/*
 * Turns the board map into one text per cell, key#index#level#group. Place scans row by row from
 * the upper left and skips cells that are already filled, so a large piece is met at its first
 * cell and claims its other cells at once. The cells array is therefore both the result and the
 * record of what is taken. Groups are numbered from 1, and 0 stands in cells that belong to none.
 * The counts in Pieces are complete only once Place has returned.
 */
namespace ContentBuilder;

/// <summary>Finds the pieces in the map of the board, and numbers the cells of large ones as the game wants them.</summary>
internal sealed class PiecePlacer(LevelSource source)
{
    private const int Side = LevelSource.Side;
    private const string Nothing = "K#@#0#0", AnyColour = "@#@#0#0";

    private readonly LevelMap board = source.Maps["board"];
    private readonly string?[,] cells = new string?[source.Height, Side];
    /// <summary>
    /// The group of each cluster sign, kept for the whole board: cells with the same sign share it
    /// even when they don't touch.
    /// </summary>
    private readonly Dictionary<char, int> clusters = [];
    private int groups;

    /// <summary>How many pieces of each code stand on the board.</summary>
    public Dictionary<string, int> Pieces { get; } = [];

    public int Count(string key) => Pieces.GetValueOrDefault(key);

    /// <summary>The upper row first.</summary>
    public string[,] Place()
    {
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
                if (cells[row, col] is null) Place(row, col);
        // No null is left here, since Place(row, col) either fills its cell or throws.
        return cells!;
    }

    private void Place(int row, int col)
    {
        var sign = board[row, col];
        if (sign is '#' or '_' or '-' or '.')
        {
            cells[row, col] = sign == '.' ? AnyColour : Nothing;
            return;
        }
        var (key, kind, number) = Known(row, col);
        // Counts once for each piece and not for each cell, except for clusters: there every cell
        // comes through here and counts by itself.
        Pieces[key] = Count(key) + 1;
        switch (kind.Shape)
        {
            case PieceShape.One:
                // The level counts from 0, so a Box with number 3 becomes Box#0#2#0.
                Put(row, col, 0, number - 1, 0);
                break;
            case PieceShape.Square:
                Fill(row, col, 2, 0);
                break;
            case PieceShape.Block:
                Fill(row, col, 3, ++groups);
                break;
            case PieceShape.Line:
                PutLine(row, col);
                break;
            case PieceShape.Pair:
                PutDrill(row, col, number);
                break;
            case PieceShape.Cluster:
                if (!clusters.TryGetValue(sign, out var group)) clusters.Add(sign, group = ++groups);
                Put(row, col, 0, 0, group);
                break;
        }
    }

    private (string Key, PieceKind Kind, int Number) Known(int row, int col)
    {
        var sign = board[row, col];
        if (!source.Signs.TryGetValue(sign, out var meaning)) throw source.Mistake(board, row, col, $"nobody says what {sign} is");
        if (PieceKind.Of(meaning.Key) is not { } kind) throw source.Mistake(board, row, col, $"{sign} = {meaning.Key} is no piece that {nameof(PieceKind)} knows");
        if (meaning.Number > kind.Most) throw source.Mistake(board, row, col, $"{sign} = {meaning.Key} {meaning.Number}: the most is {kind.Most}");
        return (meaning.Key, kind, meaning.Number);
    }

    private void Fill(int row, int col, int side, int group)
    {
        for (var index = 0; index < side * side; index++)
        {
            // The index runs along the rows: with side 3, index 5 is one row down and two columns
            // to the right.
            var (r, c) = (row + index / side, col + index % side);
            // Taken cells don't count as free, so a strip of one sign, 4 wide and 2 high, becomes
            // two squares side by side.
            if (!IsFree(r, c, board[row, col])) throw source.Mistake(board, row, col, $"{board[row, col]} covers {side} x {side} cells, which are not all there");
            Put(r, c, index, 0, group);
        }
    }

    // To the right if it goes on there, otherwise down.
    private void PutLine(int row, int col)
    {
        var sign = board[row, col];
        var (down, right) = IsFree(row, col + 1, sign) ? (0, 1) : (1, 0);
        groups++;
        var length = 0;
        // Stops at the edge, at another sign or at a cell that is taken; the length so far is also
        // the index of the next cell.
        for (; IsFree(row + down * length, col + right * length, sign); length++) Put(row + down * length, col + right * length, length, 0, groups);
        if (length < 2) throw source.Mistake(board, row, col, $"{sign} needs two cells or more in a line");
    }

    // The head tells how much the drill collects; the tail has a sign of its own, without a number.
    private void PutDrill(int row, int col, int number)
    {
        (int Row, int Col)[] around = [(row, col + 1), (row + 1, col), (row, col - 1), (row - 1, col)];
        var (key, isHead) = (source.Signs[board[row, col]].Key, number > 1);
        foreach (var (r, c) in around)
        {
            if (r < 0 || r >= source.Height || c is < 0 or >= Side || cells[r, c] is not null) continue;
            // Passes over a neighbour with another key, and one that is a head or a tail just as
            // this cell is.
            if (!source.Signs.TryGetValue(board[r, c], out var other) || other.Key != key || other.Number > 1 == isHead) continue;
            groups++;
            // Unlike single pieces, the head keeps its number as it is: a DrillA with 5 gives
            // DrillA#0#5#1 and its tail DrillA#1#0#1, if it is the first group.
            Put(row, col, isHead ? 0 : 1, isHead ? number : 0, groups);
            Put(r, c, isHead ? 1 : 0, isHead ? 0 : other.Number, groups);
            return;
        }
        throw source.Mistake(board, row, col, "a drill is a head with a number and a tail without, side by side");
    }

    /// <summary>
    /// Checks only the lower and right edges, so callers may only go down or right from a cell on
    /// the board.
    /// </summary>
    private bool IsFree(int row, int col, char sign) => row < source.Height && col < Side && board[row, col] == sign && cells[row, col] is null;

    private void Put(int row, int col, int index, int level, int group) =>
        cells[row, col] = $"{source.Signs[board[row, col]].Key}#{index}#{level}#{group}";
}
