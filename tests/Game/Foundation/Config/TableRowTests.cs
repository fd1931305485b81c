/*
 * Tests tables whose rows are records, with the record's members as columns. TableColumns turns
 * the cells of one line into a row by the types of its members, and Rows, Get and Find of a row
 * type serve the whole table in the order of the file. Broken files have to fail with the right
 * line or column. One test checks the game's real tables against the names that code uses.
 */
namespace Game.Tests;

public sealed class TableRowTests : GameTest
{
    [Fact]
    public void RowsAreFoundByTheirKeyAndStandInTheOrderOfTheFile()
    {
        Assert.Equal(new CellsRow("N", IsNull: true, IsPenetrate: false), CellsRow.Get("N"));
        Assert.Equal(["X", "E", "N"], CellsRow.Rows.Select(row => row.Key));
        // Keys heed case. Find answers null for an unknown key, Get throws.
        Assert.Null(CellsRow.Find("n"));
        Assert.Throws<KeyNotFoundException>(() => CellsRow.Get("n"));
    }

    [Fact]
    public void CellsAreReadByTheTypesOfTheirColumns()
    {
        var columns = new TableColumns(typeof(StallRow));

        Assert.Equal(["ID", "Price", "Open", "Colour", "Hours", "Gift"], columns.Names);
        // The empty last cell becomes null because Gift is optional.
        var stall = (StallRow)columns.Read(["Lemonade", "1.5", "Y", "Blue", "8|12", ""]);
        Assert.Equal(("Lemonade", 1.5f, true, MatchType.Blue, null), (stall.ID, stall.Price, stall.Open, stall.Colour, stall.Gift));
        Assert.Equal([8, 12], stall.Hours);
        // "Coin#3" is read as a reward with the count 3, and the cell beyond the last column is
        // ignored.
        Assert.Equal(3, ((StallRow)columns.Read(["Lemonade", "1", "N", "Red", "8", "Coin#3", "a note"])).Gift!.RewardList[0].Count);
    }

    /// <summary>
    /// The first case gives "Price" but is expected to name ID, since an empty key is what fails
    /// there. "8|" fails because nothing follows the bar, and the row after it because it ends
    /// before Hours.
    /// </summary>
    [Theory]
    [InlineData("Price", "", "1", "Y", "Red", "8")]
    [InlineData("Price", "Tea", "dear", "Y", "Red", "8")]
    [InlineData("Open", "Tea", "1", "yes", "Red", "8")]
    [InlineData("Colour", "Tea", "1", "Y", "Mauve", "8")]
    [InlineData("Hours", "Tea", "1", "Y", "Red", "8|")]
    [InlineData("Hours", "Tea", "1", "Y", "Red")]
    [InlineData("Gift", "Tea", "1", "Y", "Red", "8", "Coin")]
    public void AMistakeNamesItsColumn(string column, params string[] cells) =>
        Assert.Contains(cells[0] == "" ? "ID" : column, Assert.Throws<FormatException>(() => new TableColumns(typeof(StallRow)).Read(cells)).Message);

    [Fact]
    public void ADevelopersFileComesFirstAndMayHaveOtherRows()
    {
        // Here the key in the file counts, so a table may hold a row Y and leave out X and E. The
        // \r before the line end is no part of the cell, and the blank line at the end makes no
        // row.
        Develop("Cells", "head\nhead\nY,N,N,too much\nN,Y,Y\r\n\n");

        Assert.Equal([new CellsRow("Y", false, false), new CellsRow("N", true, true)], CellsRow.Rows);
    }

    [Theory]
    [InlineData("head\nhead\nX,N,Y\nE,Y")]
    [InlineData("head\nhead\nX,N,Y\nX,Y,Y")]
    public void ABrokenTableFailsEachTimeUntilItIsMended(string text)
    {
        Develop("Cells", text);
        for (var i = 0; i < 2; i++) Assert.Equal(4, Assert.Throws<ContentException>(() => CellsRow.Rows).Line);
        Develop("Cells", "head\nhead\nX,N,Y");

        Assert.False(CellsRow.Get("X").IsNull);
    }

    [Fact]
    public void EveryRowThatCodeNamesStandsInItsTable()
    {
        // Get throws for a missing row, so calling it is the whole check.
        Assert.All(Enum.GetNames<AudioKey>(), name => AudioRow.Get(name));
        Assert.All(["Life", "RocketH", "Tnt", "Lightball", .. BoosterRow.Rows.Select(row => $"{row.ID}")], name => CoinPriceRow.Get(name));
        Assert.All(["Usual", "Hard", "VeryHard", "Monster", "Coins", "Stage"], name => LevelStarRow.Get(name));
        Assert.All(["SpecialOffer_99", "FarmPass_999", "FarmVIP_999", "PetVIP_999"], name => ProductRow.Get(name));
        // Compares the order too: the rows of the boosters must follow the enum, with None left
        // out.
        Assert.Equal(Enum.GetValues<BoosterType>().Except([BoosterType.None]), BoosterRow.Rows.Select(row => row.ID));
    }

    private void Develop(string table, string text)
    {
        Outside.Current = new DeveloperOutside(DataFolder);
        Directory.CreateDirectory(Path.Combine(DataFolder, "CSV"));
        File.WriteAllText(Path.Combine(DataFolder, "CSV", table + ".csv"), text);
    }

    /// <summary>
    /// A row made up for these tests, with a column each of text, number, yes or no, enum, list and
    /// an optional reward.
    /// </summary>
    private sealed record StallRow(string ID, float Price, bool Open, MatchType Colour, int[] Hours, RewardObjs? Gift = null) : TableRow<StallRow>;
}
