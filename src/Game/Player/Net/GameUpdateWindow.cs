using System.Text.Json.Nodes;

namespace Game;

/// <summary>There is a newer version of the game, and this leads to it.</summary>
public sealed class GameUpdateWindow : UIWindowBase
{
    private static string updateUrl = "";

    static GameUpdateWindow() => Statics.OnReset(static () => updateUrl = "");

    /// <summary>Looks whether the server's settings name another version than this one. Developers have versions of their own.</summary>
    public static void CheckVersion(JsonNode? settings)
    {
        var version = settings?["versionDesktop"]?.ToString() ?? ApplicationManager.Version;
        if (!GameEntry.IsOpenDebug && version != ApplicationManager.Version) updateUrl = settings!["updateDesktop"]?.ToString() ?? "";
    }

    /// <summary>Opens once after such news, when the player is at home.</summary>
    public static bool ShowNew()
    {
        if (updateUrl == "" || UIManager.OpenUIWindow<GameUpdateWindow>() is not { } window) return false;
        window.UpdateUrl = updateUrl;
        updateUrl = "";
        return true;
    }

    public string UpdateUrl { get; private set; } = "";

    public void OnClickUpdateBtn() => Outside.Current.OpenAddress(UpdateUrl);
}
