namespace Gallery;

/// <summary>A raid from the clouds to the loot, and a whole fight, two pictures a second.</summary>
internal static class RaidPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("raid-fight", Open, [new("-00", static robot =>
        {
            Begin(robot);
            RaidsStates.OpenFight();
            robot.Run(0.3f);
        }), .. Enumerable.Range(1, 60).Select(static number => Moment.After(0.45f, $"-{number:D2}"))]),
        new("raid-way", Open, [new("-0", static robot =>
        {
            Begin(robot);
            RaidsStates.Deploy(4);
            HomeScene.Instance!.ChangePage(HomeSceneBottom.PetSearchPage, init: false);
            robot.Run(0.5f);
        }), Moment.After(0.9f, "-1"), Moment.After(1, "-2"), new("-3", static robot =>
        {
            // Against those whom this farm expects, they win.
            RaidsStates.Deploy(6);
            robot.Tap("btnFire");
            robot.Run(4);
            robot.Tap("btnExit");
            robot.Run(0.5f);
            robot.Tap("btnYes");
            robot.Run(1.5f);
        }), new("-4", static robot =>
        {
            robot.Tap("btnContinue");
            robot.Run(0.8f);
        }), .. Enumerable.Range(5, 7).Select(static number => Moment.After(0.5f, $"-{number}"))])
    ];

    private static Stage Open(string data) => RewardPictures.Home(data, static () => Shortcut.ToLevel(60));

    /// <summary>Closes what opens by itself at home.</summary>
    internal static void Begin(Robot robot)
    {
        robot.Run(2);
        robot.ClosePopUps();
        robot.Run(0.5f);
    }
}
