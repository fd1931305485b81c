/*
 * Reads configuration tables whose rows and columns are named by enums, first the game's own and
 * then files a developer puts in their place. Develop points Outside.Current to the test's data
 * folder and writes a CSV there, which the next access to the table's Instance reads. The tests
 * also fix what happens to unknown keys, surplus cells and broken files.
 */
namespace Game.Tests;

public sealed class ConfigTableTests : GameTest
{
    [Fact]
    public void Cells_are_found_by_row_and_column()
    {
        var items = DataItems.Instance;

        Assert.Equal("Items-Red", items.GetContentByKeyAndType(ItemsKey.A, ItemsType.ResName));
        Assert.Equal("Box", items.GetContentByKeyAndType("Box", ItemsType.GoalType));
        Assert.Equal(["Items", "Red"], items.GetContentArr(ItemsKey.A, ItemsType.ResName, '-'));
        Assert.Equal(Enum.GetValues<ItemsKey>(), items.dDataObj.Keys);
        // Two ways to ask for an unknown key: Find answers null, GetContentByKey throws.
        Assert.Null(items.Find("3", ItemsType.GoalType));
        Assert.Throws<ArgumentException>(() => items.GetContentByKey("3"));
    }

    [Fact]
    public void Every_sprite_of_the_pieces_is_drawn()
    {
        // A bulb names its template there, and crates come in levels.
        var names = DataItems.Instance.dDataObj.Where(row => row.Key != ItemsKey.Gourd)
            .SelectMany(row => new[] { row.Value[ItemsType.ResName], row.Value[ItemsType.ResShadowName], row.Value[ItemsType.ResShineName] })
            .Where(name => name != "").Distinct();

        // A name counts as drawn if a sprite bears it as it stands or with "_0" added, as for
        // pieces that have a sprite for each level.
        Assert.DoesNotContain(names, name => Sprites.Find(name) is null && Sprites.Find(name + "_0") is null);
    }

    [Fact]
    public void Rows_count_by_their_place_and_a_developers_file_comes_first()
    {
        // Two head lines are skipped, and then the place decides, not the first cell: the row
        // marked E comes first and takes the first key. A fourth cell is ignored. Lines end at \n
        // alone, so the \r stays in the last cell as "d\r".
        Develop("Cells", "head\nhead\nE,a,,too much\nX,b,c\nN,,d\r\n");

        Assert.Equal(["a", "b", ""], DataCells.Instance.dDataObj.Values.Select(row => row[CellsType.isNull]));
        Assert.Equal(["", "c", "d\r"], DataCells.Instance.dDataObj.Values.Select(row => row[CellsType.isPenetrate]));
    }

    [Theory]
    [InlineData("head\nhead\nX,N,Y\nE,Y,Y")]
    [InlineData("head\nhead\nX,N,Y\nE,Y\nN,Y,N\n")]
    public void A_broken_table_fails_each_time_until_it_is_mended(string text)
    {
        Develop("Cells", text);
        // The first table lacks its third row, the second has a row that is too short. Asking
        // twice shows that a failed load leaves no half-filled table behind that the second access
        // would return.
        for (var i = 0; i < 2; i++) Assert.Throws<ContentException>(() => DataCells.Instance);
        Develop("Cells", "head\nhead\nX,N,Y\nE,Y,Y\nN,Y,N");

        Assert.Equal("N", DataCells.Instance.GetContentByKeyAndType(CellsKey.N, CellsType.isPenetrate));
    }

    private void Develop(string table, string text)
    {
        Outside.Current = new Workshop(DataFolder);
        Directory.CreateDirectory(Path.Combine(DataFolder, "CSV"));
        File.WriteAllText(Path.Combine(DataFolder, "CSV", table + ".csv"), text);
    }

    /// <summary>
    /// Changes nothing but the developer's folder; all else stays as Outside has it.
    /// </summary>
    private sealed class Workshop(string folder) : Outside
    {
        public override string DeveloperFolder => folder;
    }
}
