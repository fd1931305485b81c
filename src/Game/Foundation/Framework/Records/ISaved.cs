using System.Text.Json.Nodes;

namespace Game;

/// <summary>One or more saved values, as those see them who carry them to the server and back.</summary>
public interface ISaved
{
    void WriteTo(JsonObject playerRecord);

    /// <summary>Adds what taking the record over changes here. What it doesn't hold stays.</summary>
    void ReadFrom(JsonObject playerRecord, List<Action> changes);

    /// <inheritdoc cref="ReadFrom"/>
    void ReadSetting(JsonObject settings, List<Action> changes);
}
