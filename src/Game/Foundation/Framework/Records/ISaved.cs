using System.Text.Json.Nodes;

namespace Game;

/// <summary>One or more saved values, as those see them who carry them to the server and back.</summary>
public interface ISaved
{
    /// <summary>The server has it as well, in the player's record or in the settings for all.</summary>
    bool Travels { get; }

    /// <summary>
    /// Leaves out what was never saved: another computer of the player may already know a value that a newer version has just brought here.
    /// </summary>
    void WriteTo(JsonObject playerRecord);

    /// <summary>Adds what taking the record over changes here. What it doesn't hold stays.</summary>
    /// <param name="keeps">Tells the records in which all stays that was ever saved.</param>
    void ReadFrom(JsonObject playerRecord, Predicate<string>? keeps, List<Action> changes);

    /// <summary>Adds what the server's settings change here.</summary>
    void ReadSetting(JsonObject settings, List<Action> changes);
}
