namespace Gallery;

/// <summary>What Poppy explains, step by step: in English in a usual window, in Chinese in a slim one, and some in a wide one.</summary>
internal static class LessonPictures
{
    private const int LastLevel = 850, MostSteps = 3;

    public static IEnumerable<Picture> All()
    {
        // The list of lessons is known once the content is open.
        GameStart.OpenEmpty(Path.GetTempPath());
        return Enumerable.Range(1, LastLevel).Where(static level => Resources.Text($"Config/Level/g_{level}") is not null)
            .SelectMany(static level => new[] { Show($"lessons/{level}", level, Language.English, (1080, 1920)), Show($"lessons/{level}-chinese", level, Language.Chinese, (1080, 2400)) })
            .Concat(new[] { 1, 9, 19, 23 }.Select(static level => Show($"lessons/{level}-wide", level, Language.English, (1440, 1920)))).ToList();
    }

    private static Picture Show(string name, int level, Language language, (int Width, int Height) size) => new(name, data =>
        {
            var stage = Pictures.Level(data, level, hasLesson: true);
            Texts.Language = language;
            return stage;
        },
        [.. Enumerable.Range(1, MostSteps).Select(static step => new Moment($"-{step}", robot =>
        {
            var pupil = new Pupil(robot);
            if (step > 1 && pupil.Listen()) pupil.Follow();
            pupil.Listen();
            robot.Run(0.6f);
        }))])
        { Size = size };
}
