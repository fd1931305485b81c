/*
 * Plays the home tutorial for six levels, each in three combinations of language and size. Show
 * sets the level, the stars and the tutorial's key before the game opens, and each moment then has
 * a Newcomer go one step further.
 */
namespace Gallery;

/// <summary>The home tutorial, chapter by chapter: in English in a usual window, in Chinese in a slim one.</summary>
internal static class TutorialPictures
{
    private const int MostSteps = 12;

    public static IEnumerable<Picture> All() =>
        new[] { 2, 3, 4, 5, 21, 31 }.SelectMany(static level => new[] { Show($"tutorial/{level}", level, Language.English, (1080, 1920)), Show($"tutorial/{level}-chinese", level, Language.Chinese, (1080, 2400)), Show($"tutorial/{level}-wide", level, Language.English, (1440, 1920)) });

    private static Picture Show(string name, int level, Language language, (int Width, int Height) size) => new(name, data =>
        {
            GameStart.OpenEmpty(data);
            Shortcut.ToLevel(level);
            HomeTutorialManage.HomeTutorialKey.Value = "";
            Wallet.Star.Value = 10 * (level - 1);
            var stage = GameStart.Open(data, scene: "Home");
            Texts.Language = language;
            return stage;
        },
        [.. Enumerable.Range(1, MostSteps).Select(static step => new Moment($"-{step:D2}", robot =>
        {
            // The first moment only listens. Later ones first follow what was pictured before, if
            // Listen still finds something, and then listen for the next.
            var player = new Newcomer(robot);
            if (step > 1 && player.Listen()) player.Follow();
            player.Listen();
            robot.Run(0.6f);
        }))])
        { Size = size };
}
