/*
 * Checks that a board saved in the middle of a level comes back the same, and when it must not
 * come back at all. The tests lay a level, change it, save it and lay it again; the second Lay
 * finds the save and restores it. BoardSave.Write and Map serve to compare the board before and
 * after. A level whose content has changed since the save starts from the beginning.
 */
namespace Game.Tests;

/// <summary>Whoever leaves a level finds its board again as it was.</summary>
public sealed class SavedBoardTests : BoardTest
{
    private const string Board = """
        C x D A
        D A B C
        B C A B
        A D D A
        D B C D
        """;

    [Theory]
    [InlineData("GA")]
    [InlineData("JumpOwl")]
    [InlineData("Lamp")]
    [InlineData("CLA")]
    [InlineData("Hamster")]
    public void AMoveIsSavedOnlyWhenAllPiecesHaveTakenTheirNextForm(string key)
    {
        // The width of the piece in cells. Small ones are set as a sign into the bottom row;
        // larger ones get rows of their own on top, filled up to four columns, such as "xxxC"
        // three times for a width of 3.
        var side = key switch { "CLA" => 3, "Hamster" => 2, _ => 1 };
        var level = new LevelText(side == 1 ? Board.Replace('x', '.').Replace("D B C", "D x C") : $"""
            {string.Concat(Enumerable.Repeat(new string('x', side) + "CBDA"[..(4 - side)] + "\n", side))}
            D A B C
            B C A B
            A D D A
            D B C D
            """) { Large = side > 1 ? new() { ['x'] = key } : [], Signs = side == 1 ? new() { ['x'] = key } : [] };
        Lay(level);
        // These two get a hit first, so that the save has to hold a form other than the one the
        // level lays.
        if (Find(key) is { Item: LampItem or HamsterItem } hit) hit.TryExplode(new ExplodeData(ExplodeType.RocketH, hit.Point));
        Settle();
        LevelDataManage.Instance.SaveBoardData();
        var before = LevelDataManage.GameAllItemData.Value;
        GameStateManager.Instance.IsMoveStart = true;
        GameStateManager.Instance.DelMove();
        // The text is taken in the moment it changes. If a piece still took its next form after
        // that, the board written 2 s later would differ from it.
        Robot.RunUntil(() => LevelDataManage.GameAllItemData.Value != before, "the save");
        var saved = LevelDataManage.GameAllItemData.Value;
        Robot.Run(2);
        Assert.Equal(BoardSave.Write(), saved);
        Lay(level);
        Assert.Equal(saved, BoardSave.Write());
    }

    [Fact]
    public void ADamagedPieceComesBackDamagedAndThoseThatComeLaterAreWhole()
    {
        var level = new LevelText(Board) { Signs = new() { ['x'] = "Battery" } };
        Lay(level);
        Item(4, 1).TryExplode(new ExplodeData(ExplodeType.RocketH, new Point(4, 1)));
        Settle();
        LevelDataManage.Instance.SaveBoardData();
        Lay(level);
        Assert.Equal(0, Item(4, 1).Level);
        // The new battery starts at level 1, so the damage restored at this cell must not pass to
        // a later piece.
        Item(4, 1).ChangeItemByItemType(ItemType.Battery, false, MatchType.None);
        Assert.Equal(1, Item(4, 1).Level);
    }

    [Fact]
    public void ABoardWithoutAMoveIsMixedAndNotRecoloured()
    {
        var level = new LevelText("""
            A A B
            B C D
            C D A
            """);
        Lay(level);
        // Columns that no swap can bring in line
        for (var row = 0; row < 3; row++)
            for (var col = 0; col < 3; col++) Item(row, col).ChangeItemMatchType("AABBCDCDA".Substring((row * 3) + col, 1));
        // Only A occurs three times, and no single swap lines those up, so the board has no move.
        LevelDataManage.Instance.SaveBoardData();
        var left = Map();
        Lay(level);
        // The board first returns exactly as saved and is mixed only afterwards. Equal sorted
        // signs prove that the pieces changed places but not colours.
        AssertMap(left);
        Robot.Run(3);
        Assert.NotEqual(left, Map());
        Assert.Equal(left.Order(), Map().Order());
    }

    /// <summary>As when a new version has drawn the level anew.</summary>
    [Fact]
    public void ALevelThatHasChangedSinceBeginsAfresh()
    {
        var old = new LevelText(Board.Replace('x', 'A'));
        foreach (var level in (LevelText[])[old with { Goals = new() { ["B"] = 5 } }, old with { Board = old.Board.Replace("A D D A", "A # D A") }, old])
        {
            // The saved level differs from the last case in its moves alone, and that case still
            // resumes: 2 moves and 5 bought ones make 7. A new goal or a new hole starts afresh
            // with 20 moves and gives the price back.
            Lay(old with { Moves = 2 });
            Wallet.Coin.Value = 0;
            GameStateManager.Instance.ContinueGame(AddMoveRow.Rows[0], isAd: false);
            LevelDataManage.Instance.SaveBoardData();
            Lay(level);
            // What was paid to go on isn't lost with the board.
            Assert.Equal(level == old ? (7, 0) : (20, AddMoveRow.Rows[0].Price), (GameUI.Instance.Move, Wallet.Coin.Value));
            // Otherwise the next round would begin with this round's save.
            LevelDataManage.Instance.CleanSaveBoardData();
        }
    }

    /// <summary>
    /// Finds the highest piece with this key and, within a row, the leftmost. The factor 10 keeps
    /// rows ahead of columns as long as a board has no more than ten columns.
    /// </summary>
    private static ItemObj? Find(string key) => GameManager.Instance.ItemObjs.Cast<ItemObj?>().Where(item => item?.GetKey() == key).MaxBy(static item => item!.Point.Row * 10 - item.Point.Col);
}
