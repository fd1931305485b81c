/*
 * Turns the running level into JSON: an objective with moves, goals and pieces still to come, and
 * four layers of the board. Write gathers this from the managers, Rows lays out each layer, and
 * the text helpers encode single cells. LevelDataManage.SaveBoardData stores the result, and the
 * BoardSave constructor reads it back, so names, order and layout have to change on both sides
 * together.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

public sealed partial class BoardSave
{
    /// <summary>
    /// Empty cells need an entry too, because the reader refuses layers of different sizes.
    /// </summary>
    private const string NoGrass = "N#0#N#", NoPiece = "K#@#0#@#", NoCover = "N#0#@#";

    /// <summary>The running level as a text that <see cref="Read"/> understands.</summary>
    public static string Write(bool isNew = false)
    {
        var (level, board) = (LevelDataManage.Instance, GameManager.Instance);
        // One list feeds target, targetCom and stocks. They are matched by index later, so their
        // order and length must agree.
        var goals = GameGoalManager.Instance.GetGoalObjs(false);
        return new JsonObject
        {
            ["name"] = $"save_{level.CurrLevel}",
            ["level"] = level.CurrLevel,
            ["Objective"] = new JsonObject
            {
                ["levelTpye"] = level.LevelType,
                ["imove"] = GameUI.Instance.Move,
                ["continues"] = GameStateManager.Instance.GetReviveTimes(),
                ["new"] = isNew,
                ["collected"] = GameTaskManager.Instance.CollectCount,
                ["owed"] = Names(TakeItemManager.Instance.Owed),
                ["brought"] = Names(LevelEntry.TakeItemList),
                ["cartDue"] = WinningStreakManager.Instance.IsDue,
                ["target"] = new JsonObject(goals.Select(static goal => KeyValuePair.Create(goal.GoalStr, (JsonNode?)goal.CountAfterFlight))),
                ["targetCom"] = new JsonArray([.. goals.Select(static goal => JsonValue.Create(goal.IsGoalCompleted() ? "1" : "0"))]),
                ["stocks"] = new JsonArray([.. goals.Select(static goal => JsonValue.Create(goal.Stock))])
            },
            ["board"] = new JsonObject
            {
                ["grass"] = Rows((row, col) => GrassText(board.GetGridObj(row, col))),
                ["obj"] = Rows((row, col) => PieceText(board.GetItemObj(row, col))),
                ["itemSave"] = Rows((row, col) => board.GetItemObj(row, col)?.Item.GetItemDataStr()),
                ["top"] = Rows((row, col) => CoverText(board.GetTopObj(row, col)))
            }
        }.ToJsonString();
    }

    /// <summary>
    /// Pieces are saved by enum name. Renaming a member of ItemType makes the reader reject saves
    /// that hold the old name.
    /// </summary>
    private static JsonArray Names(List<ItemType> pieces) => new([.. pieces.Select(static piece => JsonValue.Create($"{piece}"))]);

    /// <summary>
    /// Each row becomes a string that itself holds a JSON array, the top row first. With a height
    /// of 3 the rows go out as 2, 1, 0, and the reader reverses them so that row 0 is at the bottom
    /// again.
    /// </summary>
    private static JsonArray Rows(Func<int, int, string?> write) =>
        new([.. Enumerable.Range(0, DataManage.GridHeight).Reverse().Select(row =>
            JsonValue.Create(JsonSerializer.Serialize(Enumerable.Range(0, DataManage.GridWidth).Select(col => write(row, col)))))]);

    /// <summary>
    /// Grass is asked first, so water is written only for a cell without grass.
    /// </summary>
    private static string GrassText(GridObj grid) =>
        grid.GrassItem is { } grass ? $"{grid.GridKey}#{grass.GrassLevel}#N#" : grid.CheckGridHaveWaterView() ? "Water#0#N#" : NoGrass;

    private static string PieceText(ItemObj? piece) => piece is null ? NoPiece : $"{piece.GetKey()}#{piece.Item.ItemIndex}#{piece.Level}#{piece.Item.GroupID}#";

    /// <summary>
    /// The fields are key, level, count and group, parted by #.
    /// </summary>
    private static string CoverText(TopItemObj cover) => cover.IsNull() ? NoCover : $"{cover.TopsKey}#{cover.Level}#{CoverCount(cover)}#{cover.Group}";

    /// <summary>What an ice cake still waits for; other covers keep theirs.</summary>
    private static int CoverCount(TopItemObj cover) => cover.CheckKeyIsIceCake() ? TopManager.Instance.GetIceCakePoolByGroup(cover.Group)?.Count ?? 0 : cover.Count;
}
