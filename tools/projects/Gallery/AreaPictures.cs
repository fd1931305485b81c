/*
 * Photographs the Home scene while steps of the restoration are bought and built. Home prepares a
 * town with a given number of stars, and Before one where a single step is just going up; both
 * write saved values after OpenEmpty and then open the scene. The long series area/all takes two
 * moments from Build for each step, the first waiting for the list and the second buying from it,
 * so they only work in that order.
 */
namespace Gallery;

/// <summary>The town's restoration, from the first step to the last.</summary>
internal static class AreaPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("area/first", data => Home(data, 12), [Moment.After(1.5f, "-home"), Moment.Tap("taskBuildIcon", 0.8f, "-window"), Moment.Tap("reward", 0.5f, "-chest"), Moment.Tap("reward", 0.3f, "-window"),
            Moment.Tap("btn", 0.5f, "-paid"), .. Enumerable.Range(1, 24).Select(static number => Moment.After(0.3f, $"-{number:D2}"))]),
        .. Enumerable.Range(1, 13).Append(22).Select(static index => new Picture($"area/step-{index:D2}", data => Before(data, index),
            [.. Enumerable.Range(1, index == 22 ? 96 : 48).Select(static number => Moment.After(0.1f, $"-{number:D2}"))])),
        new("area/slim-chinese", data =>
        {
            var stage = Home(data, 12);
            Texts.Language = Language.Chinese;
            return stage;
        }, Moment.After(1.5f, "-home"), Moment.Tap("taskBuildIcon", 0.8f, "-window"), Moment.Tap("btn", 4, "-near"), Moment.After(1.5f, "-there")) { Size = (1080, 2400) },
        new("area/lack", data => Home(data, 5), Moment.After(1.5f, "-home"), Moment.Tap("taskBuildIcon", 0.8f, "-window"), Moment.Tap("btn", 0.8f, "")),
        new("area/all", static data => Home(data), [Moment.After(1.5f, "-00"), Moment.Tap("taskBuildIcon", 0.8f, "-00-window"), .. Enumerable.Range(1, 14).SelectMany(Build),
            Moment.After(1, "-done-0"), Moment.After(1, "-done-1"), new Moment("-done-2", static robot =>
            {
                robot.RunUntil(() => robot.Sees(nameof(AreaCompleteWindow)), "the cheering");
                robot.Run(1);
            }), Moment.After(4, "-done-3"), Moment.Tap("txtMask", 2, "-done-4"), Moment.Tap("txtMask", 4, "-done-5"), Moment.Tap("taskBuildIcon", 0.8f, "-done-6")]),
    ];

    /// <summary>Buys the first step on offer; the list of the next ones opens by itself afterwards.</summary>
    private static IEnumerable<Moment> Build(int number) =>
    [
        new($"-{number:D2}-window", static robot =>
        {
            robot.RunUntil(() => IsOffered(robot), "the list of steps", 60);
            robot.Run(0.6f);
        }),
        new($"-{number:D2}", static robot =>
        {
            // The window can be taken for granted here because the moment before waited until it
            // was open.
            robot.Tap(robot.PlaceOf(UIManager.GetUI<AreaTasksWindow>()!.ListCell.Btn));
            var isBuilt = false;
            // The callback only sets a flag, which RunUntil checks as time goes on.
            AreaShow.StepStands.Add(() => isBuilt = true);
            robot.RunUntil(() => isBuilt, "the new step");
            robot.Run(0.4f);
        })
    ];

    /// <summary>
    /// Serves as a condition for RunUntil but also acts: a check taps the answer or background
    /// button it sees, so that talk doesn't hold up the list. The window counts only once its
    /// status is Open, not as soon as it exists.
    /// </summary>
    private static bool IsOffered(Robot robot)
    {
        // People may have something to say first.
        foreach (var answer in (ReadOnlySpan<string>)["optionCell", "bgBtn"])
            if (robot.Sees(answer)) robot.Tap(answer);
        return UIManager.GetUI<AreaTasksWindow>() is { Status: UIWindowBase.WindowStatus.Open };
    }

    /// <summary>A town in which this step has just been bought.</summary>
    private static Stage Before(string data, int index)
    {
        GameStart.OpenEmpty(data);
        // Free steps count as done whatever their index. For index 5 the text holds the steps that
        // cost no stars and those below 5, joined by commas, but not a paid step 5.
        AreaBuildings.AreaComStr.Value = string.Join(',', AreaBuildingRow.Rows.Where(step => step.Star == 0 || step.Index < index).Select(static step => step.Index));
        var stage = GameStart.Open(data, scene: "Home");
        new Robot(stage).Run(1.5f);
        // The scene already stands without the step when it is added to the saved text and shown,
        // so the moments that follow catch the building from its start.
        AreaBuildings.AreaComStr.Value += $",{index}";
        AreaShow.Instance!.ShowAreaBuild(AreaBuildingRow.Rows.Single(step => step.Index == index));
        return stage;
    }

    /// <param name="stars">As many as all steps cost, when nothing is said.</param>
    private static Stage Home(string data, int? stars = null)
    {
        GameStart.OpenEmpty(data);
        (Progress.SelectLevel.Value, Wallet.Star.Value) = (3, stars ?? AreaBuildingRow.Rows.Sum(static step => step.Star));
        HomeTutorialManage.HomeTutorialKey.Value = GuidesRow.Rows[^1].ID;
        return GameStart.Open(data, scene: "Home");
    }
}
