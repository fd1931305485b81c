namespace Game;

/// <summary>Tables with all that the town can do and doesn't yet: a second area, a monster in it, and animals on the lanes.</summary>
public static class SampleTown
{
    private static readonly (string Table, string[] Rows)[] More =
    [
        ("Area", ["b_1,2,Box#1|Coin#500|Tnt#1"]),
        ("AreaBuilding",
        [
            "b_1_1,201,22,Y,Ruins,2,0,0,10",
            "b_1_2,202,201,Y,Areas,2,2001,2010,20",
            "b_1_3,203,202,Y,Areas,2,2011,2020,30"
        ]),
        ("AreaMonster", ["8001,2,60,Coin#100,txt_monster_8001,txt_monster_8001_end"]),
        ("Animals", ["1,50,60,,Hen,1,1,100,0", "2,40,80,1,Sheep,10,0,500,5"])
    ];

    /// <summary>Writes them into a developer's folder, whose tables take the place of the game's own at the next start.</summary>
    public static void WriteTo(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "CSV"));
        foreach (var (table, rows) in More)
            File.WriteAllText(Path.Combine(folder, "CSV", $"{table}.csv"), $"{Resources.Text($"Config/CSV/{table}")!.TrimEnd()}\n{string.Join('\n', rows)}\n");
    }
}
