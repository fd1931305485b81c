using Soak;

namespace Gallery;

/// <summary>Ways through the game that a player may take, with a finger.</summary>
internal static class Tours
{
    /// <summary>On the farm there are animals and workshops by then.</summary>
    private const int FilmedDay = 4;

    private static readonly int[] Pages = [0, 1, HomeSceneBottom.HomePage, HomeSceneBottom.TeamPage, HomeSceneBottom.PetsPage];

    public static IEnumerable<Film> All() =>
    [
        new("tour/first-levels", static (_, _, follow) =>
        {
            // This player takes the time to look, and closes nothing.
            using var journey = new Journey(7, follow);
            journey.Go(4);
            return journey.Diary.Troubles;
        }),
        Film.Of("tour/level", static data => Home(data, 47), LevelTour.Play),
        Film.Of("tour/tabs", static data => Home(data, 60), static robot =>
        {
            PageTour.GoHome(robot);
            foreach (var page in (int[])[0, 1, 2, 3, 4, 0, 4, 1, 3, 2])
            {
                PageTour.Turn(robot, page);
                robot.Run(1.2f);
            }
        }),
        .. Pages.Select(static page => Film.Of($"tour/page-{page}", static data => Home(data, 60), robot => PageTour.TryButtons(robot, page))),
        new("tour/farm", static (_, _, follow) =>
        {
            var day = 1;
            using var month = new FarmMonth(1, stage =>
            {
                if (day == FilmedDay) follow(stage);
            });
            for (; day <= FilmedDay; day++) month.PassDay();
            return month.Troubles;
        }),
    ];

    /// <summary>The game from its start, on a Saturday, when most events are open.</summary>
    private static Stage Home(string data, int level)
    {
        GameStart.OpenEmpty(data);
        StartScene.EnterGame.Value = true;
        Shortcut.ToLevel(level);
        Wallet.AddCoin(4200, notify: false);
        Wallet.AddStar(160, notify: false);
        var server = new OwnServer(data);
        server.TravelTo(new DateTimeOffset(2027, 3, 6, 18, 0, 0, default));
        return GameStart.Open(data, server, findServer: server.Find);
    }
}
