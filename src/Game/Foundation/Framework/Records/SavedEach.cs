using System.Text.Json.Nodes;

namespace Game;

/// <summary>A saved value for each booster, building or whatever else there is several of: <c>Boosters[type].Value--</c>.</summary>
/// <param name="prefix">The key of each value is this and what it belongs to.</param>
public sealed class SavedEach<TOf, T>(string record, string prefix, T? atFirst = default) : ISaved where TOf : notnull where T : notnull
{
    private readonly Dictionary<TOf, Saved<T>> values = [];

    /// <summary>Where the player's record on the server holds them; what each belongs to follows.</summary>
    public string? Wire { get; init; }

    /// <inheritdoc cref="Saved{T}.Merge"/>
    public Func<T, T, T> Merge { get; init; } = static (_, there) => there;

    /// <inheritdoc cref="Saved{T}.IsAlwaysSent"/>
    public bool IsAlwaysSent { get; init; }

    /// <summary>Those that travel.</summary>
    public IEnumerable<TOf> Travelling { get; init; } = [];

    public Saved<T> this[TOf of] => values.TryGetValue(of, out var value) ? value : values[of] = new(record, $"{prefix}{of}", atFirst)
    {
        Wire = Wire is null ? null : $"{Wire}{of}", Merge = Merge, IsAlwaysSent = IsAlwaysSent
    };

    bool ISaved.Travels => Wire is not null;

    void ISaved.WriteTo(JsonObject playerRecord)
    {
        foreach (var of in Travelling) ((ISaved)this[of]).WriteTo(playerRecord);
    }

    void ISaved.ReadFrom(JsonObject playerRecord, Predicate<string>? keeps, List<Action> changes)
    {
        foreach (var of in Travelling) ((ISaved)this[of]).ReadFrom(playerRecord, keeps, changes);
    }

    void ISaved.ReadSetting(JsonObject settings, List<Action> changes) { }
}
