namespace Game;

/// <summary>Keeps the board of a level in play, so that a player who leaves finds it again.</summary>
public sealed partial class LevelDataManage
{
    /// <summary>The board of a level that the player left in its middle, or an empty text.</summary>
    public static readonly Saved<string> GameAllItemData = new("Board", "GameAllItemData");

    /// <summary>The board that the present level goes on with, or null when it starts afresh.</summary>
    public BoardSave? SavedBoard { get; private set; }

    /// <summary>Older versions kept the board beside the rankings, which were therefore written again with every move.</summary>
    public static void TakeOverOldSave()
    {
        var old = new Saved<string>("Cache", "GameAllItemData");
        if (old.Value == "") return;
        GameAllItemData.Value = old.Value;
        old.Value = "";
    }

    /// <summary>The player is at another level now: a board that was left before waits for nobody, and nobody has lost it.</summary>
    public static void DropOtherBoard()
    {
        try
        {
            if (GameAllItemData.Value == "" || BoardSave.Read(GameAllItemData.Value).Level == (Progress.IsStage ? Progress.StageDataLevel : Progress.SelectLevel).Value) return;
        }
        catch (LevelFileException error)
        {
            EngineLog.Warning($"The saved board can't be used: {error.Message}");
        }
        GameAllItemData.Value = "";
        LevelResult.State.Value = GameState.Over;
    }

    /// <summary>
    /// Keeps the board as it is now. Without moves there is nothing to go on with, unless the level is played for coins: it is won now, and whoever
    /// closes the game before the win is booked comes back to the last board that had some.
    /// </summary>
    /// <param name="isNew">Nothing has happened on it.</param>
    public void SaveBoardData(bool isNew = false)
    {
        // What somebody in the town has asked for begins anew each time, and the player's own level waits meanwhile.
        if (Progress.CheckIsMapEventGame()) return;
        if (GameUI.Instance.Move > 0)
        {
            GameAllItemData.Value = BoardSave.Write(isNew);
            BoosterManager.EndWork();
        }
        else if (!IsCoinGoal)
        {
            CleanSaveBoardData();
        }
    }

    public void CleanSaveBoardData()
    {
        SavedBoard = null;
        if (!Progress.CheckIsMapEventGame()) GameAllItemData.Value = "";
        BoosterManager.EndWork();
    }

    /// <summary>What the piece of a cell noted about itself, or null.</summary>
    public string? GetItemSaveData(int row, int col) => SavedBoard?.State(row, col);

    public bool GetGoalComByIndex(int index) => SavedBoard?.Completed.ElementAtOrDefault(index) ?? false;

    /// <summary>What was left to throw for a goal, or null when the level starts afresh.</summary>
    public int? GetStockByIndex(int index) => SavedBoard?.Stocks.ElementAtOrDefault(index);

    /// <summary>The level as it was left. Null without a save that fits; one that doesn't is dropped, and what was paid to go on with it comes back.</summary>
    private LevelFile? LoadSaveBoardData(LevelFile file)
    {
        SavedBoard = null;
        var text = GameAllItemData.Value;
        if (text == "" || Progress.CheckIsMapEventGame()) return null;
        BoardSave? save = null;
        try
        {
            save = BoardSave.Read(text);
            if (save.Level == CurrLevel && save.Moves > 0 && !LevelResult.IsAnew)
            {
                var resumed = file.Resume(save);
                SavedBoard = save;
                return resumed;
            }
        }
        catch (LevelFileException error)
        {
            EngineLog.Warning($"The saved board of lv{CurrLevel} can't be used: {error.Message}");
            Wallet.AddCoin(AddMoveRow.Rows.Take(save?.Continues ?? 0).Sum(static offer => offer.Price), notify: true);
        }
        CleanSaveBoardData();
        return null;
    }
}
