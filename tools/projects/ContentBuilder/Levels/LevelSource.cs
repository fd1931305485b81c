/*
 * Reads a level file line by line into maps, signs and settings, and throws a ContentException
 * with the line at the first mistake. The constructor tells the three kinds of line apart and
 * hands each to its own reader; they share the field line, which ReadMap moves past the rows it
 * has taken. Once the whole file is read, Complete checks the height of the maps and turns them
 * over for a fight. The compilers then read the result, and report their own mistakes through
 * Mistake.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuilder;

/// <summary>A level as designers write it: see content/levels/README.md.</summary>
internal sealed partial class LevelSource
{
    public const int Side = 9;

    /// <summary>Rows above the board that a monster takes.</summary>
    private const int MonsterRows = 3;

    private static readonly string[] MapNames = ["board", "grass", "covers", "ways", "first"];
    /// <summary>
    /// The position is what gets written for an ice cake, red being 0 and pink 4, so the order
    /// matters.
    /// </summary>
    private static readonly string[] Colours = ["red", "yellow", "blue", "green", "pink"];

    private readonly string file;
    /// <summary>
    /// The line being read, counted from 1 as in an editor.
    /// </summary>
    private int line;

    public LevelSource(string file)
    {
        this.file = file;
        // A line with nothing but a comment becomes empty, and so ends a map when it stands
        // between the rows.
        var lines = File.ReadAllLines(file).Select(text => Comment().Replace(text, "").Trim()).ToArray();
        for (line = 1; line <= lines.Length; line++)
        {
            var text = lines[line - 1];
            if (text == "") continue;
            // The order matters: ReadSetting refuses whatever it doesn't know, so maps and signs
            // have to be recognised before it.
            if (MapNames.Contains(text)) ReadMap(text, lines);
            else if (Sign().Match(text) is { Success: true } sign) ReadSign(sign.Groups[1].Value[0], sign.Groups[2].Value);
            else ReadSetting(text.Split(' ', 2, StringSplitOptions.TrimEntries));
        }
        // Number refuses 0, so 0 can only mean that the line is missing.
        if (Moves == 0) throw Mistake(1, "there is no line such as: moves 24");
        if (Goals.Count == 0) throw Mistake(1, "there is no line such as: goals Box, A 20");
        if (!Maps.ContainsKey("board")) throw Mistake(1, "there is no map: board");
        // Has to wait for the end of the file, because the goals decide whether this is a fight
        // and may stand below the maps. ToArray takes a copy, for Complete replaces entries of the
        // dictionary.
        foreach (var map in Maps.Values.Where(static map => map.Name != "first").ToArray()) Complete(map);
    }

    public int Moves { get; private set; }

    /// <summary>0 usual, 1 hard, 2 very hard.</summary>
    public int HardType { get; private set; }

    /// <summary>Goals with what is written behind them; null where the board tells the number.</summary>
    public List<(string Key, int? Count)> Goals { get; } = [];
    public int GoalLine { get; private set; } = 1;

    /// <summary>Colours with their weights.</summary>
    public List<(string Key, int? Count)> Weights { get; private set; } = [("A", null), ("B", null), ("C", null), ("D", null), ("E", null)];

    /// <summary>Pieces that fall in between the coloured ones: how many of a hundred, and how many at most on the board.</summary>
    public List<(string Key, int Percent, int Most)> Drops { get; } = [];

    /// <summary>What paper planes fly to first.</summary>
    public string[] PlaneTargets { get; private set; } = [];

    /// <summary>What Poppy explains before the first free move.</summary>
    public List<LessonStep> Lesson { get; } = [];

    public Dictionary<char, LevelSign> Signs { get; } = new()
    {
        ['A'] = new("A"), ['B'] = new("B"), ['C'] = new("C"), ['D'] = new("D"), ['E'] = new("E"),
        ['1'] = new("Box", 1), ['2'] = new("Box", 2), ['3'] = new("Box", 3), ['4'] = new("Box", 4)
    };

    public Dictionary<string, LevelMap> Maps { get; } = [];

    /// <summary>The level is a fight against a monster, which always comes first among the goals.</summary>
    public bool IsMonster => Goals[0].Key.StartsWith("Monster", StringComparison.Ordinal);

    /// <summary>
    /// Relies on Goals not being empty, which the constructor makes sure of before it first asks.
    /// </summary>
    public int Height => IsMonster ? Side + 1 : Side;

    public ContentException Mistake(int line, string text) => new(file, line, text);

    public ContentException Mistake(LevelMap map, int row, int col, string text) =>
        Mistake(map.Line + map.Written(row), $"{map.Name}, row {map.Written(row) + 1}, column {col + 1}: {text}");

    private void ReadMap(string name, string[] lines)
    {
        if (Maps.ContainsKey(name)) throw Mistake(line, $"there is a second map: {name}");
        var first = line + 1;
        var rows = lines.Skip(line).TakeWhile(row => row != "").Select(row => row.Replace(" ", "")).ToArray();
        line += rows.Length;
        for (var row = 0; row < rows.Length; row++)
            if (rows[row].Length != Side) throw Mistake(first + row, $"{name}, row {row + 1}: {rows[row].Length} cells instead of {Side}");
        Maps.Add(name, new LevelMap(name, first, rows));
    }

    /// <summary>The board of a monster stands on its head: pieces rise to the monster, whose own rows are the last.</summary>
    private void Complete(LevelMap map)
    {
        // In a fight the designer writes 10 - 3 = 7 rows, and the three of the monster are added
        // here.
        var expected = IsMonster ? Height - MonsterRows : Side;
        if (map.Rows.Length != expected) throw Mistake(map.Line - 1, $"{map.Name} has {map.Rows.Length} rows instead of {expected}");
        if (!IsMonster) return;
        // The added rows are holes on the board and empty in the other maps.
        var empty = new string(map.Name == "board" ? '#' : '.', Side);
        Maps[map.Name] = map with { Rows = [.. map.Rows.Reverse(), .. Enumerable.Repeat(empty, MonsterRows)], Turned = expected };
    }

    private void ReadSign(char sign, string meaning)
    {
        if (sign is '.' or '#' or '_' or '-') throw Mistake(line, $"{sign} has a meaning of its own");
        var words = meaning.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A later line replaces an earlier one, and the built-in letters and digits too.
        Signs[sign] = words switch
        {
            [var key] => new LevelSign(key),
            [var key, var number] => new LevelSign(key, Number(number)),
            ["IceCake", var colour, var number] when Colours.Contains(colour) => new LevelSign("IceCake", Number(number), $"{Array.IndexOf(Colours, colour)}"),
            _ => throw Mistake(line, $"\"{meaning}\" is not like: Owl 2")
        };
    }

    private void ReadSetting(string[] setting)
    {
        var (name, value) = (setting[0], setting.ElementAtOrDefault(1) ?? "");
        switch (name)
        {
            case "moves":
                Moves = Number(value);
                break;
            case "hard" or "very-hard" when value == "":
                HardType = name == "hard" ? 1 : 2;
                break;
            case "goals":
                // A second line of goals adds to the first, while a second line of colours
                // replaces it. Mistakes in goals then point to the later line.
                Goals.AddRange(List(value));
                GoalLine = line;
                break;
            case "colours":
                Weights = List(value);
                break;
            case "drops":
                // "Cake 8% most 3" becomes Cake, 8, 3; without "most" the last number is 0, which
                // stands for no limit.
                foreach (var entry in value.Split(',', StringSplitOptions.TrimEntries))
                    Drops.Add(Drop().Match(entry) is { Success: true } drop
                        ? (drop.Groups[1].Value, Number(drop.Groups[2].Value), drop.Groups[3].Success ? Number(drop.Groups[3].Value) : 0)
                        : throw Mistake(line, $"\"{entry}\" is not like: Cake 8% or Cake 8% most 3"));
                break;
            case "planes":
                PlaneTargets = value.Split(',', StringSplitOptions.TrimEntries);
                break;
            case "lesson":
                // Behind the type and the text, words and signs have to come in pairs: "on o tap
                // h" gives (on, o) and (tap, h), while a word without signs is refused.
                Lesson.Add(value.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var type, var text, .. var marks] && marks.Length % 2 == 0
                    ? new LessonStep(line, type, text, [.. marks.Chunk(2).Select(static mark => (mark[0], mark[1]))])
                    : throw Mistake(line, $"\"{value}\" is not like: ShowTips txt_lesson_owl on o"));
                break;
            default:
                throw Mistake(line, $"\"{string.Join(' ', setting)}\" is neither a setting nor a map");
        }
    }

    /// <summary>"Box, A 20"</summary>
    private List<(string, int?)> List(string value) =>
        [.. value.Split(',', StringSplitOptions.TrimEntries).Select(entry => entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [var key] => (key, (int?)null),
            [var key, var count] => (key, Number(count)),
            _ => throw Mistake(line, $"\"{entry}\" is not like: A 20")
        })];

    /// <summary>
    /// NumberStyles.None takes digits only, so "+5", "-1" and "1,000" fail, and so does a number
    /// too large for an int.
    /// </summary>
    private int Number(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0 ? number : throw Mistake(line, $"\"{text}\" is no number above 0");

    /// <summary>
    /// The slashes count only at the start or behind a space, so "a//b" stays whole.
    /// </summary>
    [GeneratedRegex(@"(^|\s)//.*")] private static partial Regex Comment();
    /// <summary>
    /// Just one character may stand before the equals sign, with a space on either side.
    /// </summary>
    [GeneratedRegex(@"^(\S) = (.+)$")] private static partial Regex Sign();
    [GeneratedRegex(@"^(\w+) (\d+)%(?: most (\d+))?$")] private static partial Regex Drop();
}
