/*
 * Finds by reflection the public static methods of types in the namespace Game whose names end in
 * States, and makes a picture of each in every look. OpenHome prepares a saved game from the
 * method's StateAttribute and starts it against an OwnServer; Reach then calls the method itself
 * and waits until its steps are over. So a new state needs only a method without parameters, and
 * no list has to be kept.
 */
using System.Globalization;
using System.Reflection;

namespace Gallery;

/// <summary>The states of windows that stand beside them, in files that end in .States.cs: each once in English and once in Chinese.</summary>
internal static class StatePictures
{
    /// <summary>Where they are drawn to.</summary>
    public const string Folder = "states";

    private const string Suffix = "States";

    private sealed record Look(string Name, int Width, int Height, Language Language);

    private static readonly Look[] Looks = [new("", 1080, 2400, Language.English), new("-chinese", 1440, 1920, Language.Chinese)];

    /// <summary>
    /// A method Full in a type ShopStates would give states/Shop/Full and states/Shop/Full-chinese.
    /// </summary>
    public static IEnumerable<Picture> All() =>
        from type in typeof(StatePictures).Assembly.GetTypes()
        where type.Namespace == nameof(Game) && type.Name.EndsWith(Suffix, StringComparison.Ordinal)
        from state in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        from look in Looks
        select new Picture($"{Folder}/{type.Name[..^Suffix.Length]}/{state.Name}{look.Name}", data => OpenHome(data, state, look), new Moment("", robot => Reach(robot, state)))
        {
            Size = (look.Width, look.Height)
        };

    private static Stage OpenHome(string data, MethodInfo state, Look look)
    {
        var needs = state.GetCustomAttribute<StateAttribute>() ?? new StateAttribute();
        GameStart.OpenEmpty(data);
        Shortcut.ToLevel(needs.Level);
        Wallet.AddCoin(4200, notify: false);
        Wallet.AddStar(160, notify: false);
        // What opens by itself would lie over the state.
        TasksManager.IsShowTaskWindow.Value = FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        GameLanguage.Choose(look.Language);
        var server = new OwnServer(data);
        // A clock without an offset is read as UTC.
        if (needs.Clock is { } time) server.TravelTo(DateTimeOffset.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));
        // Offline, null takes the place of the way to find a server.
        return GameStart.Open(data, server, ApplicationManager.HomeScene, needs.IsOnline ? server.Find : null);
    }

    private static void Reach(Robot robot, MethodInfo state)
    {
        robot.Run(2);
        robot.ClosePopUps();
        // An exception of the state comes through unwrapped, so its own message is reported. A
        // method that returns Steps has only handed them over: the routine still has to run to its
        // end.
        if (state.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null) is Steps steps)
        {
            var routine = GameEntry.Instance!.Run(steps);
            robot.RunUntil(() => routine.IsDone, "the end of the steps");
        }
        if (UIManager.GetNormalUICount() == 0 && HomeSceneBottom.Instance!.SelectBtnIndex == HomeSceneBottom.HomePage)
        {
            // The home screen shows what runs when it is opened.
            GameEntry.ChangeScene(ApplicationManager.HomeScene);
            robot.RunUntil(static () => !GameEntry.IsLoadingScene, "the home screen");
            robot.Run(2.5f);
            robot.ClosePopUps(takesGifts: false);
        }
        robot.Run(1.5f);
    }
}
