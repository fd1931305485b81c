/*
 * Builds two pictures of each window that belongs to the home page, in two sizes and languages.
 * Home prepares the saved values and opens the scene; the single moment then clears away what
 * opened by itself and opens the wanted window, by a tap on a button or by its name. Changes given
 * as prepare are made in that moment, in the running game and not before it.
 */
using Engine;
using Game;

namespace Gallery;

/// <summary>What opens from the home page, each in a slim window with English and a wide one with Chinese texts.</summary>
internal static class HomeWindowPictures
{
    public static IEnumerable<Picture> All() =>
    [
        .. Both("lives-few", 22, "lifeContent", static () =>
        {
            // The game is open by now, hence notify: true, whereas Home adds its coins silently
            // before the start.
            Lives.ReduceLife(notify: true);
            SendLives(3);
        }),
        .. Both("lives-gone", 22, "lifeContent", static () =>
        {
            while (Lives.Life.Value > 0) Lives.ReduceLife(notify: true);
            SendLives(8);
        }),
        .. Both("lives-sent", 22, "lifeContent", static () => SendLives(8)),
        .. Both("lives-none", 22, "lifeContent"),
        .. Both("lives-no-team", 12, "lifeContent"),
        .. Both("profile", 22, "userHead", static () => Profile.SetUserName("Rosie <b>")),
        .. Both("settings", 22, "btnSettings", static () => Memberships.TownPassEnd.Value = int.MaxValue),
        .. Both("task", 40, "taskContent", static () => TasksManager.TaskCollect.Value = 12),
        .. ((string[])["ChooseAvaterWindow", "ChooseLogoWindow", "LikeTheGameWindow", "PrivacyPolicyWindow", "LoginWindow", "RegisterWindow", "GameUpdateWindow"])
            .SelectMany(static name => Both(name, 22, robot => UIManager.OpenUIWindow(name))),
    ];

    private static IEnumerable<Picture> Both(string name, int level, string button, Action? prepare = null) => Both(name, level, robot =>
    {
        // Comes after the other windows are closed and before the tap, so the window opens with
        // these values.
        prepare?.Invoke();
        robot.Tap(button);
    });

    /// <summary>
    /// One name gives two pictures: "profile" becomes home-windows/profile-slim and
    /// home-windows/profile-wide.
    /// </summary>
    private static IEnumerable<Picture> Both(string name, int level, Action<Robot> open) =>
        new[] { (Name: "-slim", Size: (1080, 2400), Language: Language.English), (Name: "-wide", Size: (1440, 1920), Language: Language.Chinese) }
            .Select(look => new Picture($"home-windows/{name}{look.Name}", data => Home(data, level, look.Language), new Moment("", robot =>
            {
                robot.Run(2);
                // The club and the new beds come first.
                UIManager.CloseAllUI(isPlayAnim: false);
                robot.Run(3);
                open(robot);
                robot.Run(1.2f);
            })) { Size = look.Size });

    private static Stage Home(string data, int level, Language language)
    {
        GameStart.OpenEmpty(data);
        Progress.SelectLevel.Value = level;
        // What opens by itself would take the tap.
        TasksManager.IsShowTaskWindow.Value = FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        Wallet.AddCoin(4200, notify: false);
        // Chosen before the scene opens, unlike the values that prepare sets later.
        GameLanguage.Choose(language);
        return GameStart.Open(data, scene: ApplicationManager.HomeScene);
    }

    /// <summary>
    /// Puts so many lives from friends in the list of the team. It needs a running game for
    /// UserService, and a count of at most 8, as there are eight names; a ninth would throw.
    /// </summary>
    private static void SendLives(int count)
    {
        string[] friends = ["Marigold", "Otto the Great", "小麦", "Captain Turnip", "Hazel", "Fern", "Juniper & Sage", "Bo"];
        var lives = new OrderedDictionary<string, TeamLifeObj>();
        // The index is both key and ID, so no friend replaces another.
        for (var i = 0; i < count; i++) lives[$"{i}"] = new TeamLifeObj($"{i}", friends[i]);
        UserService.Instance!.SaveTeamLifeList(lives);
    }
}
