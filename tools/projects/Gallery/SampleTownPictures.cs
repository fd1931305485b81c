/*
 * Lists pictures of the home scene with a sample set of tables laid in the given data folder. Each
 * picture pairs a stage with moments: Open writes the tables and saved values before the game
 * starts, and the moments then drive a Robot through it. Moments of one picture build on each
 * other, since a window has to be open before its button can be tapped, so their order counts.
 */
namespace Gallery;

/// <summary>What the town can do with the developers' sample tables: a second area, its monster, animals, and people at what they like.</summary>
internal static class SampleTownPictures
{
    /// <summary>
    /// The place in this list matters: All moves the clock to an hour whose remainder by four
    /// equals it.
    /// </summary>
    private static readonly string[] Times = ["exercise", "eatingA", "dance", "gaze"];

    public static IEnumerable<Picture> All() =>
    [
        new("sample/area", static data => Open(data, isRestored: true),
            new Moment("-locked", static robot => Look(robot)), Moment.Tap("taskBuildIcon", 1, "-window"), Moment.Tap("btnUnlock", 1.1f, "-brightening"),
            new Moment("-monster", static robot =>
            {
                robot.RunUntil(() => robot.Sees(nameof(AnimalTalkWindow)), "the monster");
                robot.Run(1.5f);
            }), new Moment("-steps", static robot =>
            {
                UIManager.GetUI<AnimalTalkWindow>()!.OnTapContinue();
                robot.Run(5);
                robot.Tap("taskBuildIcon");
                robot.Run(1);
            })),
        new("sample/built", static data => Open(data, isRestored: true, 201, 202, 203), new Moment("", static robot => Look(robot))),
        new("sample/animals", static data => Open(data, isRestored: false), new Moment("", static robot =>
        {
            foreach (var animal in AnimalsRow.Rows) AnimalManager.Instance!.AddBuyAnimal(animal);
            robot.Run(3);
        }), new Moment("-running", static robot =>
        {
            var sheep = AnimalManager.Instance!.Animals[^1];
            robot.RunUntil(() => sheep.View.Current == "run", "a run", 900);
            GameMapManager.Instance!.SetMapMoveTo(sheep.Object);
            robot.Run(0.65f);
        })),
        new("sample/lanes", static data => Open(data, isRestored: false), new Moment("", static robot =>
        {
            PathNodeMarks.Toggle(GameMapManager.Instance!);
            robot.Run(0.5f);
        })),
        .. Times.Select(static ani => new Picture($"sample/{ani}", static data => Open(data, isRestored: false, 1, 2, 3, 4), new Moment("", robot =>
        {
            var now = Outside.Current.Now;
            // Moves on by 0 to 3 hours and never back. For gaze, index 3, at 14:20: (3 - 2 + 4) %
            // 4 = 1, so it becomes 15:20, and 15 % 4 is 3.
            Outside.Current.TravelTo(now.AddHours((Array.IndexOf(Times, ani) - now.LocalDateTime.Hour % 4 + 4) % 4));
            robot.Run(61);
            RoleBaseView? busy = null;
            // The condition keeps the role it finds, so that the map moves to that same one
            // afterwards.
            robot.RunUntil(() => (busy = MapRoleManager.Instance!.Roles.FirstOrDefault(role => role.View.Current == ani)) is not null, ani, 200);
            GameMapManager.Instance!.SetMapMoveTo(busy!.Object);
            robot.Run(1.3f);
        })))
    ];

    private static Stage Open(string data, bool isRestored, params int[] more)
    {
        GameStart.OpenEmpty(data);
        var tables = Path.Combine(data, "Developer");
        SampleTown.WriteTo(tables);
        Shortcut.ToLevel(20);
        Wallet.Star.Value = 100;
        FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        if (isRestored) RestoredTown.Restore();
        // Appends to the saved text: 201, 202 and 203 add ",201,202,203" to what is there already.
        foreach (var step in more) AreaBuildings.AreaComStr.Value += $",{step}";
        return GameStart.Open(data, new DeveloperOutside(tables), scene: "Home");
    }

    private static void Look(Robot robot)
    {
        robot.Run(2);
        GameMapManager.Instance!.SetMapMoveTo(GameMapManager.Instance.FindArea(2)!.Object);
        robot.Run(1.5f);
    }
}
