/*
 * Lays pieces that cover several cells onto a board of signs, by writing one sign into all cells
 * of a piece. Strew draws shape and size, and Put draws place and key and writes into the caller's
 * own array. Signs then tells which key each sign stands for.
 */
namespace Soak;

/// <summary>Strews large pieces over a random board. Each gets a sign of its own.</summary>
internal sealed class LargePieces(Random dice, char[][] board)
{
    private const char FirstSign = '\u0100';

    private static readonly string[] Squares = ["Fridge", "FC", "Charger", "Bush", "S", "Soda", "SodaG", "Hamster", "BN", "FW"], Lines = ["Wood", "SC"], Groups = ["Bomb", "Gourd"], Blocks = ["CLA", "CLC", "CLE"], Drills = ["DrillA 3", "DrillB 9"];

    public Dictionary<char, string> Signs { get; } = [];

    /// <summary>
    /// Makes count attempts; one that Put turns down isn't repeated, so fewer pieces may lie there
    /// in the end.
    /// </summary>
    public void Strew(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (rows, cols) = (dice.Next(1, 4), dice.Next(1, 4));
            switch (dice.Next(5))
            {
                case 0:
                    Put(Squares, 2, 2);
                    break;
                case 1:
                    if (dice.Next(2) == 0) Put(Lines, rows + 1, 1);
                    else Put(Lines, 1, cols + 1);
                    break;
                case 2:
                    Put(Blocks, 3, 3);
                    break;
                case 3:
                    Put(Drills, rows == 1 ? 2 : 1, rows == 1 ? 1 : 2);
                    break;
                default:
                    Put(Groups, rows, cols);
                    break;
            }
        }
    }

    private void Put(string[] keys, int rows, int cols)
    {
        if (rows > board.Length || cols > board[0].Length) return;
        var (top, left) = (dice.Next(board.Length - rows + 1), dice.Next(board[0].Length - cols + 1));
        var cells = Enumerable.Range(top, rows).SelectMany(row => Enumerable.Range(left, cols).Select(col => (Row: row, Col: col))).ToArray();
        // Signs from FirstSign on belong to pieces laid earlier, so none is overwritten.
        if (cells.Any(cell => board[cell.Row][cell.Col] is '#' or '_' or >= FirstSign)) return;
        var sign = (char)(FirstSign + Signs.Count);
        Signs.Add(sign, keys[dice.Next(keys.Length)]);
        foreach (var (row, col) in cells) board[row][col] = sign;
    }
}
