/*
 * Covers tables of tab-separated text, from parsing through typed reading and editing to writing
 * them back, and the caches built upon them. DataTable.Analysis turns text into lines, whose
 * getters convert a cell when asked, so a wrong cell fails only then. Mistakes in the structure
 * fail at once and name their place. The last test reads a table and a JSON setting through their
 * managers, which keep them until MemoryManager.FreeMemory.
 */
using SkiaSharp;

namespace Game.Tests;

public sealed class DataTableTests : GameTest
{
    /// <summary>
    /// Semicolons stand for tabs here, to keep the columns visible. The first "note" row holds the
    /// remarks on the columns; the second comes after the data has begun and is an ordinary line
    /// with the key "note".
    /// </summary>
    private static readonly string Stalls = Tabs(
        """
        id;sign;price;place;paint;hours
        type;String;Int|Coins&Prefab;Vector2;Color;IntArray
        note;;in coins;;;
        default;none;5;;1,0,0;
        tea;"Hot;tea";;1.5,-2;0,0,1,0.5;8|12
        note;;7;;;None

        """);

    [Theory]
    [InlineData("\n")]
    [InlineData("\r\n")]
    public void ATableTellsWhatItHoldsAndIsWrittenAsItWasRead(string lineEnd)
    {
        var table = DataTable.Analysis(Stalls.ReplaceLineEndings(lineEnd));
        var (tea, other) = (table.GetLineFromKey("tea")!, table.GetLineFromKey("note")!);

        Assert.Equal(["tea", "note"], table.TableIDs);
        Assert.Equal((FieldType.Int, "Coins", DataFieldAssetType.Prefab, "in coins"),
            (table.GetFieldType("price"), table.GetEnumType("price"), table.GetAssetType("price"), table.GetNote("price")));
        // The tab between quotes belongs to the cell and does not divide it, and the quotes are
        // kept. The price of tea is empty, so it takes the default 5.
        Assert.Equal(("\"Hot\ttea\"", 5, new Vector2(1.5f, -2), new SKColorF(0, 0, 1, 0.5f)),
            (tea.GetString("sign"), tea.GetInt("price"), tea.GetVector2("place"), tea.GetColor("paint")));
        // An empty sign falls back on the default "none", which is read as null, not as a text.
        Assert.Equal((null, 7, new SKColorF(1, 0, 0)), (other.GetString("sign"), other.GetInt("price"), other.GetColor("paint")));
        Assert.Equal([8, 12], tea.GetIntArray("hours"));
        Assert.Empty(other.GetIntArray("hours"));
        // An empty cell without a default throws. A cell of the wrong shape does too, here two
        // numbers for a Vector3, and its message names key and content.
        Assert.Contains("Don't Exist Value", Assert.Throws<FormatException>(() => other.GetVector2("place")).Message);
        Assert.Contains("->tea<- content: ->1.5,-2<-", Assert.Throws<FormatException>(() => tea.GetVector3("place")).Message);
        // Written lines end with \r\n, whichever line end was read.
        Assert.Equal(Stalls.ReplaceLineEndings("\r\n"), table.Serialize());
    }

    [Fact]
    public void WhatWasEditedIsReadAgain()
    {
        var table = DataTable.Analysis(Tabs("id;price\ntea;1\njam;2\npie;3"));
        table.RemoveData("jam");
        // Setting a line with a known key replaces it in its place. As tea's new price equals the
        // new default, its cell is written empty, and reading the result gives 4 again.
        table.SetData(new SingleData { ["id"] = "tea", ["price"] = "4" });
        table.SetDefault("price", "4");
        table.SetFieldType("price", FieldType.Int);

        Assert.Equal(Tabs("id;price\r\ntype;Int\r\ndefault;4\r\ntea;\r\npie;3\r\n"), table.Serialize());
        Assert.Equal(4, DataTable.Analysis(table.Serialize()).GetLineFromKey("tea")!.GetInt("price"));
    }

    [Theory]
    [InlineData("id;price\ntea;1\n;2", "行:2", "dont have MainKey")]
    [InlineData("id;price\r\ntea;1\r\ntea;2", "行:2", "twice")]
    [InlineData("id;price\n\ntea", "行:2 列：1", "->price<-")]
    [InlineData("id;price\ntype;int", "行:1 列：1", "AnalysisFieldType")]
    [InlineData("id;price\ntype;Int\ntype;Int", "行:2 列：1", "AnalysisFieldType")]
    public void AMistakeTellsWhereItIs(string text, string place, string what)
    {
        var told = Assert.Throws<FormatException>(() => DataTable.Analysis(Tabs(text))).Message;
        Assert.Contains(place, told);
        Assert.Contains(what, told);
    }

    [Fact]
    public void WhatIsSavedAsTextIsReadAgain()
    {
        Assert.Equal(new Vector3(0.5f, -1, 3), ParseTool.String2Vector3(new Vector3(0.5f, -1, 3).ToSaveString()));
        // The empty text in the middle must survive, or "b" would move up one place.
        Assert.Equal(["a", "", "b"], ParseTool.String2StringArray(((string[])["a", "", "b"]).ToSaveString()));
        Assert.Equal([Vector2.One, new Vector2(2, 3)], ParseTool.String2Vector2Array("1,1|2,3"));
    }

    [Fact]
    public void TablesAndSettingsAreKeptUntilMemoryIsFreed()
    {
        Outside.Current = new DeveloperOutside(DataFolder);
        static (int, int) Read() => (DataGenerateManager<StallGenerate>.GetData("tea").Price, ConfigManager.GetData("Market").GetRecord("Stalls").GetInt());
        void Write(int number)
        {
            ResourceIOTool.WriteStringByFile(Path.Combine(DataFolder, "Stall.tsv"), Tabs($"id;price\ntea;{number}"));
            // With three dollar signs only the number in three braces is filled in; the single and
            // double braces belong to the JSON.
            ResourceIOTool.WriteStringByFile(Path.Combine(DataFolder, "Market.json"), $$$"""{"Stalls":{"m_type":2,"m_content":"{{{number}}}"}}""");
        }

        // Read fails while the files are missing, and that failure must not be kept: the same call
        // succeeds after Write.
        Assert.Contains("ReadTextFile not find Stall", Assert.Throws<FormatException>(() => Read()).Message);
        Write(1);
        Assert.Equal((1, 1), Read());
        Write(2);
        // Removing all listeners must neither empty the caches nor cut them off from FreeMemory,
        // which still has to make both managers read the 2. Player data such as the coins is no
        // cache and stays.
        GlobalEvent.RemoveAllEvent();
        Assert.Equal((1, 1), Read());

        Wallet.Coin.Value = 77;
        MemoryManager.FreeMemory();
        Assert.Equal((2, 2), Read());
        Assert.Equal(77, Wallet.Coin.Value);
    }

    private static string Tabs(string text) => text.Replace(';', '\t');

    private sealed class StallGenerate : DataGenerateBase
    {
        public int Price { get; private set; }

        public override void LoadData(string key) => Price = DataGenerateManager<StallGenerate>.GetDataTable().GetLineFromKey(key)!.GetInt("price");
    }
}
