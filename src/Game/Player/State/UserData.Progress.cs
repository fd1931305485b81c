namespace Game;

/// <summary>How far the player has come. Behind the last level come stages, each with the board of some level.</summary>
public sealed partial class UserData
{
    /// <summary>The step by which the level grows stays away from here, whatever went wrong.</summary>
    private const int HighestLevel = 1001;
    private const int FirstStageBoard = 101;

    private static readonly PlayerRecord Cache = new("Cache"), Board = new("Board");

    /// <summary>The level that is next.</summary>
    public int GetSelectLevel() => Player.Int("SelectLevel", 1);
    public void SetSelectLevel(int level) => Player.Save("SelectLevel", level);

    public void AddLevel()
    {
        if (GetSelectLevel() < HighestLevel) SetSelectLevel(GetSelectLevel() + 1);
    }

    /// <summary>The stage that is next.</summary>
    public int GetSelectStageLevel() => Player.Int("SelectStageLevel", 1);
    public void SetSelectStageLevel(int level) => Player.Save("SelectStageLevel", level);

    /// <summary>The level whose board the next stage has, or 0 until one is drawn.</summary>
    public int GetStageDataLevel() => Player.Int("StageDataLevel");
    public void SaveStageDataLevel(int level) => Player.Save("StageDataLevel", level);

    /// <summary>The level whose board is played next: the player's own, or past the last one the board drawn for the stage.</summary>
    public int GetBoardLevel()
    {
        if (GetSelectLevel() <= maxlevel) return GetSelectLevel();
        if (GetStageDataLevel() is 0 || GetStageDataLevel() > maxlevel) SaveStageDataLevel(DrawStageLevel());
        return GetStageDataLevel();
    }

    // Easy early boards are left out. Levels that only collect coins make no stage.
    private int DrawStageLevel()
    {
        var first = Math.Min(FirstStageBoard, maxlevel / 2 + 1);
        for (var tries = 0; tries < 100; tries++)
        {
            var level = Dice.Range(first, maxlevel);
            if (LevelDataManage.Instance.LoadLevelData(level) && !LevelDataManage.Instance.isCoinGoal) return level;
        }
        return maxlevel;
    }

    public int GetSelectTestLevel() => Player.Int("SelectTestLevel", 1);

    public void SetSelectTestLevel(int level)
    {
        Player.Save("SelectTestLevel", level);
        isTestLevel = true;
    }

    /// <summary>Anything but <see cref="GameState.Over"/> tells that the last level was left without a result.</summary>
    public GameState GetGameState() => Enum.TryParse<GameState>(Player.Text("GameState"), out var state) ? state : GameState.Over;

    public void SetGameState(GameState state)
    {
        if (!CheckIsMapEventGame()) Player.Save("GameState", $"{state}");
    }

    /// <summary>The board of a level that the player left in its middle, or an empty text.</summary>
    public string GetGameAllItemData() => Cache.Find("GameAllItemData") ?? Board.Text("GameAllItemData");

    /// <param name="text">Null when there is nothing to go on with.</param>
    public void SaveGameAllItemData(string? text)
    {
        Board.Save("GameAllItemData", text);
        // There it lay beside the rankings, which were written again with every move.
        if (Cache.Find("GameAllItemData") is not null) Cache.Save("GameAllItemData", null);
    }
}
