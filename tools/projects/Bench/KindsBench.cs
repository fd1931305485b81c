/*
 * Measures how long steps and pictures take while obstacles are being hit. Boards packs the kinds
 * onto as few boards as its simple search finds, Open starts the game on one board after another,
 * and GameSteps or Show plays it and calls HitAll at regular intervals. Each board gives a median,
 * and the slowest board decides the result. Since HitAll reaches the pieces through
 * GameManager.Instance, a board has to be played before the next one is opened.
 */
using Gallery;
using Soak;

namespace Bench;

/// <summary>Full boards that together have every kind of obstacle, all of them hit again and again.</summary>
internal static class KindsBench
{
    private const int Side = 9;
    private const int Hits = 8;

    /// <summary>Steps from one hit to the next.</summary>
    private const int Pause = 30;

    public static Result GameSteps(string data)
    {
        // Open yields lazily, and ToArray pulls one stage through the whole measurement before
        // asking for the next. Collecting the stages first would leave HitAll working on whichever
        // game GameManager.Instance then holds.
        var times = Open(data).Select(static stage =>
        {
            List<double> steps = [];
            for (var i = 0; i < Hits * Pause; i++)
            {
                // Hits fall on steps 0, 30 and so on up to 210, eight in all. The hit itself is
                // not timed, only the step that follows it.
                if (i % Pause == 0) HitAll();
                steps.Add(Timing.Median(1, stage.Step));
            }
            return Timing.Median([.. steps]);
        }).ToArray();
        return new Result("a step with all kinds on full boards", times.Max(), 1, "ms", $"{times.Length} boards");
    }

    /// <summary>In the real window, as a player sees it.</summary>
    public static Result Pictures(string data)
    {
        const string Name = "a picture of those boards in the real window";
        try
        {
            var times = Open(data).Select(Show).ToArray();
            return new Result(Name, times.Max(), Program.Smooth, "ms", $"{times.Length} boards");
        }
        catch (DesktopException)
        {
            // Without a display there is no number, and the result carries the reason instead.
            return new Result(Name, null, Program.Smooth, "ms", "needs a display");
        }
    }

    private static double Show(Stage stage)
    {
        List<double> times = [];
        using var window = new DesktopWindow("bench");
        window.PictureShown += time =>
        {
            // Counts pictures, not time: the first picture brings the first hit, and a display
            // that shows fewer pictures brings fewer hits.
            if (times.Count % Pause == 0) HitAll();
            times.Add(time.TotalMilliseconds);
        };
        // 8 hits times 30 pictures at 60 a second make 4 seconds.
        window.Run(stage, Hits * Pause / 60f);
        return Timing.Median([.. times]);
    }

    private static IEnumerable<Stage> Open(string data)
    {
        // The kinds are known once the game is.
        GameStart.Open(data);
        foreach (var board in Boards())
        {
            // A folder of its own for each board, so that none starts from what another has saved.
            var stage = SpecialBoard.Open(Path.Combine(data, Path.GetRandomFileName()), board);
            // Lets the board come to rest before anything is timed.
            for (var i = 0; i < 180; i++) stage.Step();
            yield return stage;
        }
    }

    /// <summary>
    /// Empty places are null and are skipped. Match pieces are not hit directly, so that the work
    /// falls on the obstacles.
    /// </summary>
    private static void HitAll()
    {
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && item.GetItemType() != ItemType.Match) item.TryExplode(new ExplodeData(ExplodeType.TNT, item.Point));
    }

    /// <summary>The large ones first, each where there is room. The upper row stays free, so that the board has moves.</summary>
    private static List<LevelText> Boards()
    {
        var kinds = BoardKind.All().OrderByDescending(static kind => kind.Size.Rows * kind.Size.Cols).ToList();
        List<LevelText> boards = [];
        while (kinds.Count > 0)
        {
            var board = Enumerable.Range(0, Side).Select(static _ => Enumerable.Repeat('.', Side).ToArray()).ToArray();
            var signs = new Dictionary<char, string>();
            // Put does the placing as well as the test: a kind that found room is removed, the
            // others wait for the next board. Each kind must fit into 8 rows and 9 columns, or the
            // outer loop would never end.
            kinds.RemoveAll(kind => Put(board, signs, kind));
            boards.Add(new LevelText(string.Join('\n', board.Select(static row => new string(row)))) { Large = signs, Ways = SpecialBoard.AllColumns, Goals = new() { ["A"] = 999 } });
        }
        return boards;
    }

    /// <summary>
    /// Takes the first free rectangle, from the second row down and from left to right. A kind of 2
    /// by 2 is tried with top from 1 to 7 and left from 0 to 7. False leaves board and signs
    /// untouched.
    /// </summary>
    private static bool Put(char[][] board, Dictionary<char, string> signs, BoardKind kind)
    {
        var (rows, cols) = kind.Size;
        for (var top = 1; top <= Side - rows; top++)
        {
            for (var left = 0; left <= Side - cols; left++)
            {
                var cells = Enumerable.Range(top, rows).SelectMany(row => Enumerable.Range(left, cols).Select(col => (row, col))).ToArray();
                if (cells.Any(cell => board[cell.row][cell.col] != '.')) continue;
                var sign = (char)('\u0100' + signs.Count);
                signs.Add(sign, kind.With(kind.Most));
                foreach (var (row, col) in cells) board[row][col] = sign;
                return true;
            }
        }
        return false;
    }
}
