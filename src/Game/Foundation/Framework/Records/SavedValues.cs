using System.Reflection;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The saved values that travel between here and the server. Each class that declares some is named once, before the game begins.</summary>
public static class SavedValues
{
    private static readonly List<ISaved> Declared = [];

    static SavedValues() => Statics.OnReset(Declared.Clear);

    public static IReadOnlyList<ISaved> All => Declared;

    /// <summary>Takes in all <see cref="Saved{T}"/> and <see cref="SavedEach{TOf, T}"/> that are static fields of a class.</summary>
    public static void Declare(Type owner)
    {
        foreach (var field in owner.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            if (typeof(ISaved).IsAssignableFrom(field.FieldType)) Declared.Add((ISaved)field.GetValue(null)!);
    }

    /// <summary>The player's record as far as it is made of saved values.</summary>
    public static JsonObject WriteRecord()
    {
        var record = new JsonObject();
        foreach (var value in All) value.WriteTo(record);
        return record;
    }

    /// <summary>What taking over the server's record changes here.</summary>
    /// <param name="keeps">Tells the records of which just those values are taken that were never saved here.</param>
    /// <exception cref="FormatException">A member is of a wrong kind; nothing of the record is to be trusted.</exception>
    public static Action ReadRecord(JsonObject record, Predicate<string>? keeps = null) => Read(changes => Declared.ForEach(value => value.ReadFrom(record, keeps, changes)));

    /// <summary>What the server's settings change here.</summary>
    /// <exception cref="FormatException">A member is of a wrong kind; nothing of the settings is to be trusted.</exception>
    public static Action ReadSettings(JsonObject settings) => Read(changes => Declared.ForEach(value => value.ReadSetting(settings, changes)));

    public static JsonNode? FindAt(this JsonObject record, string path) =>
        path.Split('.').Aggregate((JsonNode?)record, static (at, member) => (at as JsonObject)?[member]);

    public static void SetAt(this JsonObject record, string path, JsonNode? value)
    {
        if (path.Split('.') is [var part, var member]) ((JsonObject)(record[part] ??= new JsonObject()))[member] = value;
        else record[path] = value;
    }

    private static Action Read(Action<List<Action>> addChanges)
    {
        List<Action> changes = [];
        try
        {
            addChanges(changes);
        }
        catch (Exception error) when (error is InvalidOperationException or ArgumentException)
        {
            throw new FormatException(error.Message, error);
        }
        return () => changes.ForEach(static change => change());
    }
}
