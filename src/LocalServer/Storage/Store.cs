using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>
/// What the server keeps: its players' names with the proofs of their tokens, and a <see cref="Shelf{T}"/> for whatever a feature wants to
/// keep. Changes last from the moment at which they are committed, whatever is killed or unplugged then.
/// </summary>
internal sealed class Store : IDisposable
{
    private const string Tables = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        CREATE TABLE IF NOT EXISTS players (name TEXT PRIMARY KEY, proof BLOB NOT NULL UNIQUE) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS shelves (shelf TEXT, name TEXT, value TEXT NOT NULL, PRIMARY KEY (shelf, name)) WITHOUT ROWID;
        """;

    // The first servers had tables of their own for three features.
    private const string FromFirstServers = """
        INSERT INTO shelves SELECT 'records', name, record FROM players WHERE record IS NOT NULL;
        INSERT INTO shelves SELECT 'statistics', level, json_group_object(name, total) FROM statistics GROUP BY level;
        INSERT INTO shelves SELECT 'lives', player, json_group_array(json_object('Key', CAST(id AS TEXT), 'Giver', giver))
            FROM (SELECT * FROM given_lives ORDER BY id) GROUP BY player;
        DROP TABLE statistics;
        DROP TABLE given_lives;
        ALTER TABLE players DROP COLUMN record;
        """;

    // The database doesn't notice it when only the last page of a long value is lost.
    private const string Damage = """
        SELECT 1 FROM pragma_quick_check WHERE quick_check != 'ok' UNION ALL SELECT 1 FROM shelves WHERE NOT json_valid(value)
        """;

    private readonly SqliteConnection connection;

    private Store(string path)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Run(Tables);
            if (Ask(Damage) is not null) throw new SqliteException("A part of the database is lost.", SQLitePCL.raw.SQLITE_CORRUPT);
            if (Ask("SELECT 1 FROM sqlite_schema WHERE name = 'given_lives'") is not null)
            {
                using var changes = Begin();
                Run(FromFirstServers);
                changes.Commit();
            }
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Opens the state of a folder. A damaged one is put aside, and the players' games fill the new one.</summary>
    public static Store Open(string folder)
    {
        var path = Path.Combine(folder, "server.db");
        KeepFromOthers(path);
        try
        {
            return new Store(path);
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMddHHmmss}";
            foreach (var part in FilesOf(path).Where(File.Exists)) File.Move(part, aside + part[path.Length..]);
            KeepFromOthers(path);
            return new Store(path);
        }
    }

    /// <summary>Nothing helps then but to open the folder again.</summary>
    public static bool IsDamage(SqliteException error) => error.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB;

    /// <summary>Begins changes that count together, once they are committed, or not at all.</summary>
    public SqliteTransaction Begin() => connection.BeginTransaction();

    public string? FindPlayer(byte[] proof) => Ask("SELECT name FROM players WHERE proof = $1", proof) as string;

    /// <summary>False when the name belongs to somebody.</summary>
    public bool TryAddPlayer(string name, byte[] proof) => Run("INSERT OR IGNORE INTO players VALUES ($1, $2)", name, proof) == 1;

    public string? Get(string shelf, string name) => Ask("SELECT value FROM shelves WHERE shelf = $1 AND name = $2", shelf, name) as string;

    public List<(string Name, string Value)> GetAll(string shelf)
    {
        using var command = Prepare("SELECT name, value FROM shelves WHERE shelf = $1", shelf);
        using var row = command.ExecuteReader();
        List<(string, string)> all = [];
        while (row.Read()) all.Add((row.GetString(0), row.GetString(1)));
        return all;
    }

    /// <summary>Costs the disk nothing when the value is there already.</summary>
    public void Set(string shelf, string name, string value) =>
        Run("INSERT INTO shelves VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET value = $3 WHERE value != $3", shelf, name, value);

    public void Remove(string shelf, string name) => Run("DELETE FROM shelves WHERE shelf = $1 AND name = $2", shelf, name);

    public void Dispose() => connection.Dispose();

    /// <summary>Other people who use this computer can't read the file, nor those that the database lays beside it.</summary>
    private static void KeepFromOthers(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        if (!File.Exists(path)) new FileStream(path, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = Owner }).Dispose();
        foreach (var part in FilesOf(path).Where(File.Exists)) File.SetUnixFileMode(part, Owner);
    }

    private static string[] FilesOf(string path) => [path, path + "-wal", path + "-shm"];

    private int Run(string command, params object[] values)
    {
        using var prepared = Prepare(command, values);
        return prepared.ExecuteNonQuery();
    }

    private object? Ask(string command, params object[] values)
    {
        using var prepared = Prepare(command, values);
        return prepared.ExecuteScalar();
    }

    private SqliteCommand Prepare(string text, params object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
