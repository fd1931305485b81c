namespace Engine.Tests;

/// <summary>A fresh engine for each test. An error that the engine logs fails the test unless it is expected.</summary>
public abstract class EngineTest : IDisposable
{
    private readonly List<string> trouble = [];
    private bool expected;

    protected EngineTest()
    {
        Statics.Reset();
        ListenForTrouble();
    }

    /// <summary>Needed again after whatever starts the engine afresh, such as a new <see cref="Stage"/>.</summary>
    protected void ListenForTrouble() => EngineLog.Written += (kind, text, stack) =>
    {
        if (kind >= LogKind.Error) trouble.Add($"{text}\n{stack}");
    };

    /// <summary>Runs the game for some seconds of its own time.</summary>
    protected static void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds * 60); i++) Loop.Step();
    }

    protected void ExpectTrouble() => expected = true;

    protected string[] TakeTrouble() => [.. trouble];

    public virtual void Dispose()
    {
        if (!expected) Assert.Empty(trouble);
        GC.SuppressFinalize(this);
    }
}
