using System.Text.Json.Nodes;

namespace Soak;

/// <summary>Notes what comes once to every player, and complains when some of it doesn't come, or comes again.</summary>
internal sealed class OnceBook(Diary diary)
{
    /// <summary>At home some things wait for others, each for a visit.</summary>
    private const int MostDelay = 2;

    /// <summary>Windows that open by themselves once, and the levels from which on they do, whatever the day.</summary>
    private static readonly Dictionary<string, int> Introductions = new()
    {
        [nameof(FarmVipBuyWindow)] = Memberships.FarmVipLevel,
        [nameof(TaskCollectWindow)] = TasksManager.TaskOpenLevel,
        [nameof(TownPassBeginWindow)] = ActivitiesTownPass.TownPassLevel,
        [nameof(LightballSuperWindow)] = ActivitiesSuperLB.LightballSuperLevel,
        [nameof(LikeTheGameWindow)] = 101,
    };

    private const string Pets = "the pets";

    /// <summary>The town pass and the farm club end after a month. The window that tells of it leads to the next one, which begins as the first did.</summary>
    private static readonly Dictionary<string, string> Renewals = new()
    {
        [nameof(TownPassOverWindow)] = nameof(TownPassBeginWindow),
        [nameof(FarmVipEndWindow)] = nameof(FarmVipBuyWindow),
    };

    /// <summary>What the player has met, and what of it the server knows.</summary>
    private HashSet<string> met = [], known = [];

    /// <summary>The steps of the tutorial at which there was a hand.</summary>
    private readonly HashSet<string> shown = [];

    /// <summary>The levels to which the player went as soon as the game was started. What opens by itself waits until the title is gone, and comes after them.</summary>
    private readonly HashSet<int> hurried = [];

    private Dictionary<BoosterType, int> tools = [];
    private string step = "", lesson = "", window = "";
    private double stepSince;
    private int windows, lostAt;
    private bool isSettled, hasSkipped, hasSeenWindow;

    /// <summary>The game has been started.</summary>
    public void Open()
    {
        new SceneObject("[OnceBook]", Scenes.Persistent.Root).Add<Watch>().Book = this;
        LevelResult.Won.Add(win =>
        {
            if (!win.IsMapEvent) Check();
        });
        (lesson, window, windows, isSettled, hasSeenWindow) = ("", "", 0, false, false);
        Refresh();
    }

    /// <summary>The server has got something of what the player has.</summary>
    public void Keep(JsonObject record)
    {
        if (record["Records"] is { } records)
        {
            known = [.. met];
            // A message may wait while the player goes on.
            var reached = JsonNode.Parse($"{records["HomeTutorial"]?["HomeTutorialKey"] ?? "{}"}")!["m_content"]?.ToString();
            known.ExceptWith(GuidesRow.Rows.Reverse().TakeWhile(row => row.ID != reached).Select(static row => row.ID));
        }
        // Eggs that hatched are gone, also when nothing else of that has come to the server.
        if (record["PetData"]?["PetSitData"] is not null) known.Add(Pets);
        foreach (var gift in GuidesRow.Rows)
            if ((gift.Star > 0 && record["Stars"] is not null || gift.Goods is not null && record["FarmData"] is not null) && met.Contains(gift.ID) && !known.Contains(gift.ID))
                diary.Troubles.Add($"{gift.ID} would bring its gift twice: the server has that, but not that it was given");
    }

    /// <summary>Only what the server knows comes back.</summary>
    /// <param name="level">Where the player was.</param>
    public void Lose(int level) => (met, lostAt) = ([.. known], level);

    private void Refresh()
    {
        tools = BoosterRow.Rows.ToDictionary(static tool => tool.ID, static tool => Stock.GetBoosterCountByType(tool.ID));
        step = HomeTutorialManage.HomeTutorialKey.Value;
    }

    private void Look()
    {
        if (isSettled)
        {
            LookAtTools();
            LookAtTutorial();
            LookAtLesson();
            LookAtWindow();
            LookAtPets();
        }
        // Only now is all here that was to come back.
        isSettled = LoginService.Instance is { IsLogin: true };
        Refresh();
    }

    private void LookAtTools()
    {
        foreach (var tool in BoosterRow.Rows)
            if (window == nameof(BoosterUnlockWindow) && Stock.GetBoosterCountByType(tool.ID) == tools[tool.ID] + tool.Gift) Meet($"the {tool.Name}");
    }

    private void LookAtTutorial()
    {
        var now = HomeTutorialManage.HomeTutorialKey.Value;
        if (HomeTutorialManage.Instance is { CurrGuideObj: { } current } tutorial && tutorial.Get<HomeTutorialView>()!.IsShown) shown.Add(current.ID);
        if (now == step) return;
        var left = GuidesRow.Find(step);
        List<string> reached = [];
        for (var after = GuidesRow.Find(left?.Next ?? ""); after is not null; after = GuidesRow.Find(after.Next))
        {
            reached.Add(after.ID);
            if (after.ID == now) break;
        }
        foreach (var id in reached.Contains(now) ? reached : [now]) Meet(id);
        // Whoever skips a chapter goes several steps at once, and may lack what a later one is about.
        hasSkipped |= reached.Count > 1 && reached.Contains(now);
        // Quick players do some before the hand is there.
        var isDone = Clock.Now - stepSince < HomeTutorialManage.Patience;
        if (!hasSkipped && !isDone && reached is [var next] && next == now && left!.Dialogue != "" && !shown.Contains(step)) diary.Troubles.Add($"{step} was passed over");
        stepSince = Clock.Now;
    }

    private void LookAtLesson()
    {
        var now = GameTutorialManage.Instance is { IsTutorialing: true } ? $"the lesson of level {LevelDataManage.Instance.CurrLevel}" : "";
        if (now == lesson) return;
        if (now != "") met.Add(now);
        if (lesson != "") Meet($"{lesson} to its end");
        lesson = now;
    }

    private void LookAtWindow()
    {
        var (now, count) = (UIManager.UIStackManager.GetLastUI(UIType.Normal)?.UIName ?? "", UIManager.GetNormalUICount());
        // Otherwise it only comes back from below another one.
        if (now != window && now != "" && count >= windows)
        {
            // Noted with all else that was met: the server may know of the end, and not yet of what came after it.
            if (Renewals.TryGetValue(now, out var next)) met.Add($"the end before {next}");
            if (met.Remove($"the end before {now}")) met.Remove(now);
            if (!hasSeenWindow && now == nameof(GameStartWindow)) hurried.Add(Progress.SelectLevel.Value);
            hasSeenWindow = true;
            if (Introductions.ContainsKey(now)) Meet(now);
            else diary.Write($"level {Progress.SelectLevel.Value}: {now}");
        }
        (window, windows) = (now, count);
    }

    private void LookAtPets()
    {
        if (!PetsManager.IsUnlocked || HomeScene.Instance is not { IsInitEnd: true } || !met.Add(Pets)) return;
        if (PetEggs.Count < 3 || PetTries.Raids.Left < 3) diary.Troubles.Add($"the pets come with {PetEggs.Count} eggs and {PetTries.Raids.Left} raids");
    }

    private void Meet(string what)
    {
        diary.Write(what);
        if (!met.Add(what)) diary.Troubles.Add($"{what} comes again");
    }

    /// <summary>A level is won.</summary>
    private void Check()
    {
        var level = Progress.SelectLevel.Value;
        foreach (var tool in BoosterRow.Rows) Expect($"the {tool.Name}", tool.Level);
        if (LevelDataManage.Instance.LoadTutorial() is not null) Expect($"the lesson of level {level}", level);
        foreach (var chapter in GuidesRow.Rows.Where(static row => row.Level > 0)) Expect(chapter.ID, chapter.Level + MostDelay);
        // Events invite anew after a loss, and what comes behind them waits for its visit once more.
        foreach (var (name, first) in Introductions) Expect(name, Math.Max(first, lostAt) + MostDelay + hurried.Count(level => level >= first));

        void Expect(string what, int latest)
        {
            if (latest <= level && !met.Contains(what)) diary.Troubles.Add($"{what} didn't come by level {level}");
        }
    }

    private sealed class Watch : Component
    {
        public OnceBook Book { get; set; } = null!;

        protected override void LateFrame() => Book.Look();
    }
}
