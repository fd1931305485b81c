/*
 * Checks that a progress folder has one holder at a time: a second Take on it throws an
 * OptionException while the first lock is held, but succeeds if that one is let go soon after. The
 * tests work in temporary folders, deleted at the end.
 */
namespace Desktop.Tests;

public sealed class ProgressLockTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velbrook").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void OnlyOneGameAtATimeGoesOnWithTheSameProgress()
    {
        using var first = ProgressLock.Take(folder);
        Assert.Throws<OptionException>(() => ProgressLock.Take(folder));
    }

    [Fact]
    public void ALockThatMayNotBeOpenedIsToldInOneLine()
    {
        // Nobody may open a folder as a file, whatever rights the tests have.
        Directory.CreateDirectory(Path.Combine(folder, "InUse"));
        Assert.Contains("InUse", Assert.Throws<OptionException>(() => ProgressLock.Take(folder)).Message);
    }

    [Fact]
    public async Task WhoeverOpensTheGameAgainAtOnceOnlyWaitsForTheLastOneToClose()
    {
        // The first lock goes after 300 ms on another thread, so the second Take passes only if it
        // waits that long instead of throwing at once.
        var first = ProgressLock.Take(folder);
        var closing = Task.Delay(300).ContinueWith(_ => first.Dispose());
        ProgressLock.Take(folder).Dispose();
        await closing;
    }
}
