using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

public sealed partial class BoardSave
{
    private const string NoGrass = "N#0#N#", NoPiece = "K#@#0#@#", NoCover = "N#0#@#";

    /// <summary>The running level as a text that <see cref="Read"/> understands.</summary>
    public static string Write()
    {
        var (level, board) = (LevelDataManage.Instance, GameManager.Instance);
        var goals = GameGoalManager.Instance.GetGoalObjs(false);
        return new JsonObject
        {
            ["name"] = $"save_{level.currLevel}",
            ["level"] = level.currLevel,
            ["Objective"] = new JsonObject
            {
                ["levelTpye"] = level.levelTpye,
                ["imove"] = GameUI.Instance.iMove,
                ["collected"] = GameTaskManager.Instance.collectCount,
                ["owed"] = new JsonArray([.. TakeItemManager.Instance.Owed.Select(static piece => JsonValue.Create($"{piece}"))]),
                ["target"] = new JsonObject(goals.Select(static goal => KeyValuePair.Create(goal.goalStr, (JsonNode?)goal.currCount))),
                ["targetCom"] = new JsonArray([.. goals.Select(static goal => JsonValue.Create(goal.IsGoalCompleted() ? "1" : "0"))])
            },
            ["board"] = new JsonObject
            {
                ["grass"] = Rows((row, col) => GrassText(board.GetGridObj(row, col))),
                ["obj"] = Rows((row, col) => PieceText(board.GetItemObj(row, col))),
                ["itemSave"] = Rows((row, col) => board.GetItemObj(row, col)?.item.GetItemDataStr()),
                ["top"] = Rows((row, col) => CoverText(board.GetTopObj(row, col)))
            }
        }.ToJsonString();
    }

    private static JsonArray Rows(Func<int, int, string?> write) =>
        new([.. Enumerable.Range(0, DataManage.iGridHeight).Reverse().Select(row =>
            JsonValue.Create(JsonSerializer.Serialize(Enumerable.Range(0, DataManage.iGridWidth).Select(col => write(row, col)))))]);

    private static string GrassText(GridObj grid) =>
        grid.grassItem is { } grass ? $"{grid.gridKey}#{grass.grassLevel}#N#" : grid.CheckGrideHaveWaterView() ? "Water#0#N#" : NoGrass;

    private static string PieceText(ItemObj? piece) => piece is null ? NoPiece : $"{piece.GetKey()}#{piece.item.itemIndex}#{piece.level}#{piece.item.groupID}#";

    private static string CoverText(TopItemObj cover) => cover.IsNull() ? NoCover : $"{cover.topsKey}#{cover.level}#{CoverCount(cover)}#{cover.group}";

    /// <summary>What an ice cake still waits for; other covers count nothing.</summary>
    private static int CoverCount(TopItemObj cover) => cover.CheckKeyIsIceCake() ? TopManager.Instance.GetIceCakePoolByGroup(cover.group)?.count ?? 0 : 0;
}
