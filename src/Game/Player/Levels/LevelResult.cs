namespace Game;

/// <summary>How levels end. Each is won or lost exactly once, however the player left it.</summary>
public static class LevelResult
{
    /// <summary>Anything but <see cref="GameState.Over"/> tells that the last level was left without a result.</summary>
    public static readonly Saved<GameState> State = new("UserData", "GameState", GameState.Over);

    /// <summary>The level was to begin anew when the game was closed, or is about to.</summary>
    public static bool IsAnew => State.Value == GameState.Quit;

    private static bool isRunning;

    static LevelResult() => Statics.OnReset(static () => isRunning = false);

    /// <summary>Happens while the won level is still the player's next one: who comes in from a certain level on can ask for it.</summary>
    public static Moment<LevelWin> Won { get; } = new();

    /// <summary>
    /// Happens while the lost level is still the player's next one. Tells the moves that were left, or null when the game was closed in the middle
    /// of the level. Levels that somebody in the town began can't be lost.
    /// </summary>
    public static Moment<int?> Lost { get; } = new();

    /// <summary>A level is being played.</summary>
    public static void Begin()
    {
        isRunning = true;
        SetGameState(GameState.Playing);
    }

    /// <summary>Gives all that the level brings: the life back, the next level, coins and stars. Whatever is shown of it comes later.</summary>
    public static void Win(LevelWin win)
    {
        if (!isRunning) return;
        End();
        WinCounts.Clear();
        WinCounts.Set(WinCounts.Coins, win.Coins);
        WinCounts.Set(WinCounts.Stars, win.IsMapEvent ? 0 : win.Stars);
        Won.Happen(win);
        if (!win.IsMapEvent)
        {
            if (Lives.IsTaken.Value && !Lives.IsLifeUnlimited) Lives.AddLife(1, notify: true);
            Progress.GoToNextLevel();
            Wallet.AddStar(win.Stars, notify: false);
        }
        Wallet.AddCoin(win.Coins, notify: false);
        TasksManager.TaskWinCollect.Value = win.Pieces;
        Progress.StageDataLevel.Value = 0;
    }

    /// <summary>An advertisement pays twice the coins of the last win on top.</summary>
    public static void DoubleCoins()
    {
        WinCounts.Set(WinCounts.Coins, WinCounts.Get(WinCounts.Coins) * 2);
        Wallet.AddCoin(WinCounts.Get(WinCounts.Coins), notify: false);
    }

    public static void Fail(int movesLeft)
    {
        if (!isRunning) return;
        End();
        Lost.Happen(movesLeft);
    }

    /// <summary>The level begins anew, and costs nothing. The board that is still saved is none to go on with.</summary>
    public static void BeginAnew() => SetGameState(GameState.Quit);

    /// <summary>The level ends without a result, and costs nothing.</summary>
    public static void End()
    {
        isRunning = false;
        SetGameState(GameState.Over);
    }

    /// <summary>Notes a level that was left in its middle.</summary>
    public static void CheckLastState()
    {
        if (Progress.CheckIsMapEventGame() || State.Value == GameState.Over) return;
        End();
        Lost.Happen(null);
    }

    private static void SetGameState(GameState state)
    {
        if (!Progress.CheckIsMapEventGame()) State.Value = state;
    }
}
