using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCaseOrderer("Game.Tests.ShareOfTests", "Game.Tests")]

namespace Game.Tests;

/// <summary>Lets several processes share the tests. Each takes some of every class, since what takes long often stands together.</summary>
public sealed class ShareOfTests : ITestCaseOrderer
{
    /// <summary>This process and how many there are, from 0/4 to 3/4.</summary>
    private static readonly string? Share = Environment.GetEnvironmentVariable("SHARE");

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase
    {
        if (Share?.Split('/') is not [var process, var processes]) return testCases;
        return testCases.OrderBy(static test => test.DisplayName, StringComparer.Ordinal)
            .Where((test, index) => (index + test.TestMethod.TestClass.Class.Name.Sum(static letter => letter)) % int.Parse(processes) == int.Parse(process));
    }
}
