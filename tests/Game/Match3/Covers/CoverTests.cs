/*
 * Checks the covers that lie over pieces: chains, clouds, tiles, honey and curtains. A second map
 * puts them on the board, and the tests hit them directly or through matches, then look at both
 * the cover and the piece below. A cell's cover object stays when the cover is gone and then
 * answers IsNull, while the piece must still be the same object. Further tests cover saving,
 * fingers, falling pieces and the search for moves.
 */
namespace Game.Tests;

public class CoverTests : BoardTest
{
    private static readonly Point Middle = new(1, 1);

    private static TopItemObj Cover => GameManager.Instance.GetTopObj(Middle)!;

    /// <summary>
    /// Only C has two layers and needs two hits; for the others one is enough.
    /// </summary>
    [Theory]
    [InlineData('c', ExplodeType.Simple, 1)]
    [InlineData('c', ExplodeType.RocketH, 1)]
    [InlineData('C', ExplodeType.Simple, 2)]
    [InlineData('h', ExplodeType.Simple, 1)]
    [InlineData('h', ExplodeType.TNT, 1)]
    [InlineData('t', ExplodeType.TNT, 1)]
    public void ItTakesItsHitsInPlaceOfThePiece(char sign, ExplodeType type, int hits)
    {
        LayCovered(sign);
        var piece = Item(1, 1);
        for (var i = 0; i < hits; i++)
        {
            Assert.True(Cover.IsNeedExplode());
            GameManager.Instance.GetCellObj(Middle)!.TryExplode(type, 0);
        }
        Settle();
        Assert.True(Cover.IsNull());
        Assert.Same(piece, Item(1, 1));
        // With the cover gone, the same kind of hit now reaches the piece itself.
        GameManager.Instance.GetCellObj(Middle)!.TryExplode(type, 0);
        Settle();
        Assert.NotSame(piece, GameManager.Instance.GetItem(Middle));
    }

    [Fact]
    public void HoneyRunsTogetherAndClosesItsEdgesWhenSomeIsGone()
    {
        Lay(new LevelText("ABCD\nCDAB\nBCDA") { Covers = "HHH.\n..H.\n...." });
        // Honey on both sides leaves only the upper and lower lines open. The cell at (2, 2) has
        // honey to its left and below it, hence its inner corner at the lower left.
        Assert.Equal("bottomImgLeftBot bottomImgLeftTop bottomImgRightBot bottomImgRightTop lineBot lineTop", Shown(2, 1));
        Assert.Equal("bottomImgLeftTop bottomImgRightBot cornerRightTop halfLineRightBot halfLineTopLeft insideLeftBot", Shown(2, 2));
        GameManager.Instance.GetCellObj(new Point(2, 1))!.TryExplode(ExplodeType.Simple, 0);
        Settle();
        // Its only neighbour is gone, so the cell closes itself with four corners.
        Assert.Equal("cornerLeftBot cornerLeftTop cornerRightBot cornerRightTop", Shown(2, 0));

        static string Shown(int row, int col) => string.Join(' ', GameManager.Instance.GetTopObj(row, col).Look!.Children.Where(static part => part.IsActive).Select(static part => part.Name).Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData('c', "Chain#0#0#0")]
    [InlineData('C', "Chain#0#0#0")]
    [InlineData('t', "Tile#0#0#0")]
    [InlineData('H', "Honey#0#1#0")]
    public void ABoardThatWasLeftKeepsWhatAMatchHasLeftOfTheCover(char sign, string kept)
    {
        LayCovered(sign);
        // One simple hit turns the double chain into what a single one is saved as, while the tile
        // is not harmed by it at all.
        if (sign is not ('c' or 'H')) Cover.TryExplode(ExplodeType.Simple);
        Assert.Contains(kept, BoardSave.Write());
    }

    [Theory]
    [InlineData('c', 1, 0, true)]
    [InlineData('t', 1, 0, false)]
    [InlineData('c', 0, 2, false)]
    [InlineData('h', 0, 2, true)]
    [InlineData('t', 0, 2, false)]
    // To the right there is always a move, or the board would be mixed.
    public void MatchesBreakChainsFromWithinAndCloudsFromBeside(char sign, int row, int col, bool isBroken)
    {
        string[] covers = ["..........", "..........", ".........."];
        // The first string is the top row, so row 0 is covers[2].
        covers[2 - row] = covers[2 - row].Remove(col, 1).Insert(col, $"{sign}");
        Lay(new LevelText("""
            C D A D C#BBDB
            A A B C D#CDCD
            B C D E B#DCEC
            """) { Covers = string.Join('\n', covers) });
        var covered = Item(row, col);
        // Brings an A down and matches columns 0 to 2 of row 1. The cell (1, 0) lies within that
        // match and (0, 2) right below it. Chains break only in the first place, clouds in the
        // second, tiles in neither.
        Swipe(2, 2, SwapType.TopToBottom);
        Rest();
        Assert.Equal(isBroken, GameManager.Instance.GetTopObj(row, col).IsNull());
        Assert.Same(covered, Item(row, col));
        // The piece above has fallen into the gap, which proves that the match went off.
        Assert.True(GameManager.Instance.GetItemObj(2, 1) is null, Map());
    }

    [Theory]
    [InlineData('c')]
    [InlineData('h')]
    [InlineData('t')]
    public void NoFingerMovesACoveredPiece(char sign)
    {
        LayCovered(sign);
        var before = Map();
        // Both swipes would line up three A if the cover let them through, so an unchanged map
        // shows that they were refused.
        Swipe(1, 1, SwapType.BottomToTop);
        Swipe(1, 0, SwapType.LeftToRight);
        Tap(1, 1);
        Settle();
        AssertMap(before);
    }

    /// <summary>
    /// The only move swaps columns 2 and 3. A chain on either of them forbids it; one on column 0
    /// does not, as that piece only has to be matched where it lies.
    /// </summary>
    [Theory]
    [InlineData("....", true)]
    [InlineData("c...", true)]
    [InlineData("...c", false)]
    [InlineData("..c.", false)]
    public void AMixedBoardCountsOnNoMoveOfAChainedPiece(string covers, bool hasMove)
    {
        Lay(new LevelText("AABA") { Covers = covers });
        Assert.Equal(hasMove, ShuffleShape.All().Any(static shape => shape.At(new Point(0, 3)) is not null));
    }

    [Fact]
    public void PiecesFallThroughCloudsAndRestOnWhatIsHeld()
    {
        Lay(new LevelText("""
            A#B#C#BBDB
            -#-#-#CDCD
            -#D#E#DCEC
            -#-#-#CECD
            """) { Covers = "h.........\nh.........\nh.c.t.....\nh........." });
        Rest();
        // A falls through four clouds to the bottom. B and C stop in row 2, because D under its
        // chain and E under its tile stay where they are.
        AssertMap("""
            -#-#-#BBDB
            -#B#C#CDCD
            -#D#E#DCEC
            A#-#-#CECD
            """);
    }

    [Fact]
    public void ACurtainOpensForItsPiecesAloneAndAfterTheGoalsOfTheLevel()
    {
        // Ninety-nine B are out of reach on this board, so the level still runs when the second
        // match is made.
        Lay(new LevelText("""
            C D A D C D A
            A A B C A A B
            B C D E B C D
            E B C D E B C
            """) { Covers = ".......\n.......\n..ii...\n..ii...", Goals = new() { ["A"] = 3, ["B"] = 99 } });
        var sign = TopManager.Instance.IceCakePools[0];
        var hidden = Item(0, 2);
        GameManager.Instance.GetCellObj(new Point(0, 2))!.TryExplode(ExplodeType.TNT, 0);
        Assert.Same(hidden, Item(0, 2));

        // These three A fulfil the goal of the level, and the curtain's count stays at 3. Only the
        // next three, matched in columns 4 to 6, open it.
        Swipe(3, 2, SwapType.TopToBottom);
        Settle();
        Assert.Equal(3, sign.Count);
        Assert.Contains("IceCake#0#3#1", BoardSave.Write());
        Swipe(3, 6, SwapType.TopToBottom);
        Settle();
        Assert.All(GameManager.Instance.TopObjs.Cast<TopItemObj>(), static cover => Assert.True(cover.IsNull()));
        Assert.Same(hidden, Item(0, 2));
    }

    /// <summary>
    /// Puts the cover on the B in the middle, which has an A on all four sides.
    /// </summary>
    private void LayCovered(char sign) => Lay(new LevelText("""
        B A C
        A B A
        C A D
        """) { Covers = $"...\n.{sign}.\n..." });
}
