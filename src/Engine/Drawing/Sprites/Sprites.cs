namespace Engine;

/// <summary>Every baked sprite by its name; an atlas is opened when the first of its sprites is asked for.</summary>
public static class Sprites
{
    /// <summary>The file that says which atlas holds which sprite: a line "atlas name" TAB "sprite name" for each.</summary>
    public const string IndexName = "sprites.txt";

    private const int Minute = 60_000, MinutesKept = 6;

    private static readonly Dictionary<string, string> AtlasOf = [];
    private static readonly Dictionary<string, Atlas> Atlases = [];
    private static readonly Dictionary<string, SpriteSet?> Sets = [];
    private static string folder = "";
    private static long lastLook;

    /// <summary>Takes its sprites from now on from a folder of baked atlases.</summary>
    public static void Open(string folder)
    {
        Reset();
        Sprites.folder = folder;
        foreach (var line in File.ReadLines(Path.Combine(folder, IndexName)))
        {
            var tab = line.IndexOf('\t');
            AtlasOf.Add(line[(tab + 1)..], line[..tab]);
        }
    }

    public static bool Has(string name) => AtlasOf.ContainsKey(name);

    /// <summary>The sprite of this name, or null when there is none.</summary>
    public static Sprite? Find(string name) =>
        AtlasOf.TryGetValue(name, out var atlas) ? Load(atlas).Find(name) : null;

    /// <summary>The sprites whose names begin like this, or null when there are none.</summary>
    public static SpriteSet? FindSet(string beginning)
    {
        if (!Sets.TryGetValue(beginning, out var set))
            Sets.Add(beginning, set = AtlasOf.Keys.Any(name => name.StartsWith(beginning, StringComparison.Ordinal)) ? new SpriteSet(beginning) : null);
        return set;
    }

    /// <summary>Unpacks the pictures of some atlases beside the game, one after another, so that it doesn't falter when it first shows one of them.</summary>
    public static void Prepare(IEnumerable<string> atlases)
    {
        var all = atlases.Select(Load).ToArray();
        Task.Run(() => Array.ForEach(all, static atlas => atlas.UnpackAll()));
    }

    /// <summary>Gives back the memory of an atlas. Its pictures are unpacked again when one is next drawn.</summary>
    public static void Unload(string atlas) => Atlases.GetValueOrDefault(atlas)?.Unload();

    /// <summary>
    /// Gives back the memory of all that wasn't seen for a while. Called with each picture of the screen, and looks around once a minute: else a
    /// long visit would keep every window and every region that it came by.
    /// </summary>
    internal static void UnloadUnseen()
    {
        var now = Environment.TickCount64;
        if (now - lastLook < Minute) return;
        // Whoever was away finds everything as it was left.
        var wasAway = now - lastLook > 2 * Minute;
        lastLook = now;
        if (wasAway) return;
        foreach (var atlas in Atlases.Values) atlas.Unload(unseenSince: now - MinutesKept * Minute);
    }

    /// <summary>Forgets every sprite. Those still held stay valid.</summary>
    public static void Reset()
    {
        AtlasOf.Clear();
        Atlases.Clear();
        Sets.Clear();
        Sprites.folder = "";
    }

    private static Atlas Load(string name)
    {
        if (!Atlases.TryGetValue(name, out var atlas))
            Atlases.Add(name, atlas = Atlas.Load(Path.Combine(Sprites.folder, name + AtlasFile.Extension)));
        return atlas;
    }
}
