/*
 * Checks that the database outlives old layouts, lost pages and open file permissions. Each test
 * stops the server with DisposeServer, changes server.db behind its back, and starts a new one on
 * the same folder with InitializeAsync. A server must be running again when a test ends, because
 * the base class disposes one after it.
 */
using Microsoft.Data.Sqlite;

namespace LocalServer.Tests;

public sealed class StoreTests : ServerTest
{
    [Fact]
    public async Task TheDatabasesOfTheFirstServersOpenWithNothingLost()
    {
        await Call("Mia", "getGameConfig");
        await DisposeServer();
        var path = Path.Combine(Folder.FullName, "server.db");
        using (var old = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            old.Open();
            using var command = old.CreateCommand();
            // This turns the database back into an old layout. It holds what is hard to carry
            // over: a player without a record, two counts for one level that belong in one row,
            // and a name with quotes that must be escaped in JSON.
            command.CommandText = """
                DROP TABLE shelves;
                ALTER TABLE players ADD COLUMN record TEXT;
                UPDATE players SET record = '{"Level":12,"Coin":340}';
                INSERT INTO players VALUES ('Leo', X'01', NULL);
                CREATE TABLE statistics (level INTEGER, name TEXT, total INTEGER NOT NULL, PRIMARY KEY (level, name)) WITHOUT ROWID;
                INSERT INTO statistics VALUES (7, 'win', 3), (7, 'fail', 5), (8, 'win', 1);
                CREATE TABLE given_lives (id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT NOT NULL, giver TEXT NOT NULL);
                INSERT INTO given_lives (player, giver) VALUES ('Mia', 'Zoe'), ('Mia', 'Leo "the lion"');
                """;
            command.ExecuteNonQuery();
        }
        // The first start converts the database. The second shows that converting doesn't happen
        // again and double or drop anything.
        for (var start = 0; start < 2; start++)
        {
            await InitializeAsync();
            Assert.Equal(340, (int)(await Call("Mia", "users/getUserInfo", new() { ["Level"] = 1 })).Data["Coin"]!);
            Assert.Equal("""[{"key":"1","userName":"Zoe"},{"key":"2","userName":"Leo \u0022the lion\u0022"}]""", (await Call("Mia", "users/getAllHelpList")).Data.ToJsonString());
            if (start == 0) await DisposeServer();
        }
        await Call("Mia", "levels/updateUsers", new() { ["Level"] = 7, ["win"] = 1 });
        await DisposeServer();
        // The 3 old wins on level 7 and the new one make 4. Sorting by length makes the check
        // independent of the order of the rows.
        using (var store = Store.Open(Folder.FullName))
            Assert.Equal(["""{"fail":5,"win":4}""", """{"win":1}"""], store.GetAll("statistics").Select(static row => row.Value).OrderByDescending(static text => text.Length));
        await InitializeAsync();
    }

    [Fact]
    public async Task WhicheverPageIsLostTheServerAnswersAgain()
    {
        const int Page = 4096;
        // Such a record takes several pages, of which the database checks only that they are there.
        await Call("Mia", "users/getUserInfo", new() { ["Level"] = 5, ["Farm"] = new string('x', 3 * Page) });
        await DisposeServer();
        var path = Path.Combine(Folder.FullName, "server.db");
        var whole = File.ReadAllBytes(path);
        for (var start = 0; start < whole.Length; start += Page)
        {
            // Each round starts from the whole file, so exactly one page is blank at a time.
            File.WriteAllBytes(path, [.. whole[..start], .. new byte[Page], .. whole[(start + Page)..]]);
            await InitializeAsync();
            // Level 7 is above the stored 5, so the answer is the same whether the record was
            // saved or lost.
            Assert.Equal(7, (int)(await Call("Mia", "users/getUserInfo", new() { ["Level"] = 7 })).Data["Level"]!);
            Assert.Equal(0, (await Call("Leo", "rankings/get_main", new() { ["Region"] = "US" })).Code);
            await DisposeServer();
            // The copy is deleted so that the next round counts only its own.
            Assert.Single(Folder.GetFiles("server.db.damaged-??????????????")).Delete();
        }
        await InitializeAsync();
    }

    [Fact]
    public async Task OthersWhoUseTheComputerCantReadIt()
    {
        if (OperatingSystem.IsWindows()) return;
        await Call("Mia", "getGameConfig");
        await CheckFiles();
        await DisposeServer();
        // The file becomes readable for the group and for others, which the next start has to take
        // back.
        File.SetUnixFileMode(Path.Combine(Folder.FullName, "server.db"), (UnixFileMode)0b110_100_100);
        await InitializeAsync();
        await Call("Mia", "users/getUserInfo", new() { ["Level"] = 1 });
        await CheckFiles();

        Task CheckFiles()
        {
            var files = Folder.GetFiles("server.db*");
            // While the server runs, SQLite keeps a -wal and a -shm file beside the database, and
            // they hold players' data too.
            Assert.Equal(3, files.Length);
            Assert.All(files, static file => Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, file.UnixFileMode));
            return Task.CompletedTask;
        }
    }
}
