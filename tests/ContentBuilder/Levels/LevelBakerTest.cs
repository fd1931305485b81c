/*
 * Bakes levels written as text maps and checks the JSON that comes out, the lesson file beside it,
 * or the mistake that is reported. A test passes the whole level text to Bake, which stores it as
 * level 7 in a temporary folder, runs LevelBaker and parses the result. Faulty levels end in a
 * ContentException whose Line counts from 1 in that text, so the line breaks in the test strings
 * matter. xUnit makes a new instance for each test case, so no two cases share a folder.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Game;

namespace ContentBuilder.Tests;

public sealed class LevelBakerTest : IDisposable
{
    /// <summary>
    /// One row of nine open cells without its line break, which the tests add themselves.
    /// </summary>
    private const string Open = ". . . . . . . . .";

    private readonly string folder = Directory.CreateTempSubdirectory("levels").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void MapsBecomeLayersWithPiecesCoversAndWays()
    {
        var level = Bake("""
            moves 24                     // and a comment
            goals Box, Fridge, E 12, G
            colours A, B 50, E
            drops Cake 6% most 3
            F = Fridge
            w = Wood
            i = IceCake blue 9
            very-hard

            board
            # . . . . . . . #
            . 3 F F w w w . .
            . 1 F F . . . . .
            # . . . . . . . .
            # # . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .

            covers
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . C H . . . . . .
            i i . . . . . . .
            i i . . . . . . .
            . . . . . . . . .

            grass
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . g G . . .

            ways
            . . . . . . . . .
            . . . . . . . . .
            a . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            A . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .

            """);

        // Box and G have no number among the goals, so theirs come from the maps: two box cells
        // and two grass cells. E keeps the 12 it was given, and "most 3" becomes the maxCount of
        // Cake.
        Assert.Equal("""{"imove":24,"levelTpye":2,"target":{"Box":2,"Fridge":9,"E":12,"G":2},"targetDrop":[],"maxCount":{"Cake":3}}""", level["Objective"]!.ToJsonString());
        // A colour without a number gets 100.
        Assert.Equal("""{"A":100,"B":50,"E":100}""", level["gemSpawnChance"]!.ToJsonString());
        Assert.Equal("N#@#0 X#S#0 X#S#0 X#S#0 X#S#0 X#S#0 X#S#0 X#S#0 N#@#0", Row("cell", 0));
        // S marks the topmost open cell of a column. Column 0 starts with a hole, so its S is in
        // row 1, where the cell to the right is already an ordinary one.
        Assert.Equal("X#S#0 X#@#0", Row("cell", 1)[..11]);
        Assert.Equal(("X#I#1", "X#O#1"), (Row("cell", 2)[..5], Row("cell", 5)[..5]));
        // The cells of a large piece are numbered row by row: the fridge has 0 and 1 here and 2
        // and 3 in the next row. A digit on the map is a box, stored one lower, so 3 becomes 2.
        Assert.Equal("@#@#0#0 Box#0#2#0 Fridge#0#0#0 Fridge#1#0#0 Wood#0#0#1 Wood#1#0#1 Wood#2#0#1 @#@#0#0 @#@#0#0", Row("obj", 1));
        Assert.Equal("@#@#0#0 Box#0#0#0 Fridge#2#0#0 Fridge#3#0#0", Row("obj", 2)[..43]);
        Assert.Equal("N#0#0#0 Chain#1#0#0 Honey#0#1#0", Row("top", 5)[..31]);
        Assert.Equal("IceCake#2#9#1 IceCake#2#9#1 N#0#0#0", Row("top", 7)[..35]);
        Assert.Equal("N#0 N#0 N#0 N#0 G#0 G#1 N#0 N#0 N#0", Row("grass", 8));
        // What the 6% of Cake leaves over, 94, goes to @.
        Assert.Equal("Cake:6#@:94", Row("itemInfo", 0)[..11]);

        // Joins the cells of one row, counted from 0, with spaces, so that a test can compare just
        // the beginning of a row.
        string Row(string layer, int row) => string.Join(' ', level["board"]![layer]![row]!.Deserialize<string[]>()!);
    }

    /// <summary>Their goal counts upwards from nothing, so it never asks for more of them.</summary>
    [Fact]
    public void CoinsFallInFromTheFirstMoveOn()
    {
        // The 24 must turn up in maxCount only, and the target must stay 0.
        var level = Bake($"moves 9\ngoals Coin\ndrops Coin 20% most 24\n\nboard\n{string.Concat(Enumerable.Repeat(Open + '\n', 9))}");
        Assert.Equal("""{"imove":9,"levelTpye":0,"target":{"Coin":0},"targetDrop":[],"maxCount":{"Coin":24}}""", level["Objective"]!.ToJsonString());
    }

    [Fact]
    public void TheMapOfAMonsterIsTurnedOverAndGetsRoomForIt()
    {
        // Seven rows go in and ten come out. The rows are turned over, so row 0 with the A lands
        // in row 6 and the last row with its two holes becomes row 0; rows 7 to 9 are added as
        // holes.
        var level = Bake($"moves 9\ngoals Monster2 50\n\nboard\nA . . . . . . . .\n{string.Concat(Enumerable.Repeat(Open + '\n', 5))}# . . . . . . . #\n");
        Assert.Equal(1, (int)level["Objective"]!["pveType"]!);
        Assert.Equal(("N#@#0 X#S#0", "X#S#0 X#@#0", "N#@#0 N#@#0"), (Row("cell", 0)[..11], Row("cell", 1)[..11], Row("cell", 7)[..11]));
        Assert.Equal(("A#0#0#0", 10), (Row("obj", 6)[..7], level["board"]!["cell"]!.AsArray().Count));

        string Row(string layer, int row) => string.Join(' ', level["board"]![layer]![row]!.Deserialize<string[]>()!);
    }

    [Theory]
    [InlineData("goals Box", ". . . x . . . . .", 9, "board, row 2, column 4: nobody says what x is")]
    [InlineData("goals Box", "# # # . . . . . .\n# . . . . . . . .\n# # # . . . . . .", 12, "row 5, column 2: no piece ever falls")]
    [InlineData("goals Box", ". . . . . . . .", 9, "8 cells instead of 9")]
    [InlineData("goals Box", Open, 2, "there is no Box")]
    [InlineData("goals Box 3", "1 1 . . . . . . .", 2, "the board has only 2")]
    [InlineData("goals A", Open, 2, "A needs a number")]
    [InlineData("goals Chain", Open, 2, "can't be a goal")]
    [InlineData("goals CBA, CBC", "r r k . . . . . .", 2, "CBA and CBC count the same")]
    [InlineData("goals E 20, Hat 9", "h . . . . . . . .", 2, "E and Hat count the same")]
    [InlineData("goals Bush, A 1, B 1, C 1", "b b . . . . . . .\nb b . . . . . . .", 2, "room for 4")]
    [InlineData("goals A 5", ". b b . . . . . .\n. b . . . . . . .", 9, "2 x 2")]
    [InlineData("goals A 5", ". A A . . . . . .\n. A A . . . . . .", 9, "match before the first move")]
    [InlineData("gaols A 5", Open, 2, "neither a setting nor a map")]
    public void MistakesAreToldWithTheirPlace(string goals, string rows, int line, string told)
    {
        // Fills the board up to nine rows: one is fixed, the given rows follow, and these are the
        // rest.
        var maps = string.Join('\n', Enumerable.Repeat(Open, 9 - 1 - rows.Split('\n').Length));
        // If the given rows begin with a hole, the fixed first row gets the same three holes. With
        // an open first row, the cell in row 3 would no longer be the topmost of its column.
        var mistake = Assert.Throws<ContentException>(() => Bake($"moves 20\n{goals}\nb = Bush\nr = CBA\nk = CBC\nh = Hat\nboard\n{(rows[0] == '#' ? "# # # . . . . . ." : Open)}\n{rows}\n{maps}\n"));

        Assert.Equal(line, mistake.Line);
        Assert.Contains(told, mistake.Message);
    }

    [Fact]
    public void WhatSeedBoxesSowIsntThereYet()
    {
        var open = string.Concat(Enumerable.Repeat(Open + '\n', 8));
        // The level has both a seed box and a cell of grass on its map, and that pairing is
        // refused.
        var mistake = Assert.Throws<ContentException>(() => Bake($"moves 20\ngoals G 6\ns = SeedBox\n\nboard\ns . . . . . . . .\n{open}\ngrass\n. . g . . . . . .\n{open}"));
        Assert.Contains("seed boxes sow", mistake.Message);
    }

    /// <summary>
    /// Swaps must make a match. On this board x is a C above y, an A that stands right of two Cs,
    /// so swapping them gives three in a row. Swapping k and l completes a square of four Ds.
    /// Swapping x with z, or y with the C beside it, gives nothing.
    /// </summary>
    [Theory]
    [InlineData("ShowTips txt_owl on o tap h", null)]
    [InlineData("Swap txt_owl swipe xy on C", null)]
    [InlineData("Swap txt_owl swipe yx", null)]
    [InlineData("Swap txt_owl swipe kl", null)]
    [InlineData("Swap txt_owl swipe xz", "three pieces of a colour")]
    [InlineData("Swap txt_owl swipe yC", "three pieces of a colour")]
    [InlineData("Swap txt_owl on o", "something to tap")]
    [InlineData("ShowOwls txt_owl on o", "no lessons called ShowOwls")]
    [InlineData("ShowTips txt_pig on o", "no text txt_pig")]
    [InlineData("ShowTips txt_owl on q", "no map has q")]
    [InlineData("ShowTips txt_owl under o", "is not like")]
    public void ALessonCanBeFollowed(string lesson, string? told)
    {
        // The lesson names its text by key, so txt_owl has to exist here; txt_pig is missing on
        // purpose.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "texts")).FullName, "level.txt"), "txt_owl | Hoo | 呜");
        var rows = string.Concat(Enumerable.Repeat(Open + '\n', 5));
        var level = $"moves 20\ngoals A 5\no = Owl\nh = H\nx = C\ny = A\nz = B\nk = D\nl = E\nlesson {lesson}\n\nboard\n. . x z . . . . o\nC C y . h . k . .\n. . A . . . l D .\n. . . . . . D D .\n{rows}";
        if (told is not null)
        {
            var mistake = Assert.Throws<ContentException>(() => Bake(level));
            Assert.Equal(10, mistake.Line);
            Assert.Contains(told, mistake.Message);
            return;
        }
        Bake(level);
        var step = Assert.Single(TutorialFile.Read(File.ReadAllText(Path.Combine(folder, "files", "Config", "Level", "g_7.txt")), LevelSource.Side).Steps);
        var isTip = lesson.StartsWith("ShowTips", StringComparison.Ordinal);
        Assert.Equal((isTip, "txt_owl"), (step.IsTip, step.PanelText));
        // Points take the row first, counted from the bottom. The h is in the second of nine rows
        // from the top, column 4 from 0, which gives (7, 4); the o in the top right corner is (8,
        // 8).
        Assert.Equal(isTip ? ItemTutorialType.Tap : ItemTutorialType.Disable, step[new Point(7, 4)]);
        Assert.Equal(isTip ? ItemTutorialType.Enable : ItemTutorialType.Disable, step[new Point(8, 8)]);
        // Only a swap marks a cell as Swap1, so a tip must have none.
        Assert.Equal(isTip, step.Find(ItemTutorialType.Swap1) is null);
    }

    [Fact]
    public void AWayThatLeadsBackToItsBeginningIsRefused()
    {
        var rows = string.Concat(Enumerable.Repeat(Open + '\n', 7));
        var mistake = Assert.Throws<ContentException>(() => Bake($"moves 9\ngoals A 5\n\nboard\n{Open}\n{rows}{Open}\n\nways\nA . . . . . . . .\n{rows}. a . . . . . . .\n"));

        Assert.Equal(24, mistake.Line);
        Assert.Contains("comes back", mistake.Message);
    }

    /// <summary>
    /// Uses one folder as source and as target. The 7 in the file name comes back in lv7.txt and,
    /// for a lesson, in g_7.txt.
    /// </summary>
    private JsonNode Bake(string level)
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "levels")).FullName, "lv7.txt"), level);
        LevelBaker.Bake(folder, folder);
        return JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "files", "Config", "Level", "lv7.txt")))!;
    }
}
