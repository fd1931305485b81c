/*
 * Holds a level while it is drawn and turns it into the text of a level file. Three maps of the
 * same size lie over each other: board for pieces and holes, grass for the floor, covers for what
 * lies on top. The Put methods write signs into them, and Sign remembers in one shared table what
 * each sign means. ToString writes the settings, then that table, then the maps.
 */
using System.Text;

namespace Levels;

/// <summary>A board that is being drawn, and the level file that comes of it.</summary>
internal sealed class Sketch
{
    /// <summary>
    /// A to E are missing because Colours uses these letters for plain colours.
    /// </summary>
    private const string PieceSigns = "abcdefghijklmnopqrstuvwxyzFGHIJKLMNOPQRSTUVWXYZ", CurtainSigns = "ijklmnopqr";

    private readonly char[][] board, grass, covers;
    private readonly string[]? ways;
    private readonly Dictionary<char, string> signs = [];

    public Sketch(Shape outline)
    {
        // Rows are copied, since the same outline serves many sketches and Put writes into the
        // board.
        board = [.. outline.Rows.Select(static row => row.ToCharArray())];
        (grass, covers) = (Empty(), Empty());
        ways = outline.Ways;

        char[][] Empty() => [.. board.Select(static row => new string('.', row.Length).ToCharArray())];
    }

    public string Comment { get; set; } = "";
    public int Moves { get; set; } = 26;
    public string Colours { get; set; } = "ABCD";

    /// <summary>With their numbers where the board doesn't tell them.</summary>
    public List<(string Key, int? Count)> Goals { get; } = [];

    public HashSet<string> Planes { get; } = [];

    public int Height => board.Length;

    /// <summary>Cells on which pieces can be swapped.</summary>
    public int Free => All().Count(cell => IsFree(cell) && covers[cell.Row][cell.Col] == '.');

    /// <summary>
    /// The bounds come first, so cells beyond the edge count as holes and IsFree can be asked about
    /// them too. IsBare and IsCovered look straight into their maps and need a cell on the board.
    /// </summary>
    public bool IsHole(Cell cell) => cell.Row < 0 || cell.Row >= Height || cell.Col is < 0 or > 8 || board[cell.Row][cell.Col] is '#' or '_';

    /// <summary>A plain colour lies there.</summary>
    public bool IsFree(Cell cell) => !IsHole(cell) && board[cell.Row][cell.Col] == '.';

    public bool IsBare(Cell cell) => grass[cell.Row][cell.Col] == '.';

    public bool IsCovered(Cell cell) => covers[cell.Row][cell.Col] != '.';

    /// <summary>New pieces come in here.</summary>
    public bool IsTop(Cell cell) => Enumerable.Range(0, cell.Row).All(row => IsHole(new Cell(row, cell.Col))) || ways?[cell.Row][cell.Col] is >= 'A' and <= 'Z';

    public IEnumerable<Cell> All() => from row in Enumerable.Range(0, Height) from col in Enumerable.Range(0, 9) select new Cell(row, col);

    public void PutGrass(IEnumerable<Cell> cells, char sign) => Fill(grass, cells, sign);

    public void PutCover(IEnumerable<Cell> cells, char sign) => Fill(covers, cells, sign);

    public void PutCurtain(Cell[] cells, string meaning) => Fill(covers, cells, Sign(cells, meaning, CurtainSigns, covers, isGroup: true));

    /// <summary>Large pieces of a kind that touch each other get signs of their own, groups always.</summary>
    public void Put(Cell[] cells, string meaning, bool isGroup) => Fill(board, cells, Sign(cells, meaning, char.ToLowerInvariant(meaning[0]) + PieceSigns, board, isGroup));

    public override string ToString()
    {
        // The comment stands first so that a line break precedes "moves"; Retuning looks for that
        // whole line, breaks included, to replace the number.
        var text = new StringBuilder($"// {Comment}\nmoves {Moves}\ngoals {string.Join(", ", Goals.Select(static goal => goal.Count is { } count ? $"{goal.Key} {count}" : goal.Key))}\n");
        text.Append($"colours {string.Join(", ", Colours.Select(colour => colour == 'E' && Goals.Exists(static goal => goal.Key == "Hat") ? "E 30" : $"{colour}"))}\n");
        if (Planes.Count > 0) text.Append($"planes {string.Join(", ", Planes)}\n");
        foreach (var (sign, meaning) in signs) text.Append($"{sign} = {meaning}\n");
        Write("board", board);
        if (grass.Any(static row => row.Any(static sign => sign != '.'))) Write("grass", grass);
        if (covers.Any(static row => row.Any(static sign => sign != '.'))) Write("covers", covers);
        if (ways is not null) Write("ways", [.. ways.Select(static row => row.ToCharArray())]);
        return text.ToString();

        void Write(string name, char[][] map) => text.Append($"\n{name}\n{string.Concat(map.Select(static row => string.Join(' ', row) + '\n'))}");
    }

    private char Sign(Cell[] cells, string meaning, string from, char[][] map, bool isGroup)
    {
        // Boxes have fixed digits and never enter the table: "Box" is 1, and a meaning that ends
        // in 3 is 3.
        if (meaning.StartsWith("Box", StringComparison.Ordinal)) return meaning == "Box" ? '1' : meaning[^1];
        // Signs next to the new piece, without its own cells. Were a large piece to take the sign
        // of a neighbour of its kind, the two would run together on the map.
        var near = cells.SelectMany(static cell => cell.Around).Except(cells).Where(cell => cell.Row >= 0 && cell.Row < Height && cell.Col is >= 0 and <= 8).Select(cell => map[cell.Row][cell.Col]).ToHashSet();
        foreach (var (known, what) in signs)
            if (what == meaning && !isGroup && (cells.Length == 1 || !near.Contains(known))) return known;
        // A piece prefers its own first letter: once "Cake" has c, "CC" gets a, if that is free.
        // First throws when no sign is left.
        var sign = from.First(candidate => !signs.ContainsKey(candidate));
        signs.Add(sign, meaning);
        return sign;
    }

    private static void Fill(char[][] map, IEnumerable<Cell> cells, char sign)
    {
        foreach (var cell in cells) map[cell.Row][cell.Col] = sign;
    }
}
