using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>What the server keeps. Changes last from the moment at which they are committed, whatever is killed or unplugged then.</summary>
internal sealed class Store : IDisposable
{
    private const string Tables = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        CREATE TABLE IF NOT EXISTS players (name TEXT PRIMARY KEY, proof BLOB NOT NULL UNIQUE, record TEXT) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS statistics (level INTEGER, name TEXT, total INTEGER NOT NULL, PRIMARY KEY (level, name)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS given_lives (id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT NOT NULL, giver TEXT NOT NULL);
        """;

    private readonly SqliteConnection connection;

    private Store(string path)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Run(Tables);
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
        try
        {
            return new Store(path);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB)
        {
            var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMddHHmmss}";
            foreach (var part in new[] { "", "-wal", "-shm" })
                if (File.Exists(path + part)) File.Move(path + part, aside + part);
            return new Store(path);
        }
    }

    /// <summary>Begins changes that count together, once they are committed, or not at all.</summary>
    public SqliteTransaction Begin() => connection.BeginTransaction();

    public string? FindPlayer(byte[] proof) => Ask("SELECT name FROM players WHERE proof = $1", proof) as string;

    /// <summary>False when the name belongs to somebody.</summary>
    public bool TryAddPlayer(string name, byte[] proof) => Run("INSERT OR IGNORE INTO players (name, proof) VALUES ($1, $2)", name, proof) == 1;

    /// <summary>Null for unknown players and for those who have sent nothing yet.</summary>
    public JsonObject? GetRecord(string player) =>
        Ask("SELECT record FROM players WHERE name = $1", player) is string text ? JsonNode.Parse(text)!.AsObject() : null;

    public void SetRecord(string player, JsonObject record) => Run("UPDATE players SET record = $2 WHERE name = $1", player, record.ToJsonString());

    /// <summary>All players whose record is known, by name.</summary>
    public List<(string Name, JsonObject Record)> GetRecords() =>
        Read("SELECT name, record FROM players WHERE record IS NOT NULL", static row => (row.GetString(0), JsonNode.Parse(row.GetString(1))!.AsObject()));

    public void Count(int level, string name, int amount) =>
        Run("INSERT INTO statistics VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET total = total + excluded.total", level, name, amount);

    public void GiveLife(string player, string giver) => Run("INSERT INTO given_lives (player, giver) VALUES ($1, $2)", player, giver);

    public List<(long Id, string Giver)> GetLives(string player) =>
        Read("SELECT id, giver FROM given_lives WHERE player = $1 ORDER BY id", static row => (row.GetInt64(0), row.GetString(1)), player);

    /// <summary>False when the player has no such life.</summary>
    public bool TryTakeLife(string player, long id) => Run("DELETE FROM given_lives WHERE player = $1 AND id = $2", player, id) == 1;

    public void Dispose() => connection.Dispose();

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

    private List<T> Read<T>(string command, Func<SqliteDataReader, T> read, params object[] values)
    {
        using var prepared = Prepare(command, values);
        using var row = prepared.ExecuteReader();
        List<T> rows = [];
        while (row.Read()) rows.Add(read(row));
        return rows;
    }

    private SqliteCommand Prepare(string text, object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
