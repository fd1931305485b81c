using System.Diagnostics;
using Game;

namespace LocalServer.Tests;

public sealed class KilledServerTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    private readonly HttpClient web = new();

    public void Dispose()
    {
        web.Dispose();
        folder.Delete(true);
    }

    [Fact]
    public async Task WhatWasAcknowledgedSurvivesAKill()
    {
        var acknowledged = 0;
        for (var round = 0; round <= Rounds.Count; round++)
        {
            using var server = Start();
            var access = ServerAccess.Parse((await server.StandardOutput.ReadLineAsync())!);
            var kept = (await Caller.Call(web, access, "Mia", "users/getUserInfo", new() { ["Level"] = 1 })).Data;
            var coins = (int?)kept["Coin"] ?? 0;
            Assert.InRange(coins, acknowledged, acknowledged + 1);

            // The time runs from the first answer, however busy the machine is.
            Task? killing = null;
            try
            {
                for (acknowledged = coins; ; acknowledged++, killing ??= Task.Delay(20 + 15 * (round % 6)).ContinueWith(_ => server.Kill()))
                    await Caller.Call(web, access, "Mia", "users/updateUserInfo", new() { ["Coin"] = acknowledged + 1 });
            }
            catch (HttpRequestException)
            {
            }
            await killing!;
            await server.WaitForExitAsync();
        }
        Assert.True(acknowledged > Rounds.Count);
    }

    [Fact]
    public async Task TheServerEndsWithTheGameThatStartedIt()
    {
        using var server = Start();
        await server.StandardOutput.ReadLineAsync();
        server.StandardInput.Close();
        await server.WaitForExitAsync(new CancellationTokenSource(120_000).Token);
        Assert.Equal(0, server.ExitCode);
    }

    private Process Start() => Process.Start(new ProcessStartInfo("dotnet", [typeof(Store).Assembly.Location, folder.FullName])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;
}
