using Game.Tests;

namespace Soak;

/// <summary>Boards that no designer would draw: holes, boxes, special pieces and ways through anywhere.</summary>
internal static class RandomBoard
{
    /// <summary>Goals for which some pieces bring more.</summary>
    private static readonly string[] Brought = ["E", "Pumpkin", "G", "Toas", "Flower", "Bird", "JumpOwl", "Battery", "UFO", "CC"];

    /// <summary>The level, and those of its goals for which all pieces lie on the board from the start.</summary>
    public static (LevelText Level, IReadOnlyCollection<string> Lying) Make(Random dice)
    {
        var isFight = dice.Next(8) == 0;
        var (rows, cols) = isFight ? (dice.Next(4, 8), 9) : (dice.Next(4, 10), dice.Next(4, 10));
        var (holes, boxes, specials) = (dice.NextDouble() * 0.2, dice.NextDouble() * 0.3, dice.NextDouble() * (dice.Next(4) == 0 ? 0.7 : 0.1));
        var pieces = new StrewnPieces(dice);
        var board = Map(() => Chance(holes) ? dice.Next(3) == 0 ? '_' : '#' : Chance(boxes) ? pieces.Small() : Chance(specials) ? pieces.Special() : '.');
        var ways = Map(static () => '.');
        for (var col = 0; col < cols; col++)
        {
            var top = Array.FindIndex(board, row => row[col] is not ('#' or '_'));
            if (top >= 0) ways[top][col] = '+';
        }
        if (dice.Next(3) == 0)
            for (var way = 0; way < 3; way++) Connect(way);
        if (dice.Next(2) == 0) pieces.StrewLarge(board, dice.Next(1, 9));
        var goals = pieces.CountGoals(board).Values.ToArray();
        dice.Shuffle(goals);
        var lying = goals.Take(isFight ? 0 : 2).ToDictionary(static goal => goal.Key, static goal => goal.Count);
        var covered = dice.Next(3) == 0 ? dice.NextDouble() * (dice.Next(3) == 0 ? 0.9 : 0.4) : 0;
        var level = new LevelText(Text(board, '#'))
        {
            Signs = pieces.Signs,
            Large = pieces.Large,
            Covers = Text(Cover()),
            Grass = Text(Map(() => dice.Next(30) switch { 0 => 'g', 1 => 'G', 2 => 'w', _ => '.' })),
            Ways = Text(ways), Moves = dice.Next(5, 30), Colours = "ABCDE"[..dice.Next(2, 6)],
            IsMonster = isFight,
            Goals = isFight ? new() { [$"Monster{dice.Next(1, 4)}"] = dice.Next(10, 200) } : Goals(),
        };
        return (level, lying.Keys);

        // What lies there, something that may have to be brought, and pieces of a colour. Each counter knows one kind.
        Dictionary<string, int> Goals()
        {
            var goals = new Dictionary<string, int> { ["A"] = dice.Next(5, 60) };
            foreach (var (key, count) in lying) goals.Add(key, count);
            var brought = Brought[dice.Next(Brought.Length)];
            if (!goals.Keys.Any(goal => DataManage.GetGoalNameByKey(goal) == DataManage.GetGoalNameByKey(brought))) goals.Add(brought, dice.Next(1, 20));
            return goals;
        }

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

        // In a fight the lower rows belong to the monster.
        string Text(char[][] map, char below = '.') =>
            string.Join('\n', map.Select(static row => new string(row)).Concat(Enumerable.Repeat(new string(below, cols), isFight ? 3 : 0)));

        bool IsHole(int row, int col) => board[row][col] is '#' or '_';

        // The lowest cell of one column leads to one further down in another, so that nothing goes round in circles.
        void Connect(int way)
        {
            var (from, to) = (dice.Next(cols), dice.Next(cols));
            var entrance = Array.FindLastIndex(board, row => row[from] is not ('#' or '_'));
            var exit = entrance + 1;
            if (from == to || entrance < 0 || exit >= rows || board[exit][to] is '#' or '_' || ways[entrance][from] != '.' || ways[exit][to] != '.') return;
            board[entrance][to] = '#';
            (ways[entrance][from], ways[exit][to]) = ((char)('a' + way), (char)('A' + way));
        }
    }
}
