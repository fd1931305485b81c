/*
 * Checks that level files are read correctly and that unplayable ones are refused. Reading is
 * tested on the shipped files and on one small valid text, which is damaged in one way per case.
 * The other tests start the game with a missing level or a broken item table and expect one
 * reported trouble, a return to the home screen and unchanged progress.
 */
namespace Game.Tests;

public class LevelFileTests : GameTest
{
    [Fact]
    public void EveryLevelThatShipsCanBeRead()
    {
        var files = Directory.GetFiles(Path.Combine(Resources.Folder, "files", "Config", "Level"), "lv*.txt");
        // Assert.All passes on an empty list, so a wrong folder would otherwise go unnoticed.
        Assert.True(files.Length >= 20);
        Assert.All(files, file => Assert.True(LevelDataManage.Instance.LoadLevelData(int.Parse(Path.GetFileNameWithoutExtension(file)[2..]))));
    }

    [Fact]
    public void TheLastRowOfAFileIsTheBottomOfTheBoard()
    {
        var level = LevelFile.Read(Text());
        // The text's last line begins with a hole and is read as row 0; the way in the middle line
        // is found in row 1.
        Assert.Equal(("N#@#0", "X#S#0"), (level.Cell[0, 0], level.Cell[1, 0]));
        Assert.Equal("A#0#0#0", level.Obj[2, 2]);
    }

    [Theory]
    [InlineData("\"imove\":20", "\"imove\":0")]
    [InlineData("\"imove\":20", "\"imove\":\"many\"")]
    [InlineData("\"A\":12", "")]
    [InlineData("\"A\":12", "\"Abc\":12")]
    [InlineData("\"A\":12", "\"A\":-1")]
    [InlineData("\"A\":12", "\"Hat\":9,\"E\":9")]
    [InlineData("\"width\":3", "\"width\":2")]
    [InlineData("\"height\":3", "\"height\":2000000000")]
    [InlineData("A#0#0#0", "Apple#0#0#0")]
    [InlineData("A#0#0#0", "Rabbit#0#0#0")]
    [InlineData("A#0#0#0", "A#0#x#0")]
    [InlineData("N#@#@#@", "IceCake#0#0#0")]
    [InlineData("A#0#0#0", "A")]
    [InlineData("\"board\"", "\"bored\"")]
    [InlineData("\"A\":100,\"B\":100,\"C\":100,\"D\":100,", "")]
    [InlineData("\"planeTarget\":[]", "\"planeTarget\":[null]")]
    [InlineData("\"planeTarget\":[]", "\"targetDrop\":[null]")]
    [InlineData("\"pveType\":0", "\"pveType\":1")]
    [InlineData("X#", "N#")]
    [InlineData("}", "")]
    public void WhatNobodyCouldPlayIsRefused(string part, string damaged)
    {
        // Makes sure there is something to damage; otherwise Replace would hand over the valid
        // text unchanged.
        Assert.Contains(part, Text());
        Assert.Throws<LevelFileException>(() => LevelFile.Read(Text().Replace(part, damaged)));
    }

    [Fact]
    public void WithoutItsLevelThePlayerIsLedHomeAndKeepsTheProgress()
    {
        Progress.SelectLevel.Value = 0;
        RecordManager.SaveRecord("StartScene", "EnterGame", true);
        Start(ApplicationManager.GameScene);
        Robot.AwaitHome();
        Assert.Contains("can't be played", Assert.Single(TakeTrouble()));
        Assert.Equal(0, Progress.SelectLevel.Value);
    }

    [Fact]
    public void WhateverGoesWrongWhileABoardIsBuiltLeadsHomeAndCostsNothing()
    {
        Progress.SelectLevel.Value = 3;
        Start(ApplicationManager.GameScene, new DeveloperOutside(DamagedTables()));
        Robot.AwaitHome();
        // The message must name the bad value that DamagedTables put in, and Single allows no
        // second report.
        Assert.Contains("Rad", Assert.Single(TakeTrouble()));
        Assert.Equal((3, 5, 0), (Progress.SelectLevel.Value, Lives.Life.Value, LevelStatistics.TotalLevelFail.Value));
    }

    /// <summary>
    /// Copies the item table with one unknown colour into the test's own folder and returns the
    /// folder above CSV, where DeveloperOutside starts to look.
    /// </summary>
    private string DamagedTables()
    {
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "developer", "CSV"));
        File.WriteAllText(Path.Combine(folder.FullName, "Items.csv"), Resources.Text("Config/CSV/Items")!.Replace(",Red,", ",Rad,"));
        return folder.Parent!.FullName;
    }

    /// <summary>
    /// The valid level from which the tests start. It has to contain every part that the cases
    /// above replace.
    /// </summary>
    private static string Text() => new LevelText("#.A\n...\n#..") { Goals = new() { ["A"] = 12 }, Ways = ".++\n+..\n..." }.ToString();
}
