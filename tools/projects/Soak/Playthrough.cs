using System.Diagnostics;
using Game.Tests;

namespace Soak;

/// <summary>Plays one game from the first move to the last window, and watches over the board.</summary>
internal sealed class Playthrough
{
    /// <summary>Seconds of game time within which every move must have come to rest.</summary>
    private const float MostSettling = 60;

    /// <summary>The board may need some mixings before there is a move again.</summary>
    private const int MostIdle = 30;

    /// <summary>More than any piece takes, with its covers.</summary>
    private const int MostBlasts = 50;

    /// <summary>Seconds within which a resting board has been saved.</summary>
    private const float SavingTime = 1;

    private readonly List<string> troubles = [];
    private readonly Job job;
    private readonly string folder;
    private readonly SimplePlayer player;

    /// <summary>Looks on after each step.</summary>
    private readonly Action<Stage>? watch;

    /// <summary>Plays every other random board, between the moves of the simple player.</summary>
    private readonly HastyPlayer? hasty;

    /// <summary>Goals for which nothing has to be brought, so that as long as they are open something of theirs lies there.</summary>
    private readonly IReadOnlyCollection<string> lying = [];

    /// <summary>Some random boards are cleared before the game.</summary>
    private readonly bool isBlasted;

    /// <summary>Closes the game now and then, and looks whether the board is the same afterwards.</summary>
    private readonly bool isRestless;
    private readonly Way way;
    private Stage stage;
    private int idle;
    private int moves;
    private float longest;
    private int movesLeft;

    private Playthrough(Job job, string folder, Action<Stage>? watch)
    {
        (this.job, this.folder, this.watch, way) = (job, folder, watch, job.Way);
        if (job.Level == 0)
        {
            // What pieces there are stands in the game's tables.
            GameStart.OpenEmpty(folder);
            Directory.CreateDirectory(Path.Combine(folder, "Level"));
            (var level, lying) = RandomBoard.Make(new Random(job.Seed));
            File.WriteAllText(Path.Combine(folder, "Level", "lv1.txt"), level.ToString());
        }
        stage = OpenGame();
        player = job.Way == Way.Keen ? new KeenPlayer(new Random(job.Seed)) : new SimplePlayer(new Random(job.Seed), job.Way == Way.Careless);
        isBlasted = job.Level == 0 && job.Seed % 9 == 0;
        if (job is { Level: 0 } && job.Seed % 2 == 0) hasty = new HastyPlayer(new Random(job.Seed));
        isRestless = way == Way.ToTheEnd && watch is null && job.Seed % 3 == 0;
    }

    private static bool IsBusy() => GameStateManager.Instance.CheckState() || GameStateManager.Instance.IsMoveStart || ShuffleManager.Instance.IsShuffling;

    private static GameState State => GameStateManager.Instance.GameState;

    public static Result Play(Job job, Action<Stage>? watch = null)
    {
        var folder = Directory.CreateTempSubdirectory("soak");
        var time = Stopwatch.StartNew();
        try
        {
            var game = new Playthrough(job, folder.FullName, watch);
            var isWon = game.Play();
            return new Result(job.Level, job.Seed, job.Way, isWon, game.movesLeft, game.moves, game.longest, time.Elapsed.TotalSeconds, string.Join('\n', game.troubles.Take(3)));
        }
        catch (Exception error)
        {
            return new Result(job.Level, job.Seed, job.Way, false, 0, 0, 0, time.Elapsed.TotalSeconds, error.ToString());
        }
        finally
        {
            Statics.Reset();
            folder.Delete(recursive: true);
        }
    }

    private Stage OpenGame()
    {
        var opened = GameStart.OpenEmpty(folder, new DeveloperOutside(job.Level == 0 ? folder : job.Folder, job.Seed));
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) troubles.Add($"{text}\n{stack}".Trim());
        };
        SceneObjectPool.HandedOut += obj =>
        {
            if (obj.FindChange() is { } change) troubles.Add($"{obj.Object.Name} came back from the pool changed: {change}");
        };
        // Games that only measure are many, and have to be quick.
        if (way == Way.ToTheEnd) Watcher.Join(new Robot(opened), troubles.Add);
        GameEntry.Init();
        Progress.SetSelectLevel(Math.Max(job.Level, 1));
        ApplicationManager.SceneName = ApplicationManager.GameScene;
        Scenes.Open(ApplicationManager.GameScene);
        return opened;
    }

    private bool Play()
    {
        Run(static () => !GameManager.Instance.IsItemsParentMoving, "the board never came in");
        GameTutorialManage.Skip();
        Settle();
        moves = GameUI.Instance.Move;
        if (way != Way.ToTheEnd) GameUI.Instance.AddMove(moves);
        if (isBlasted) BlastToGoals();
        while (troubles.Count == 0 && State == GameState.Playing)
        {
            var before = GameUI.Instance.Move;
            if (!player.Move(idle)) Wait(1);
            if (hasty is not null) PlayHastily();
            Settle();
            idle = GameUI.Instance.Move == before ? idle + 1 : 0;
            // A board without a move is given up after some mixings, which are counted from the start.
            if (isRestless && idle == 0) CloseAndComeBack();
            if (idle == MostIdle) troubles.Add($"no move is accepted any more\n{BoardCheck.Map()}");
            // No mixing helps this board. That happens, and the player starts again.
            if (UIManager.GetUI<GameRestartWindow>() is not null) return false;
        }
        Run(() => State is GameState.Over or GameState.Fail || way != Way.ToTheEnd && State == GameState.Win, "the level never ended");
        if (way != Way.ToTheEnd) return troubles.Count == 0 && State is GameState.Win or GameState.Over;
        // The last window is worth seeing too.
        if (watch is not null) Wait(4);
        return troubles.Count == 0 && State == GameState.Over;
    }

    /// <summary>Whoever hits everything often enough must reach what lies there.</summary>
    private void BlastToGoals()
    {
        // Animals have to find a way home, and not every random board has one.
        var breakable = lying.Where(static key => ItemMgr.Instance.CreateItem(ItemsRow.Get(key).ItemType) is not HomeboundItem).ToArray();
        for (var blast = 0; troubles.Count == 0 && State == GameState.Playing && BoardCheck.OpenGoals(breakable).FirstOrDefault() is { } open; blast++)
        {
            if (blast == MostBlasts)
            {
                troubles.Add($"no blast reaches a goal\n{open.CurrCount} {open.GoalType} are wanted\n{BoardCheck.Map()}");
                return;
            }
            // Some pieces open only with a move.
            GameUI.Instance.AddMove(1);
            player.Move(idle: 0);
            Settle();
            var index = DataManage.Instance.GetExplodeIndex();
            for (var row = 0; row < DataManage.GridHeight; row++)
                for (var col = 0; col < DataManage.GridWidth; col++)
                    GameManager.Instance.GetCellObj(new Point(row, col))?.TryExplode(ExplodeType.TNT, index);
            Settle();
        }
    }

    private void PlayHastily()
    {
        for (var tries = 0; tries < 8 && troubles.Count == 0 && State == GameState.Playing; tries++)
        {
            for (var frames = hasty!.Pause(); frames > 0; frames--) stage.Step();
            hasty.Move();
        }
    }

    /// <summary>Whoever leaves the resting board must find it again as it was.</summary>
    private void CloseAndComeBack()
    {
        var quietSince = Clock.Now;
        Run(() =>
        {
            if (IsBusy()) quietSince = Clock.Now;
            return State != GameState.Playing || Clock.Now >= quietSince + SavingTime;
        }, "the board never stays at rest");
        if (troubles.Count > 0 || State != GameState.Playing) return;
        var left = BoardSave.Write();
        var saved = LevelDataManage.GameAllItemData.Value;
        stage = OpenGame();
        Run(static () => !GameManager.Instance.IsItemsParentMoving, "the saved board never came in");
        if (troubles.Count > 0) return;
        if (SavedBoards.Compare(left, saved) is { } late) troubles.Add($"the board was saved too early or not at all: {late}");
        else if (SavedBoards.Compare(saved, BoardSave.Write()) is { } lost) troubles.Add($"the board comes back changed: {lost}");
    }

    /// <summary>Until the player may go on, or the level has ended.</summary>
    private void Settle()
    {
        var start = Clock.Now;
        Run(static () => State != GameState.Playing || !IsBusy(), "the board never settled");
        longest = Math.Max(longest, (float)(Clock.Now - start));
        if (troubles.Count == 0 && State == GameState.Playing && (BoardCheck.Find() ?? BoardCheck.FindLostGoal(lying)) is { } trouble) troubles.Add(trouble);
    }

    private void Wait(float seconds)
    {
        var end = Clock.Now + seconds;
        Run(() => Clock.Now >= end, "time stands still");
    }

    private void Run(Func<bool> isDone, string otherwise)
    {
        for (var left = MostSettling * 60; troubles.Count == 0; left--)
        {
            stage.Step();
            watch?.Invoke(stage);
            if (troubles.Count > 0) return;
            if (State is GameState.Playing or GameState.CheckState) movesLeft = GameUI.Instance.Move;
            if (isDone()) return;
            if (left <= 0) troubles.Add($"{otherwise}\n{BoardCheck.Busy()}\n{BoardCheck.Map()}");
        }
    }
}
