/*
 * Checks the log file that Log writes from the messages of EngineLog: its name, its layout,
 * writing from many threads, and the case where logging is off. Phone replaces the device name and
 * the clock, so that file names and time stamps can be compared exactly.
 */
namespace Game.Tests;

public sealed class LogTests : GameTest
{
    private const string Time = "09/05/2024 08:05:03";

    private string Folder => Path.Combine(DataFolder, "Log");

    public LogTests() => Outside.Current = new Phone();

    [Fact]
    public void WarningsTakeALineAndErrorsShowWhereTheyHappened()
    {
        Assert.Empty(Log.GetLogFileNameList());
        Log.Init(isOpenLog: true);
        EngineLog.Warning("low");
        EngineLog.Exception(new InvalidOperationException("never thrown"), "Board");
        Stage.Quit();
        TakeTrouble();

        var rule = new string('-', 117);
        // The file name turns "/" and ":" of the device name into "_" and writes date and time
        // without leading zeros, while the lines pad them. An error stands between two rules, and
        // its stack is empty because the exception was not thrown.
        Assert.Equal(
            [$"{Time}\tlow", rule, $"{Time}\tBoard: InvalidOperationException: never thrown", "", "", rule],
            File.ReadAllLines(Path.Combine(Folder, "Velbrook_Android_Tom_s_phone_202495#8_5_3.txt")));
        Assert.Equal(["Velbrook_Android_Tom_s_phone_202495#8_5_3.txt"], Log.GetLogFileNameList());
        // A missing log file reads as an empty text.
        Assert.Equal(("", File.ReadAllText(Log.GetPath(Log.GetLogFileNameList()[0]))), (Log.LoadLogContent("none.txt"), Log.LoadLogContent(Log.GetLogFileNameList()[0])));
    }

    [Fact]
    public void MessagesOfManyThreadsStayWhole()
    {
        Log.Init(isOpenLog: true);
        Parallel.For(0, 500, number => EngineLog.Info($"message {number}"));
        Statics.Reset();

        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(Folder)));
        // Threads finish in no fixed order, so both sides are sorted; a torn or mixed line would
        // still differ.
        Assert.Equal(Enumerable.Range(0, 500).Select(number => $"{Time}\tmessage {number}").Order(), lines.Order());
    }

    [Fact]
    public void WithoutALogNothingIsToldOrWritten()
    {
        Log.Init(isOpenLog: false);
        EngineLog.Error("silent");
        Assert.False(Directory.Exists(Folder));
    }

    private sealed class Phone : Outside
    {
        public override string DeviceName => "Tom/s:phone";
        public override DateTimeOffset Now => new(2024, 9, 5, 8, 5, 3, TimeSpan.Zero);
    }
}
