using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// A value of the player that outlives the game, declared once in the class it belongs to: <c>Wallet.Coin.Value += 5</c> changes and
/// saves it. It can be a number, a flag, a text or an enum.
/// </summary>
/// <param name="record">The name of the file.</param>
/// <param name="atFirst">What holds until something is saved; without it 0, false or an empty text.</param>
public sealed class Saved<T>(string record, string key, T? atFirst = default) : ISaved where T : notnull
{
    private static readonly SavedKind<T> Kind = SavedKind<T>.Its;
    private readonly T first = atFirst ?? Kind.Nothing;

    /// <summary>Where the player's record on the server holds the same, as "Coin" or "PropData.TntCount". Without it the value stays here.</summary>
    public string? Wire { get; init; }

    /// <summary>What holds when the player goes on with the server's record, from the value here and the one there.</summary>
    public Func<T, T, T> Merge { get; init; } = static (_, there) => there;

    /// <summary>The server hears of it even while nothing is saved.</summary>
    public bool IsAlwaysSent { get; init; }

    /// <summary>Where the settings that the server has for all players hold the value.</summary>
    public string? Setting { get; init; }

    /// <summary>Draws the first value by lot. From then on it stays.</summary>
    public Func<T>? Draw { get; init; }

    public T Value
    {
        get
        {
            var value = Kind.Read(record, key, first);
            return Draw is not null && value.Equals(first) ? Value = Draw() : value;
        }
        set => Kind.Save(record, key, value);
    }

    /// <summary>The name of the record that holds it.</summary>
    public string Record => record;

    /// <summary>False while nobody has set it.</summary>
    public bool IsSaved => RecordManager.GetStringRecord(record, key, null) is not null;

    bool ISaved.Travels => (Wire ?? Setting) is not null;

    void ISaved.WriteTo(JsonObject playerRecord)
    {
        if (Wire is not null && (IsSaved || IsAlwaysSent || Draw is not null)) playerRecord.SetAt(Wire, Kind.ToJson(Value));
    }

    void ISaved.ReadFrom(JsonObject playerRecord, Predicate<string>? keeps, List<Action> changes)
    {
        if (Wire is null || keeps?.Invoke(record) == true && IsSaved || playerRecord.FindAt(Wire) is not { } node) return;
        var there = Kind.FromJson(node);
        changes.Add(() => Value = Merge(Value, there));
    }

    void ISaved.ReadSetting(JsonObject settings, List<Action> changes)
    {
        if (Setting is null || settings.FindAt(Setting) is not { } node) return;
        var there = Kind.FromJson(node);
        changes.Add(() => Value = there);
    }
}
