/*
 * Tests how texts, fonts and whole objects follow the language. Outside supplies the computer's
 * language and region, LanguageManager picks tables from them and raises LanguageChange, and
 * components such as LanguageComponent and I18NSceneObj renew what they show. Several tests change
 * the language while an object is hidden or its listeners are gone, because it has to catch up
 * when it is shown again. Templates and tables are written to the data folder before anything
 * reads them.
 */
namespace Game.Tests;

public sealed class LanguageTests : WindowTest
{
    [Theory]
    [InlineData("de", "DE", SystemLanguage.Other, "Level 3")]
    [InlineData("zh", "CN", SystemLanguage.ChineseSimplified, "第3关")]
    [InlineData("zh", "TW", SystemLanguage.ChineseTraditional, "第3关")]
    public void TheGameSpeaksAsTheComputerDoesOrElseEnglish(string language, string region, SystemLanguage asked, string text)
    {
        // Has to be in place before the first text is asked for, because that is when the language
        // is chosen.
        Outside.Current = new Abroad(language, region);
        object? told = null;
        GlobalEvent.AddEvent(LanguageEventEnum.LanguageChange, args => told = args[0]);

        Assert.Equal(text, LanguageManager.GetContentByKey("home/txt_level", 3));
        // The event tells the language that was asked for, not the one shown: German is reported
        // as Other, although the text is English.
        Assert.Equal(asked, told);
    }

    [Fact]
    public void ATextThatIsMissingSaysSo()
    {
        Assert.True(LanguageManager.HaveKey("default/txt_level"));
        Assert.False(LanguageManager.HaveKey("farm/txt_level"));
        Assert.Equal("Dont find language : ->txt_level<-", LanguageManager.GetContent("farm", "txt_level"));
        // A key needs its module before a slash. Without one the answer is a format error and not
        // the text for a missing key.
        Assert.Equal("Error : format is error！", LanguageManager.GetContentByKey("txt_level"));
        Assert.Equal(2, TakeTrouble().Length);
    }

    [Fact]
    public void AModuleMayComeAsTablesAndFallsBackToTheDefaultLanguage()
    {
        Outside.Current = new DeveloperOutside(DataFolder);
        // Changes a copy of the game's own configuration: Traditional Chinese is taken out of the
        // languages, and the table fair_stalls is entered where the content was empty.
        var config = Resources.ReadTextFile("LanguageConfig").Replace("|ChineseTraditional", "").Replace("\"m_content\": \"\"", "\"m_content\": \"fair_stalls\"");
        File.WriteAllText(Path.Combine(DataFolder, "LanguageConfig.json"), config);
        File.WriteAllText(Path.Combine(DataFolder, "LangData_English_fair_stalls.tsv"), "key\tvalue\nsold\t{0} of {1}");

        LanguageManager.SetLanguage(SystemLanguage.ChineseTraditional);
        // Traditional Chinese is no longer listed, so the English table answers. The brackets
        // aren't in the table but are added when it is read.
        Assert.Equal("[3 of 5]", LanguageManager.GetContentByKey("fair/stalls/sold", 3, 5));

        LanguageManager.SetLanguage(SystemLanguage.ChineseSimplified);
        // Simplified Chinese is still listed but has no table. That is no reason to fall back to
        // English: the key is missing, and the trouble names the table that wasn't found.
        Assert.False(LanguageManager.HaveKey("fair/stalls/sold"));
        Assert.Contains("LangData_ChineseSimplified_fair_stalls", Assert.Single(TakeTrouble()));
    }

    [Fact]
    public void WordsAndLettersFollowTheLanguageAlsoAfterAChangeOfScene()
    {
        Write("Sign", """<text class="LanguageComponent FontChooserComponent" languageKey="home/txt_loading" simplified="Fredoka"/>""");
        var sign = Templates.Create("Sign")!.Get<Text>()!;
        Assert.Equal(("Loading", FontName.Fredoka), (sign.Value, sign.Font));

        sign.Object.SetActive(false);
        // Drops the listeners while the sign is hidden. It must listen again when it is shown, or
        // the change of language below wouldn't reach it.
        GlobalEvent.RemoveAllEvent();
        sign.Object.SetActive(true);
        LanguageManager.SetLanguage(SystemLanguage.ChineseTraditional);
        Assert.Equal(("加载中", FontName.NotoSansSC), (sign.Value, sign.Font));
    }

    [Fact]
    public void ObjectsOfALanguageGiveWayToThoseOfTheNext()
    {
        Write("LangRes/en/banner", """<text value="Hooray"/>""");
        Write("LangRes/zh/banner", """<text value="好"/>""");
        Write("Holder", """<panel class="I18NSceneObj"><panel name="banner" at="30 40"/></panel>""");
        // Asserts a single child each time, so an object of the former language that was left
        // behind fails the test as well.
        var holder = Templates.Create("Holder")!;
        (string, Vector2) Shown() => (Assert.Single(holder.Children).Get<Text>()!.Value, holder.Children[0].Position);
        Assert.Equal(("Hooray", new Vector2(30, 40)), Shown());

        var first = holder.Children[0];
        // Hiding and showing in the same language keeps the child, while RefreshContent replaces
        // it even though the language is the same.
        holder.SetActive(false);
        holder.SetActive(true);
        Assert.False(first.IsDestroyed);
        holder.Get<I18NSceneObj>()!.RefreshContent("banner");
        Assert.True(first.IsDestroyed);

        GameLanguage.Choose(Language.Chinese);
        Assert.Equal(("好", new Vector2(30, 40)), Shown());

        // Nobody sees this change happen, so showing the holder again has to notice that its child
        // is of the wrong language.
        holder.SetActive(false);
        GameLanguage.Choose(Language.English);
        holder.SetActive(true);
        Assert.Equal("Hooray", Shown().Item1);
    }

    [Fact]
    public void EachLanguageHasTheSameObjects()
    {
        // Sorted, because the order in which a directory lists its files isn't guaranteed and the
        // arrays are compared item by item.
        static string[] Of(Language language) =>
            [.. Directory.GetFiles(Path.Combine(Resources.Folder, "templates", I18NSceneObj.FolderOf(language))).Select(static file => Path.GetFileName(file)).Order()];

        Assert.All(Enum.GetValues<Language>(), language => Assert.Equal(Of(Language.English), Of(language)));
    }

    private sealed class Abroad(string language, string region) : Outside
    {
        public override string Language => language;
        public override string Region => region;
    }
}
