using System.Text.Json;

namespace Game.Tests;

/// <summary>
/// Writes the file of a level from small maps of any size, the upper row first, with the signs of content/levels. Besides, H V T P L
/// are special pieces.
/// </summary>
public sealed record LevelText(string Board)
{
    private static readonly Dictionary<char, string> Pieces = new()
    {
        ['.'] = "@#@#0#0", ['-'] = "K#@#0#0", ['#'] = "K#@#0#0", ['_'] = "K#@#0#0", ['L'] = "LB#0#0#0",
        ['1'] = "Box#0#0#0", ['2'] = "Box#0#1#0", ['3'] = "Box#0#2#0", ['4'] = "Box#0#3#0",
    };

    // "@" stands for 0.
    private static readonly Dictionary<char, string> CoverSigns = new()
    {
        ['.'] = "N#@#@#@", ['h'] = "Honey#0#0#0", ['H'] = "Honey#0#1#0", ['c'] = "Chain#0#0#0", ['C'] = "Chain#1#0#0", ['t'] = "Tile#0#0#0",
        ['i'] = "IceCake#0#3#1", ['j'] = "IceCake#3#6#2",
    };

    private static readonly Dictionary<char, string> GrassSigns = new()
    {
        ['.'] = "N#0", ['g'] = "G#@", ['G'] = "G#1", ['y'] = "GY#0", ['w'] = "Water#0",
    };

    public string Covers { get; init; } = "";
    public string Grass { get; init; } = "";

    /// <summary>"+" lets new pieces in, and what goes into "a" comes out at "A". Without this map nothing falls in.</summary>
    public string Ways { get; init; } = "";

    /// <summary>Signs of your own, such as ['m'] = "Bird", or "Owl 2" for one with two more layers.</summary>
    public Dictionary<char, string> Signs { get; init; } = [];

    /// <summary>Signs of one large piece each, or of one group, which has all cells with that sign. A drill has a number: "DrillA 10".</summary>
    public Dictionary<char, string> Large { get; init; } = [];

    public int Moves { get; init; } = 20;

    /// <summary>A fight: the first goal is the monster, and the three lower rows of the board belong to it.</summary>
    public bool IsMonster { get; init; }
    public Dictionary<string, int> Goals { get; init; } = new() { ["A"] = 99 };
    public string Colours { get; init; } = "ABCDE";

    /// <summary>What paper planes like best.</summary>
    public string[] PlaneTargets { get; init; } = [];

    public override string ToString()
    {
        var board = Rows(Board);
        var parts = new Dictionary<char, int>();
        var size = new { width = board[0].Length, height = board.Length };
        return JsonSerializer.Serialize(new
        {
            Objective = new { imove = Moves, levelTpye = 0, pveType = IsMonster ? 1 : 0, target = Goals, planeTarget = PlaneTargets },
            gemSpawnChance = Colours.ToDictionary(static colour => colour.ToString(), static _ => 100),
            board = new
            {
                visibleSize = size,
                cell = Layer(board, Ways, (sign, way) => sign switch { '#' => "N", '_' => "E", _ => "X" } + Mark(way)),
                top = Layer(board, Covers, static (_, cover) => CoverSigns[cover]),
                obj = Layer(board, "", (sign, _) => Large.TryGetValue(sign, out var large) ? Part(sign, large) : Signs.TryGetValue(sign, out var key) ? Small(key) : Pieces.GetValueOrDefault(sign, sign + "#0#0#0")),
                grass = Layer(board, Grass, static (_, grass) => GrassSigns[grass]),
            },
        });

        // Numbered as they are read, which is the order that the game wants.
        string Part(char sign, string key)
        {
            var index = parts.GetValueOrDefault(sign);
            parts[sign] = index + 1;
            return key.Split(' ') is [var drill, var number] ? $"{drill}#{index}#{(index == 0 ? number : 0)}#{(int)sign}" : $"{key}#{index}#0#{(int)sign}";
        }
    }

    private static string Small(string key) => key.Split(' ') is [var kind, var level] ? $"{kind}#0#{level}#0" : $"{key}#0#0#0";

    private static string Mark(char way) => way switch
    {
        '.' => "#@#0",
        '+' => "#S#0",
        >= 'a' => $"#I#{way - 'a' + 1}",
        _ => $"#O#{way - 'A' + 1}",
    };

    private static string[] Rows(string map) => map.Replace(" ", "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private static string[][] Layer(string[] board, string map, Func<char, char, string> write)
    {
        var marks = map == "" ? null : Rows(map);
        return [.. board.Select((row, r) => row.Select((sign, c) => write(sign, marks?[r][c] ?? '.')).ToArray())];
    }
}
