/*
 * Checks loading in the background, opening a window that way, and reading and writing text files.
 * Loads finish on another thread but report through the game's frames, so the tests step the game
 * with RunUntil until the result is there.
 */
namespace Game.Tests;

public sealed class ResourceIOToolTests : WindowTest
{
    [Theory]
    [InlineData("UI/FirstWindow/FirstWindow", typeof(TemplateNode), 0)]
    [InlineData("Config/CSV/Cells", typeof(string), 0)]
    [InlineData("UI/button_click", typeof(SoundClip), 0)]
    [InlineData("Nothing", null, 0)]
    [InlineData("Broken", null, 1)]
    public void ALoadReportsEachFrameAndEndsWhateverItFinds(string path, Type? kind, int errors)
    {
        // A panel that is not closed, for the case that finds a file but cannot read it.
        Write("Broken", "<panel");
        List<(LoadState State, object? Asset)> reports = [];

        ResourceIOTool.ResourceLoadAsync(path, (state, asset) => reports.Add((state, asset)));
        var frames = RunUntil(() => reports[^1].State.IsDone);

        // One report comes during the call itself, then one per frame. Without that first report
        // `reports[^1]` would fail on an empty list.
        Assert.Equal(frames + 1, reports.Count);
        Assert.All(reports[..^1], static report => Assert.True(report is { State: { IsDone: false, Progress: < 1 }, Asset: null }));
        // Progress ends at 1 even if nothing was found. A missing asset gives null quietly; an
        // unreadable one also leaves a log line.
        Assert.Equal((1, kind, errors), (reports[^1].State.Progress, reports[^1].Asset?.GetType(), TakeTrouble().Length));
    }

    [Fact]
    public void AWindowOpensWhenItHasBeenRead()
    {
        UIWindowBase? opened = null;
        UIManager.OpenUIAsync<FirstWindow>(window => opened = window);
        Assert.Null(UIManager.GetUI<FirstWindow>());

        RunUntil(() => opened is not null);
        Assert.Same(opened, UIManager.GetUI<FirstWindow>());
    }

    [Fact]
    public void FilesThatFailOnlyLeaveALineInTheLog()
    {
        var file = Path.Combine(DataFolder, "new", "note.txt");
        Assert.Equal("", ResourceIOTool.ReadStringByFile(file));
        // Creates the missing folder "new" on the way and writes UTF-8 without a byte order mark.
        ResourceIOTool.WriteStringByFile(file, "好");
        Assert.Equal("好"u8.ToArray(), File.ReadAllBytes(file));

        // Fails because note.txt is a file and cannot serve as a folder.
        ResourceIOTool.WriteStringByFile(Path.Combine(file, "inside.txt"), "no");
        Assert.StartsWith("File Create Fail!", Assert.Single(TakeTrouble()));
    }

    // The other thread takes real time, however fast the game's steps go.
    private int RunUntil(Func<bool> isDone)
    {
        var frames = 0;
        for (; !isDone(); frames++)
        {
            // With 10 ms per turn this gives up after about 30 seconds instead of hanging.
            Assert.True(frames < 3000);
            Thread.Sleep(10);
            Robot.Run(Clock.Interval);
        }
        return frames;
    }
}
