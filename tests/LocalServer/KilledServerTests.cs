/*
 * Runs the server as a process of its own and checks what is left on the disk after it is killed,
 * told to end by a signal, or met with damage. Start launches it on the test's folder, and the
 * first line it prints tells how to reach it, so a test reads that line before it calls. Closing
 * its standard input ends it in good order. The tests wait for the process to exit, because the
 * folder is deleted afterwards and the next server uses the same database.
 */
using System.Diagnostics;
using Game;
using Microsoft.Data.Sqlite;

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
            // A kill can strike after a write is stored but before its answer arrives, so one coin
            // more than acknowledged is right too. If 57 was acknowledged, 57 or 58 may be kept,
            // but not 56.
            Assert.InRange(coins, acknowledged, acknowledged + 1);

            // The time runs from the first answer, however busy the machine is.
            Task? killing = null;
            try
            {
                // The step runs only after an answer, so the count holds answered writes, and the
                // kill is planned once a round. Its delay goes from 20 to 95 ms over six rounds,
                // to strike at different moments.
                for (acknowledged = coins; ; acknowledged++, killing ??= Task.Delay(20 + 15 * (round % 6)).ContinueWith(_ => server.Kill()))
                    await Caller.Call(web, access, "Mia", "users/updateUserInfo", new() { ["Coin"] = acknowledged + 1 });
            }
            catch (HttpRequestException)
            {
            }
            await killing!;
            await server.WaitForExitAsync();
        }
        // Every round has at least one write answered before its kill is planned, and there is one
        // round more than Rounds.Count.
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

    /// <summary>A terminal tells the game and its server at once. The game may still need it then.</summary>
    [Theory]
    [InlineData("INT", false)]
    [InlineData("HUP", false)]
    [InlineData("TERM", true)]
    public async Task NoSignalLeavesAJournalBesideTheDatabase(string signal, bool endsAtOnce)
    {
        if (OperatingSystem.IsWindows()) return;
        using var server = Start();
        var access = ServerAccess.Parse((await server.StandardOutput.ReadLineAsync())!);
        await Process.Start("kill", ["-s", signal, $"{server.Id}"]).WaitForExitAsync();
        if (!endsAtOnce)
        {
            await Caller.Call(web, access, "Mia", "users/getUserInfo", new() { ["Level"] = 1 });
            server.StandardInput.Close();
        }
        await server.WaitForExitAsync(new CancellationTokenSource(120_000).Token);
        // A journal left behind would add its name to this list.
        Assert.Equal((0, "keys.txt server.db"), (server.ExitCode, string.Join(' ', folder.GetFiles().Select(static file => file.Name).Order())));
    }

    [Fact]
    public async Task AServerThatMeetsDamageEndsSoThatTheNextCanPutItAside()
    {
        using var server = Start();
        var access = ServerAccess.Parse((await server.StandardOutput.ReadLineAsync())!);
        await Caller.Call(web, access, "Mia", "users/getUserInfo", new() { ["Level"] = 1 });
        using (var other = new SqliteConnection($"Data Source={Path.Combine(folder.FullName, "server.db")};Pooling=False"))
        {
            other.Open();
            using var command = other.CreateCommand();
            // The new schema version makes the server's open connection read the schema again, and
            // so meet the table whose root page was moved.
            command.CommandText = "PRAGMA writable_schema = ON; UPDATE sqlite_schema SET rootpage = 999 WHERE name = 'shelves'; PRAGMA schema_version = 99";
            command.ExecuteNonQuery();
        }
        await Assert.ThrowsAsync<HttpRequestException>(() => Caller.Call(web, access, "Mia", "users/getUserInfo", new() { ["Level"] = 1 }));
        await server.WaitForExitAsync(new CancellationTokenSource(120_000).Token);
        Store.Open(folder.FullName).Dispose();
        Assert.Single(folder.GetFiles("server.db.damaged-??????????????"));
    }

    private Process Start() => Process.Start(new ProcessStartInfo("dotnet", [typeof(Store).Assembly.Location, folder.FullName])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;
}
