namespace Game.Tests;

/// <summary>The game on a fresh stage for each test, with nothing shown yet. An error that is logged fails the test unless it is expected.</summary>
public abstract class GameTest : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    private readonly List<string> trouble = [];

    protected GameTest()
    {
        Stage = GameStart.OpenEmpty(data.FullName);
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) trouble.Add($"{text}\n{stack}");
        };
        Robot = new Robot(Stage);
    }

    protected Stage Stage { get; }
    protected Robot Robot { get; }
    protected string DataFolder => data.FullName;

    /// <summary>The errors logged since the last call. Those that nobody takes fail the test.</summary>
    protected string[] TakeTrouble()
    {
        string[] taken = [.. trouble];
        trouble.Clear();
        return taken;
    }

    public virtual void Dispose()
    {
        // Lets go of the files first.
        Statics.Reset();
        data.Delete(true);
        GC.SuppressFinalize(this);
        Assert.Empty(trouble);
    }
}
