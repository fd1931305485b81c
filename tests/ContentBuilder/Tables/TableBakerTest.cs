/*
 * Bakes small tables in a temporary folder and checks either the rows that come out or the mistake
 * that is told. The constructor writes the sprites, texts, sound and styles that the tables may
 * refer to. Bake then adds one table, runs TableBaker over the whole folder, which is source and
 * target at once, and reads the result. The test runner makes a new instance for each case, so no
 * case sees the tables of another.
 */
namespace ContentBuilder.Tests;

public sealed class TableBakerTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tables").FullName;

    public TableBakerTest()
    {
        // The cases below lean on these names: the box has a sprite and a goal sprite, the pig has
        // neither, and Good_1 is the only good with a text.
        Write("atlases/sprites.txt", "Farm\tGood_1\nFarm\tItems-Box_0\nFarm\tGoal_Item_Box\n");
        Write("texts/farm.txt", "Good_1 | Wheat | 小麦\ntxt_order | For the mill | 给磨坊\n");
        // An empty file is enough, as only the name matters here. UI/Star is expected to pass with
        // just Star3 present, while UI/Sta is not.
        Write("sounds/UI/Star3.sound", "");
        Write("templates/styles.xml", "<styles/>");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ListsRulesAndLeftOutCellsMakeFullRows()
    {
        // A line with = sets what a left-out cell gets in the rows after it, until another such
        // line replaces it. Lists in one row advance together: M_[2..4] makes three rows, with the
        // prices 100, 300 and 500 and the rewards Tnt#1, Tnt#2 and Tnt#3. The rule Coin#{Price}
        // takes the price of its own row, so M_5 gets Coin#7, and - empties the reward again for
        // M_6. A written cell goes before a rule, as in M_7.
        var baked = Bake("AddMove", """
            // A comment, and an empty line

            ID        Price              Reward       // Move comes from a rule
            Move = 5
            M_1       900
            M_[2..4]  [100..500 by 200]  Tnt#[1 2 3]
            Reward = Coin#{Price}
            M_5       7
            Reward = -
            M_6       8
            Move = 9
            M_7       9                  Coin#1
            """);

        // The first two lines of the baked file are skipped. The empty string at the end comes
        // from the line break after the last row.
        Assert.Equal(["M_1,900,5,", "M_2,100,5,Tnt#1", "M_3,300,5,Tnt#2", "M_4,500,5,Tnt#3", "M_5,7,5,Coin#7", "M_6,8,5,", "M_7,9,9,Coin#1", ""], baked.Split('\n')[2..]);
    }

    [Theory]
    [InlineData("Cells", "Key  IsNull  IsPenetrate\nX  N  Y\nN  Y  N\n\nX  Y  Y", 5, "X stands here twice")]
    [InlineData("Cells", "Key  IsNull  IsPenetrate\nX  N  yes", 2, "IsPenetrate of X: \"yes\": must be Y or N")]
    [InlineData("Cells", "Key  isNul", 1, "no column isNul")]
    [InlineData("Cells", "Key  IsNull\nX  N  Y", 2, "too many")]
    [InlineData("Cells", "Key  IsNull\n[X E]  [Y N Y]", 2, "2 and 3 values")]
    [InlineData("Tops", "Key  GoalType\nHoney  Hony", 2, "GoalType of Honey: \"Hony\"")]
    [InlineData("Tops", "Key  MatchType\nGoalType = None\nHoney  a,b", 3, "comma")]
    [InlineData("AddMove", "ID  Price  Move\nM_1  dear  5", 2, "Price of M_1: \"dear\"")]
    [InlineData("AddMove", "ID  Price  Move  Reward\nM_1  1  5  Coin#5|", 2, "Reward of M_1")]
    [InlineData("AddMove", "ID  Price  Move  Reward\nM_1  1  5  coin#5", 2, "Reward of M_1")]
    [InlineData("AddMove", "ID  Price  Move  Reward\nM_1  1  5  Coin#5#1", 2, "Coin can't be given by the minute")]
    [InlineData("AddMove", "ID  Price  Move  Reward\nM_1  1  5  Tnt#1|Coin#0", 2, "Coin#0 gives nothing")]
    [InlineData("Task", "ID  Collect  Count  AwardContent\nA_1  Pot  0  Coin#5", 2, "A_1 asks for nothing")]
    [InlineData("Orders", "ID  Title  Feed  Level  Need\na_1  t  1  1  Good_1#3|Good_2#1|Good_1#1", 2, "a_1 asks for a good twice")]
    [InlineData("VisitorNeeds", "ID  Level  RewardMin  RewardMax\nLv_1  1  5  5", 2, "must be more")]
    [InlineData("GoodLists", "ID  Type  Time  Level  SellPrice  BuyPrice  IsCapacity\nGood_1  Crop  1441  1  1  0  Y", 2, "longer than a day")]
    [InlineData("BuildingLists", "ID  Type  Level  Price  OutPut\nBuilding_1  Building  1  1  Good_1#1", 2, "no LvUP")]
    [InlineData("BuildingLists", "ID  Type  Level  Price  Slots  Upgrades\nBuilding_1  Base  1  1  50|60  1|2", 2, "one price less")]
    [InlineData("AddMoves", "ID", 1, "no table AddMoves")]
    public void MistakesAreToldWithTheirLine(string table, string text, int line, string told)
    {
        var mistake = Assert.Throws<ContentException>(() => Bake(table, text));

        Assert.Equal(line, mistake.Line);
        Assert.Contains(told, mistake.Message);
    }

    /// <summary>
    /// Where a table has two rows, the first is good and the second leads nowhere. A baker that
    /// blamed the first row, or the table as a whole, would fail on the line.
    /// </summary>
    [Theory]
    [InlineData("GoodLists", "ID  Type  Time  Level  SellPrice  BuyPrice  IsCapacity\nGood_1  Crop  1  1  1  0  Y\nGood_2  Crop  1  1  1  0  Y", 3, "ID: there is no text Good_2")]
    [InlineData("Orders", "ID  Title  Feed  Level  Need\na_1  txt_order  1  1  Good_1#3|Good_7#1", 2, "there is no row in GoodLists Good_7")]
    [InlineData("Orders", "ID  Title  Feed  Level  Need\na_1  txt_oder  1  1  Good_1#3", 2, "Title: there is no text txt_oder")]
    [InlineData("Items", "Key  ItemType  MatchType  GoalType  ResName\nBox  BoxItem  None  Box  Items-Box\nPig  PigItem  None  Box  Items-Pig", 3, "ResName: there is no sprite Items-Pig")]
    [InlineData("Items", "Key  ItemType  MatchType  GoalType\nBox  BoxItem  None  Box\nPig  PygItem  None  Box", 3, "ItemType: there is no class in ItemMgr PygItem")]
    [InlineData("Items", "Key  ItemType  MatchType  GoalType\nBox  BoxItem  None  Box\nPig  PigItem  None  Pig", 3, "GoalType: there is no sprite Goal_Item_* for Pig")]
    [InlineData("Audio", "Key  ResName\nStars  UI/Star\nMoon  UI/Sta", 3, "ResName: there is no sound UI/Sta")]
    public void ANameThatLeadsNowhereIsToldWithItsLine(string table, string text, int line, string told)
    {
        // Orders need a row for Good_1 to point to. This table stays in the folder and is baked
        // again together with the one under test. When GoodLists is itself under test, its text
        // would only overwrite this one.
        if (table != "GoodLists") Bake("GoodLists", "ID  Type  Time  Level  SellPrice  BuyPrice  IsCapacity\nGood_1  Crop  1  1  1  0  Y");
        MistakesAreToldWithTheirLine(table, text, line, told);
    }

    [Fact]
    public void ATableThatIsGoneLeavesNothingBehind()
    {
        // Reading the baked file inside Bake throws if it is not there, so this also proves that
        // there was something to remove.
        Bake("FilterWords", "word");
        File.Delete(Path.Combine(folder, "tables", "FilterWords.txt"));
        TableBaker.Bake(folder, folder);

        // Only files are looked for. Empty folders may stay.
        Assert.Empty(Directory.GetFiles(Path.Combine(folder, "files"), "*", SearchOption.AllDirectories));
    }

    /// <summary>
    /// Returns the baked text of this one table, though all tables written so far are baked with
    /// it. A ContentException passes through to the caller.
    /// </summary>
    private string Bake(string table, string text)
    {
        Write($"tables/{table}.txt", text);
        TableBaker.Bake(folder, folder);
        return File.ReadAllText(Path.Combine(folder, "files", "Config", "CSV", table + ".txt"));
    }

    /// <summary>
    /// Makes the folders on the way and replaces a file that is already there.
    /// </summary>
    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
