namespace Desktop.Tests;

public sealed class WarmUpTests
{
    /// <summary>A method that the runtime refuses would end the game from a thread of its own.</summary>
    [Fact]
    public void AllCodeOfTheGameCanBeCompiledAhead() => Assert.True(WarmUp.CompileAll() > 1000);
}
