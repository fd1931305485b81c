/*
 * Compiles the lesson lines of a level into JSON, or gives null if there are none. Each step goes
 * through Mark, which turns signs into marks on a grid as large as the board, and then through
 * Check, which tries out a swipe on the board map. Any mistake is thrown with the line of the
 * step.
 */
using System.Text.Json.Nodes;
using Game;

namespace ContentBuilder;

/// <summary>Turns the lesson of a level into the form that the game reads, and refuses what would leave the player helpless.</summary>
internal sealed class LessonCompiler(LevelSource source)
{
    private const int Side = LevelSource.Side;

    /// <summary>Rows above which Poppy is in nobody's way: below the bar of the goals, on the lower half of the board, and in a fight far from the monster.</summary>
    private const int TopRow = 8, MiddleRow = 4, FightRow = 8;

    /// <summary>Null for levels without a lesson.</summary>
    public string? Compile()
    {
        if (source.Lesson.Count == 0) return null;
        // The query is lazy: the steps are compiled, and their types checked, when the JsonObject
        // below is built. That is why Enum.Parse can come after it without a check.
        var steps = source.Lesson.Select((step, index) => KeyValuePair.Create($"Step{index + 1}", (JsonNode?)Compile(step)));
        var file = new JsonObject { ["iTutorialCount"] = source.Lesson.Count, ["TutorialList"] = new JsonObject(steps) };
        var taught = GameTutorialData.BoosterOf(Enum.Parse<TutorialType>(source.Lesson[0].Type));
        // Whoever is taught a tool may try it once for nothing.
        if (taught != BoosterType.None) (file["OpenBoosterType"], file[$"FreeCount{taught}"]) = ($"{taught}", 1);
        return file.ToJsonString();
    }

    private JsonObject Compile(LessonStep step)
    {
        if (!Enum.TryParse<TutorialType>(step.Type, out var type) || type is TutorialType.None or TutorialType.TutorialComplete2) throw source.Mistake(step.Line, $"there are no lessons called {step.Type}");
        if (step.Text != "-" && !Texts.Has(step.Text)) throw source.Mistake(step.Line, $"there is no text {step.Text}");
        var marks = new ItemTutorialType[source.Height, Side];
        foreach (var (word, signs) in step.Marks) Mark(step, word, signs, marks);
        // Flattens the grid row by row, so a cell has the index row * Side + col: 13 is row 1,
        // column 4.
        Check(step, type, [.. marks.Cast<ItemTutorialType>()]);
        return new JsonObject
        {
            ["TutorialType"] = step.Type,
            ["ShowPanel"] = step.Text == "-" ? 0 : 1,
            ["PanelText"] = step.Text == "-" ? "" : step.Text,
            ["PanelShowRow"] = source.IsMonster ? FightRow : type == TutorialType.ShowTarget ? MiddleRow : TopRow,
            ["TutorialItems"] = new JsonArray([.. Enumerable.Range(0, source.Height).Select(row => new JsonArray([.. Enumerable.Range(0, Side).Select(col => JsonValue.Create($"{marks[row, col]}"))]))])
        };
    }

    private void Mark(LessonStep step, string word, string signs, ItemTutorialType[,] marks)
    {
        for (var i = 0; i < signs.Length; i++)
        {
            // "on" and "tap" take any number of signs, while "swipe" takes the first as its start
            // and the second as its end; a third is refused.
            var mark = (word, i) switch
            {
                ("on", _) => ItemTutorialType.Enable,
                ("tap", _) => ItemTutorialType.Tap,
                ("swipe", 0) => ItemTutorialType.Swap1,
                ("swipe", 1) => ItemTutorialType.Swap2,
                _ => throw source.Mistake(step.Line, $"\"{word} {signs}\" is not like: on ab, tap a or swipe ab")
            };
            // Only the first map found with the sign is marked, in each cell that has it. The map
            // "first" is left out, for its rows are not those of the board and may be more than
            // the grid holds.
            if (source.Maps.Values.FirstOrDefault(map => map.Name != "first" && map.Rows.Any(row => row.Contains(signs[i]))) is not { } map) throw source.Mistake(step.Line, $"no map has {signs[i]}");
            for (var row = 0; row < map.Rows.Length; row++)
                for (var col = 0; col < Side; col++)
                    if (map[row, col] == signs[i]) marks[row, col] = mark;
        }
    }

    private void Check(LessonStep step, TutorialType type, ItemTutorialType[] marks)
    {
        var (from, to) = (Array.IndexOf(marks, ItemTutorialType.Swap1), Array.IndexOf(marks, ItemTutorialType.Swap2));
        var isSwipe = from >= 0;
        // Counting both marks catches a sign that stands in several cells. Two starts without an
        // end also count 2; there IsMatch refuses the missing end, which is -1.
        if (isSwipe && (marks.Count(static mark => mark is ItemTutorialType.Swap1 or ItemTutorialType.Swap2) != 2 || !IsMatch(from, to)))
            throw source.Mistake(step.Line, "the swipe has to lead from one open cell to the next, and bring three pieces of a colour together, or a square of four");
        var needsMove = type is TutorialType.Swap or TutorialType.ShowWaterTips or TutorialType.ShowHammerTouch or TutorialType.ShowArrowTouch or TutorialType.ShowCannonTouch;
        if (needsMove && !isSwipe && !marks.Contains(ItemTutorialType.Tap)) throw source.Mistake(step.Line, $"{type} needs something to tap or to swipe");
    }

    private bool IsCovered(int at) => source.Maps.TryGetValue("covers", out var covers) && covers[at / Side, at % Side] != '.';

    private bool IsMatch(int from, int to)
    {
        // Rows and columns are compared apart, for neighbouring indexes need not be neighbouring
        // cells: 8 and 9 are the end of row 0 and the start of row 1, at a distance of 1 + 8 = 9.
        if (to < 0 || IsCovered(from) || IsCovered(to) || Math.Abs(from / Side - to / Side) + Math.Abs(from % Side - to % Side) != 1) return false;
        return Matches(from) || Matches(to);

        bool Matches(int at) => Runs(at, 1, 0) || Runs(at, 0, 1) || IsSquare(at, -1, -1) || IsSquare(at, -1, 1) || IsSquare(at, 1, -1) || IsSquare(at, 1, 1);

        // Both ways from where a piece has come to
        bool Runs(int at, int down, int right) => 1 + Count(at, down, right) + Count(at, -down, -right) >= 3;

        // Counts equal colours next to the cell, without the cell itself. Pieces in columns 3 and
        // 4 give 2 for one that comes to column 5, and Runs makes that 3. A cell without a colour
        // gives 0.
        int Count(int at, int down, int right)
        {
            var (key, count) = (Key(at / Side, at % Side), 0);
            while (key is not null && Key(at / Side + down * (count + 1), at % Side + right * (count + 1)) == key) count++;
            return count;
        }

        // The two counts make sure that the cell has a colour, so the corner can't match as null
        // to null.
        bool IsSquare(int at, int down, int right) => Count(at, down, 0) > 0 && Count(at, 0, right) > 0 && Key(at / Side + down, at % Side + right) == Key(at / Side, at % Side);

        // As it is after the swap
        string? Key(int row, int col)
        {
            // Null beyond the board ends the loop in Count.
            if (row < 0 || row >= source.Height || col is < 0 or >= Side) return null;
            var at = row * Side + col;
            // Looks up the other cell of the swipe instead of changing the map. An open '.' has no
            // colour, since nobody knows what will fall there.
            at = at == from ? to : at == to ? from : at;
            return source.Signs.TryGetValue(source.Maps["board"][at / Side, at % Side], out var sign) && PieceKind.IsColour(sign.Key) ? sign.Key : null;
        }
    }
}
