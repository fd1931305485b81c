using Game.Tests;

namespace Soak;

/// <summary>Boards that no designer would draw: holes, boxes, special pieces and ways through anywhere.</summary>
internal static class RandomBoard
{
    private static readonly Dictionary<char, string> Pieces = new()
    {
        ['b'] = "Barrel", ['e'] = "Cake", ['l'] = "Lamp", ['p'] = "Pumpkin", ['s'] = "Shell", ['o'] = "Owl", ['c'] = "Coin", ['y'] = "Battery", ['S'] = "LBS",
        ['h'] = "Hat", ['k'] = "Pot", ['d'] = "SeedBox", ['f'] = "Flower", ['a'] = "Toas", ['m'] = "Bird", ['j'] = "JumpOwl",
        ['t'] = "Stone", ['r'] = "CBA", ['g'] = "CBD", ['i'] = "Pig", ['u'] = "UFO", ['n'] = "CC", ['q'] = "GA", ['x'] = "SP", ['z'] = "SPLB", ['v'] = "TD",
    };

    private static readonly string Obstacles = "1234" + string.Concat(Pieces.Keys.Where(char.IsLower));

    /// <summary>Goals for which some pieces bring more.</summary>
    private static readonly string[] Brought = ["E", "Pumpkin", "G", "Toas", "Flower", "Bird", "JumpOwl", "Battery", "UFO", "CC"];

    public static LevelText Make(Random dice)
    {
        var (rows, cols) = (dice.Next(4, 10), dice.Next(4, 10));
        var (holes, boxes, specials) = (dice.NextDouble() * 0.2, dice.NextDouble() * 0.3, dice.NextDouble() * (dice.Next(4) == 0 ? 0.7 : 0.1));
        var board = Map(() => Chance(holes) ? dice.Next(3) == 0 ? '_' : '#' : Chance(boxes) ? Obstacles[dice.Next(Obstacles.Length)] : Chance(specials) ? "HVTPLS"[dice.Next(6)] : '.');
        var ways = Map(static () => '.');
        for (var col = 0; col < cols; col++)
        {
            var top = Array.FindIndex(board, row => row[col] is not ('#' or '_'));
            if (top >= 0) ways[top][col] = '+';
        }
        if (dice.Next(3) == 0) Connect();
        var large = new LargePieces(dice, board);
        if (dice.Next(2) == 0) large.Strew(dice.Next(1, 9));
        var covered = dice.Next(3) == 0 ? dice.NextDouble() * 0.4 : 0;
        return new LevelText(Text(board))
        {
            Signs = Pieces,
            Large = large.Signs,
            Covers = Text(Cover()),
            Grass = Text(Map(() => dice.Next(30) switch { 0 => 'g', 1 => 'G', 2 => 'w', _ => '.' })),
            Ways = Text(ways), Moves = dice.Next(5, 30), Colours = "ABCDE"[..dice.Next(2, 6)],
            Goals = new(large.Signs.Values.Distinct().Where(static key => !key.Contains(' ')).Take(3).Select(static key => KeyValuePair.Create(key, 1))) { ["A"] = dice.Next(5, 60), [Brought[dice.Next(Brought.Length)]] = dice.Next(1, 20) },
        };

        bool Chance(double chance) => dice.NextDouble() < chance;

        char[][] Map(Func<char> sign) => [.. Enumerable.Range(0, rows).Select(_ => Enumerable.Range(0, cols).Select(_ => sign()).ToArray())];

        char[][] Cover()
        {
            var map = Map(() => Chance(covered) ? "cCht"[dice.Next(4)] : '.');
            // A curtain hides whole cells only.
            var (top, left, height, width) = (dice.Next(rows - 1), dice.Next(cols - 1), dice.Next(2, 4), dice.Next(1, 4));
            var curtain = Enumerable.Range(top, Math.Min(height, rows - top)).SelectMany(row => Enumerable.Range(left, Math.Min(width, cols - left)).Select(col => (row, col))).ToArray();
            if (covered > 0 && curtain.All(cell => !IsHole(cell.row, cell.col)))
                foreach (var (row, col) in curtain) map[row][col] = 'i';
            for (var row = 0; row < rows; row++)
                for (var col = 0; col < cols; col++)
                    if (IsHole(row, col)) map[row][col] = '.';
            return map;
        }

        bool IsHole(int row, int col) => board[row][col] is '#' or '_';

        // The lowest cell of one column leads to one further down in another, so that nothing goes round in circles.
        void Connect()
        {
            var (from, to) = (dice.Next(cols), dice.Next(cols));
            var entrance = Array.FindLastIndex(board, row => row[from] is not ('#' or '_'));
            var exit = entrance + 1;
            if (from == to || entrance < 0 || exit >= rows || board[exit][to] is '#' or '_' || ways[entrance][from] != '.' || ways[exit][to] != '.') return;
            board[entrance][to] = '#';
            (ways[entrance][from], ways[exit][to]) = ('a', 'A');
        }
    }

    private static string Text(char[][] map) => string.Join('\n', map.Select(static row => new string(row)));
}
