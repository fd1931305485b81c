/*
 * Gathers the paths of the sounds the game plays from three places: the Audio table, the calls in
 * the game's source and a list kept by hand. The test then asserts that each of them is among the
 * sounds read from the content folder. It looks one way only, so a delivered sound that nothing
 * plays is not reported.
 */
using System.Text.RegularExpressions;

namespace ContentBuilder.Tests;

/// <summary>Looks through the sounds the game is delivered with.</summary>
public sealed partial class SoundTableTest
{
    /// <summary>Sounds of which the game plays one of several: it puts these endings after the name in the table.</summary>
    private static readonly Dictionary<string, string[]> Endings = new()
    {
        ["Match_Explode"] = ["1", "2", "3", "4", "5", "6"],
        ["Fall_Cross"] = ["1", "2"],
        ["Owl_crack"] = ["_v1", "_v2", "_v3", "_v4"],
        ["Pump_level"] = ["0_1", "0_2", "1_1", "1_2"],
        ["Pump_land"] = ["1", "2"],
        ["ShellOpen1"] = ["1", "2"],
        ["ShellOpen2"] = ["1", "2"],
        ["ShellBreak"] = ["1", "2"],
        ["PigBreak"] = ["1", "2", "3"],
        ["BirdnestWall"] = ["1", "2"],
        ["BirdnestEgg"] = ["1"],
        ["BirdnestThrow"] = ["1", "2"],
        ["BirdnestBreak"] = ["1", "2"],
        ["Bomb_state"] = ["_1", "_2", "_3", "_4"],
        ["TimeBombShake"] = ["1", "2"],
        ["MagicHatThrow"] = ["1", "2"],
        ["Pot_level"] = ["1", "2"],
        ["Pot_throw"] = ["1", "2"],
        ["FlowerOpen"] = ["1", "2"],
        ["FlowerBreak"] = ["1", "2"],
        ["Hamster_duck"] = ["1", "2", "3"],
        ["Monster_death"] = ["1", "2", "3"],
        ["ToyDuck_pop"] = ["1", "2", "3"],
    };

    /// <summary>Played by a path that the code puts together.</summary>
    private static readonly string[] Others =
    [
        "Map/map_bg_sound_1", "Music/Home/Home_1", "Music/Home/Home_2",
        "Music/Game/Gameplay_1", "Music/Game/Gameplay_2", "Music/Game/Gameplay_pve",
    ];

    [Fact]
    public void EverySoundTheGamePlaysIsWritten()
    {
        var written = SoundReader.ReadFolder(Path.Combine(Folders.Content, "sounds")).Select(piece => piece.Path);
        // A row whose Key is in Endings becomes one path per ending, so PigBreak gives its ResName
        // with 1, 2 and 3 behind it. Other rows get the single empty ending and keep their
        // ResName.
        var inTable = new TableReader(Path.Combine(Folders.Content, "tables", "Audio.txt"), ["Key", "ResName"]).Read()
            .SelectMany(row => Endings.GetValueOrDefault(row.Cells[0], [""]).Select(ending => row.Cells[1] + ending))
            .ToList();
        // A table read as empty or nearly so would leave the next assertion little to check.
        Assert.True(inTable.Count > Endings.Count);
        // Except compares as sets, so repeated paths do no harm and a failure shows just the
        // missing ones.
        Assert.Empty(inTable.Concat(NamedInCode()).Concat(Others).Except(written));
    }

    /// <summary>
    /// Reads the source as text, so a path counts only if it is a literal first argument. One that
    /// is put together belongs in Others.
    /// </summary>
    private static IEnumerable<string> NamedInCode() =>
        Directory.GetFiles(Path.Combine(Folders.Content, "..", "src", "Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => PlayedPath().Matches(File.ReadAllText(file)))
            .Select(match => match.Groups[1].Value);

    /// <summary>
    /// A comma or bracket must follow the closing quote, which keeps the first piece of a joined
    /// path from passing for a whole one.
    /// </summary>
    [GeneratedRegex("""Audio\.Play(?:Music)?\("([^"]+)"\s*[,)]""")]
    private static partial Regex PlayedPath();
}
