/*
 * Writes for each cell its kind and how pieces enter or leave it, and refuses boards with cells
 * that no piece can get to. Place first fills marks for the whole board, because the later steps
 * look up marks of other cells. RefuseCircles then tries each entrance, and only after that are
 * the pieces followed from every plus. Both steps share reached, which must be empty again before
 * the final walk.
 */
namespace ContentBuilder;

/// <summary>Finds the ways by which pieces come to every cell.</summary>
internal sealed class WayPlacer(LevelSource source)
{
    private const int Side = LevelSource.Side;

    private readonly LevelMap board = source.Maps["board"];
    private readonly LevelMap? ways = source.Maps.GetValueOrDefault("ways");
    private readonly char[,] marks = new char[source.Height, Side];
    private readonly bool[,] reached = new bool[source.Height, Side];

    /// <summary>The upper row first.</summary>
    public string[,] Place()
    {
        var cells = new string[source.Height, Side];
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
                marks[row, col] = Mark(row, col);
        RefuseCircles();
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
            {
                var key = board[row, col] switch { '#' => "N", '_' => "E", _ => "X" };
                // A small letter takes pieces in and its capital lets them out, both with the
                // letter's place in the alphabet: b gives X#I#2, B gives X#O#2.
                cells[row, col] = marks[row, col] switch
                {
                    '+' => $"{key}#S#0",
                    '.' => $"{key}#@#0",
                    var way => $"{key}#{(char.IsLower(way) ? 'I' : 'O')}#{char.ToUpperInvariant(way) - 'A' + 1}"
                };
                if (marks[row, col] == '+') Follow(row, col);
            }
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
                if (!IsHole(row, col) && !reached[row, col]) throw source.Mistake(board, row, col, "no piece ever falls here");
        return cells;
    }

    // Pieces come in at the top of each column and wherever the map has a plus.
    private char Mark(int row, int col)
    {
        var mark = ways?[row, col] ?? '.';
        // In the top row there is nothing above to check, so a cell that is no hole gets its plus
        // at once.
        if (mark == '.') return !IsHole(row, col) && Enumerable.Range(0, row).All(above => IsHole(above, col)) ? '+' : '.';
        if (IsHole(row, col)) throw source.Mistake(ways!, row, col, "there is a hole");
        if (mark != '+' && !char.IsAsciiLetter(mark)) throw source.Mistake(ways!, row, col, $"{mark} is no way");
        // Pieces go down into a small letter's hole, but come out of a capital or plus from above.
        // The edge of the board serves as a hole too.
        var next = char.IsLower(mark) ? row + 1 : row - 1;
        if (next >= 0 && next < source.Height && !IsHole(next, col)) throw source.Mistake(ways!, row, col, "pieces vanish in the next cell, which must be a hole");
        // Called only for its check that the other end exists exactly once; the position isn't
        // needed yet.
        if (char.IsLower(mark)) Other(row, col, char.ToUpperInvariant(mark));
        if (char.IsUpper(mark)) Other(row, col, char.ToLowerInvariant(mark));
        return mark;
    }

    // A gap would run round in a circle, and the board would never come to rest.
    private void RefuseCircles()
    {
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
            {
                if (!char.IsLower(marks[row, col])) continue;
                // Starts at the exit and not at the entrance, so the entrance is marked only if
                // pieces get back to it.
                var exit = Other(row, col, char.ToUpperInvariant(marks[row, col]));
                Follow(exit.Row, exit.Col);
                if (reached[row, col]) throw source.Mistake(ways!, row, col, "what leaves here comes back");
                // Without this, cells from one trial would block the next one and hide unreachable
                // cells from Place.
                Array.Clear(reached);
            }
    }

    private (int Row, int Col) Other(int row, int col, char end)
    {
        var found = from r in Enumerable.Range(0, source.Height) from c in Enumerable.Range(0, Side) where ways![r, c] == end select (r, c);
        return found.ToArray() is [var one] ? one : throw source.Mistake(ways!, row, col, $"it needs one other end, {end}");
    }

    private void Follow(int row, int col)
    {
        // Stopping at reached cells also ends the recursion where paths meet.
        if (row < 0 || row >= source.Height || col is < 0 or >= Side || board[row, col] == '#' || reached[row, col]) return;
        reached[row, col] = true;
        Follow(row + 1, col);
        // Pieces fall straight through this kind of hole, but can't slide sideways out of it.
        if (board[row, col] == '_') return;
        if (!IsHole(row + 1, col - 1)) Follow(row + 1, col - 1);
        if (!IsHole(row + 1, col + 1)) Follow(row + 1, col + 1);
        if (!char.IsLower(marks[row, col])) return;
        var (otherRow, otherCol) = Other(row, col, char.ToUpperInvariant(marks[row, col]));
        Follow(otherRow, otherCol);
    }

    /// <summary>
    /// Everything outside the board counts as a hole, so callers may ask about neighbours without
    /// checking edges.
    /// </summary>
    private bool IsHole(int row, int col) => row < 0 || row >= source.Height || col is < 0 or >= Side || board[row, col] is '#' or '_';
}
