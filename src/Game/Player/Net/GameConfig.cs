using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>The numbers that the server sets for all players. They are kept, so that the game also has them when it plays alone.</summary>
internal static class GameConfig
{
    // A clock outside of these years is wrong, whoever's it is.
    private static readonly double Earliest = (new DateTime(2020, 1, 1) - DateTime.UnixEpoch).TotalMilliseconds;
    private static readonly double Latest = (new DateTime(2100, 1, 1) - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>Takes over all values and the server's clock, or nothing when one of them is of a wrong kind.</summary>
    public static bool TryTake(JsonNode? config)
    {
        try
        {
            var settings = config as JsonObject ?? throw new FormatException("They are no object.");
            var time = double.Parse(settings["timeStamp"]?.ToString() ?? "", CultureInfo.InvariantCulture);
            if (!(time >= Earliest && time < Latest)) throw new FormatException($"The time {time} is none.");
            SavedValues.ReadSettings(settings)();
            TimeServices.Instance.InitServerST(time);
            return true;
        }
        catch (FormatException error)
        {
            EngineLog.Error($"The server's settings can't be read: {error.Message}");
            return false;
        }
    }
}
