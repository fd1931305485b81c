/*
 * Compiles one level into the JSON of its board, goals and weights, and throws at the first thing
 * that would spoil play. Compile builds the layers first, because placing covers and grass also
 * counts them, and Goals checks the numbers in the level against those counts. CompileFirst stands
 * apart and needs only the source. Mistakes are reported through the source, which knows the file
 * and its lines.
 */
using System.Text.Json.Nodes;
using Game;

namespace ContentBuilder;

/// <summary>Turns a level into the form that the game reads, and refuses what nobody could play.</summary>
internal sealed class LevelCompiler(LevelSource source)
{
    private const int Side = LevelSource.Side;
    private const int MostGoals = 4;
    private const string Coin = nameof(GoalType.Coin);

    private readonly LevelMap board = source.Maps["board"];
    private readonly PiecePlacer pieces = new(source);
    private readonly CoverPlacer covers = new(source);
    /// <summary>
    /// How many cells have each sign of the grass map. Grass adds to it on every call, so Compile
    /// may run only once on an instance.
    /// </summary>
    private readonly Dictionary<char, int> floor = [];

    public string Compile()
    {
        // These calls do more than build the layers: covers.Place and Grass fill the counts that
        // Goals reads below.
        var layers = new JsonObject
        {
            ["visibleSize"] = new JsonObject { ["width"] = Side, ["height"] = source.Height },
            ["cell"] = Rows(new WayPlacer(source).Place()),
            ["top"] = Rows(covers.Place()),
            ["obj"] = Rows(pieces.Place()),
            ["grass"] = Rows(Grass())
        };
        if (source.Drops.Count > 0) layers["itemInfo"] = Rows(Drops());
        CheckStart();
        var objective = new JsonObject { ["imove"] = source.Moves, ["levelTpye"] = source.HardType, ["target"] = Goals() };
        if (source.PlaneTargets.Length > 0) objective["planeTarget"] = new JsonArray([.. source.PlaneTargets.Select(key => JsonValue.Create(key))]);
        if (source.Drops.Count > 0)
        {
            // Of coins there are never enough.
            var needed = source.Drops.Where(drop => drop.Key != Coin && source.Goals.Exists(goal => goal.Key == drop.Key));
            objective["targetDrop"] = new JsonArray([.. needed.Select(drop => JsonValue.Create(drop.Key))]);
            // A Most of 0 means that no limit was written, so such a drop gets no entry.
            objective["maxCount"] = new JsonObject(source.Drops.Where(drop => drop.Most > 0).Select(drop => KeyValuePair.Create(drop.Key, (JsonNode?)drop.Most)));
        }
        if (source.IsMonster) objective["pveType"] = 1;
        return new JsonObject { ["Objective"] = objective, ["gemSpawnChance"] = Weights(), ["board"] = layers }.ToJsonString();
    }

    /// <summary>The pieces that fall in first, or null.</summary>
    public string? CompileFirst()
    {
        // This map may have any number of rows and is never turned over, not even in a fight.
        if (!source.Maps.TryGetValue("first", out var map)) return null;
        var rows = map.Rows.Select((row, r) => new JsonArray([.. row.Select((sign, c) => JsonValue.Create(sign == '.' ? "@" : Falling(map, r, c)))]));
        return new JsonObject { ["Items"] = new JsonArray([.. rows]) }.ToJsonString();
    }

    private JsonArray Rows(string[,] cells) =>
        new([.. Enumerable.Range(0, source.Height).Select(row => new JsonArray([.. Enumerable.Range(0, Side).Select(col => JsonValue.Create(cells[row, col]))]))]);

    /// <summary>
    /// Only the key is written; a number given to the sign plays no part here.
    /// </summary>
    private string Falling(LevelMap map, int row, int col) =>
        source.Signs.TryGetValue(map[row, col], out var sign) && PieceKind.Of(sign.Key) is { CanFall: true } ? sign.Key : throw source.Mistake(map, row, col, $"{map[row, col]} can't fall");

    private string[,] Grass()
    {
        var cells = new string[source.Height, Side];
        var map = source.Maps.GetValueOrDefault("grass");
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
            {
                // Without a grass map each sign is '.', so the errors below, which use the map,
                // are not reached.
                var sign = map?[row, col] ?? '.';
                if (sign != '.' && board[row, col] is '#' or '_') throw source.Mistake(map!, row, col, "there is a hole");
                // Water may lie below these pieces; only what has to be cut may not.
                if (sign is 'g' or 'G' or 'y' && source.Signs.TryGetValue(board[row, col], out var piece) && piece is { Key: "SeedBox" or "Toas" or "Hat" or "Pot" })
                    throw source.Mistake(map!, row, col, $"grass below {board[row, col]} can never be cut, for it stays");
                floor[sign] = floor.GetValueOrDefault(sign) + 1;
                cells[row, col] = sign switch
                {
                    '.' => "N#0",
                    'g' => "G#0",
                    'G' => "G#1",
                    'y' => "GY#0",
                    'w' => "Water#0",
                    _ => throw source.Mistake(map!, row, col, $"{sign} is no grass")
                };
            }
        return cells;
    }

    private string[,] Drops()
    {
        // What the drops leave of 100 goes to "@". Cake 8% and Coin 5% give "Cake:8#Coin:5#@:87",
        // the same text in every cell. Exactly 100% is allowed and leaves "@:0".
        var left = 100 - source.Drops.Sum(drop => drop.Percent);
        foreach (var (key, _, _) in source.Drops)
            if (PieceKind.Of(key) is not { CanFall: true }) throw source.Mistake(1, $"drops: {key} can't fall");
        if (left < 0) throw source.Mistake(1, "drops: more than 100%");
        var text = string.Concat(source.Drops.Select(drop => $"{drop.Key}:{drop.Percent}#")) + $"@:{left}";
        var cells = new string[source.Height, Side];
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
                cells[row, col] = text;
        return cells;
    }

    private JsonObject Weights()
    {
        if (source.Weights.Count < 2 || source.Weights.Exists(colour => !PieceKind.IsColour(colour.Key))) throw source.Mistake(1, "colours: two or more of A, B, C, D, E");
        // A colour without a number weighs 100, so "A 50, B" gives A 50 and B 100.
        return new JsonObject(source.Weights.Select(colour => KeyValuePair.Create(colour.Key, (JsonNode?)(colour.Count ?? 100))));
    }

    private JsonObject Goals()
    {
        var goals = new JsonObject();
        foreach (var (key, count) in source.Goals)
        {
            // The game would count both at once for the first, and wait for the other for ever.
            if (goals.Select(static goal => goal.Key).FirstOrDefault(other => Counted(other) == Counted(key)) is { } twin)
                throw Mistake(twin == key ? $"{key} stands there twice" : $"{twin} and {key} count the same pieces");
            goals[key] = Count(key, count);
        }
        // These come by themselves with what brings them.
        var implied = Implies("Bush", "G") + Implies("Flower", "GY") + Implies("BN", "Bird");
        // Bush, Flower and A are three goals but bring G and GY, which makes 5 and is refused.
        // Bush, G, A and B make 4, because G is already there and is not counted again.
        if (goals.Count + implied > MostGoals) throw Mistake($"there is room for {MostGoals}, with those that Bush, Flower and BN bring");
        return goals;

        int Implies(string key, string brought) => goals.ContainsKey(key) && !goals.ContainsKey(brought) ? 1 : 0;
    }

    /// <summary>How many of a goal there are to do, as the game will count them.</summary>
    private int Count(string key, int? written)
    {
        // And binds tighter than or: either a known Monster goal or a colour. The board can't tell
        // the number for these, so it has to be written.
        if (key.StartsWith("Monster", StringComparison.Ordinal) && Enum.TryParse<GoalType>(key, out _) || PieceKind.IsColour(key))
            return written ?? throw Mistake($"{key} needs a number");
        // A number written behind coins is ignored.
        if (key == Coin) return 0;
        // Finds how many the board holds and whether more can appear during play. If more can, the
        // count on the board is no limit and the level has to name a number; otherwise that count
        // is both the default and the most one may ask for.
        var (there, isMore) = key switch
        {
            "G" => (floor.GetValueOrDefault('g') + floor.GetValueOrDefault('G'), pieces.Count("SeedBox") > 0),
            "GY" => (floor.GetValueOrDefault('y'), false),
            "Water" => (board.Rows.Sum(row => row.Count(sign => sign is not ('#' or '_'))) - floor.GetValueOrDefault('w'), false),
            "Honey" or "Tile" => (covers.Covers.GetValueOrDefault(key), false),
            "Battery" => (pieces.Count("Charger"), false),
            _ => Supply(key)
        };
        if (key == "G" && isMore && there > 0) throw Mistake("seed boxes sow as many as it says, so none may grow there yet");
        if (isMore) return written ?? throw Mistake($"{key} needs a number, for there will be more of them");
        if (there == 0) throw Mistake($"there is no {key} on the board");
        // With no number written the comparison with null is false, and the count of the board is
        // used.
        if (written > there) throw Mistake($"{key} {written}: the board has only {there}");
        return written ?? there;
    }

    /// <summary>What the pieces on the board are worth for their goal, and whether more will come.</summary>
    private (int There, bool IsMore) Supply(string key)
    {
        // The pattern also refuses keys that PieceKind doesn't know.
        if (PieceKind.Of(key) is not { Units: > 0 } kind) throw Mistake($"{key} can't be a goal");
        var there = pieces.Pieces.Where(piece => Counted(piece.Key) == Counted(key)).Sum(static piece => piece.Value);
        var isGiven = pieces.Pieces.Keys.Any(piece => PieceKind.Of(piece)!.Gives == key);
        // A piece may be worth several units: pieces that add up to 3, at 2 units each, give 6. A
        // map "first" counts as more to come, whatever stands in it.
        return (there * kind.Units, isGiven || source.Drops.Exists(drop => drop.Key == key) || source.Maps.ContainsKey("first"));
    }

    /// <summary>What a goal stands for: every colour of a coloured box counts, and so on, and hats throw pink pieces.</summary>
    private static string Counted(string key) => key switch { ['C', 'B', _] => "CB", ['C', 'L', _] => "CL", ['S', 'o', 'd', 'a', ..] => "Soda", "Hat" => "E", _ => key };

    /// <summary>There must be something to swap, and nothing that goes off by itself.</summary>
    private void CheckStart()
    {
        // Counts places where three swappable cells lie side by side in a row. A run of three
        // gives 1 and a run of four gives 2, so one run of four is enough.
        var free = 0;
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
            {
                if (IsFree(row, col) && IsFree(row, col + 1) && IsFree(row, col + 2)) free++;
                // An open '.' is no colour, so neighbouring open cells are not taken for a match.
                if (!PieceKind.IsColour(board[row, col].ToString())) continue;
                // Looking right and down is enough, since each match is found from its upper left
                // cell.
                if (IsSame(row, col, 0, 1) && IsSame(row, col, 0, 2) || IsSame(row, col, 1, 0) && IsSame(row, col, 2, 0) || IsSame(row, col, 0, 1) && IsSame(row, col, 1, 0) && IsSame(row, col, 1, 1))
                    throw source.Mistake(board, row, col, "here pieces match before the first move");
            }
        if (free < 2) throw source.Mistake(board.Line, "there is hardly anything to swap");

        bool IsFree(int row, int col) => col < Side && (board[row, col] == '.' || PieceKind.IsColour(board[row, col].ToString()));
        bool IsSame(int row, int col, int down, int right) => row + down < source.Height && col + right < Side && board[row + down, col + right] == board[row, col];
    }

    private ContentException Mistake(string text) => source.Mistake(source.GoalLine, $"goals: {text}");
}
