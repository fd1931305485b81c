using System.Text.Json;

namespace Game;

/// <summary>A step of a lesson.</summary>
public sealed class GameTutorialData
{
    private readonly Dictionary<Point, ItemTutorialType> itemsTutorial = [];

    private GameTutorialData(JsonElement step)
    {
        TutorialType = Named<TutorialType>(step.GetProperty("TutorialType"));
        PanelText = step.GetProperty("PanelText").GetString()!;
        PanelShowRow = step.GetProperty("PanelShowRow").GetInt32();
        // The upper row of the board comes first.
        var row = step.GetProperty("TutorialItems").GetArrayLength();
        foreach (var cells in step.GetProperty("TutorialItems").EnumerateArray())
        {
            row--;
            var col = 0;
            foreach (var cell in cells.EnumerateArray())
            {
                var mark = Named<ItemTutorialType>(cell);
                if (mark != ItemTutorialType.Disable) itemsTutorial.Add(new Point(row, col), mark);
                col++;
            }
        }
    }

    public TutorialType TutorialType { get; }

    /// <summary>The key of what Poppy says.</summary>
    public string PanelText { get; }

    /// <summary>He says it above this row of the board.</summary>
    public int PanelShowRow { get; }

    /// <summary>The cells that stay bright.</summary>
    public IEnumerable<Point> Marked => itemsTutorial.Keys;

    /// <summary>The player only has to look: any tap goes on.</summary>
    public bool IsTip => TutorialType is TutorialType.ShowTarget or TutorialType.ShowTips or TutorialType.ShowMonsterTips;

    /// <summary>The player has a tool in hand and is to use it.</summary>
    public bool IsTouch => TutorialType is TutorialType.ShowHammerTouch or TutorialType.ShowArrowTouch or TutorialType.ShowCannonTouch or TutorialType.ShowJesterhatTouch;

    /// <summary>The tool that this step teaches.</summary>
    public BoosterType Booster => TutorialType switch
    {
        TutorialType.ShowHammerTips or TutorialType.ShowHammerTouch => BoosterType.Booster1,
        TutorialType.ShowArrowTips or TutorialType.ShowArrowTouch => BoosterType.Booster2,
        TutorialType.ShowCannonTips or TutorialType.ShowCannonTouch => BoosterType.Booster3,
        TutorialType.ShowJesterhatTips or TutorialType.ShowJesterhatTouch => BoosterType.Booster4,
        _ => BoosterType.None
    };

    public ItemTutorialType this[Point point] => itemsTutorial.GetValueOrDefault(point);

    /// <summary>A cell with this mark, or null.</summary>
    public Point? Find(ItemTutorialType mark)
    {
        foreach (var (point, its) in itemsTutorial)
            if (its == mark) return point;
        return null;
    }

    /// <summary>The steps of a lesson, as the content builder writes them.</summary>
    /// <exception cref="LevelFileException">The text is damaged.</exception>
    public static GameTutorialData[] ReadAll(string text) => LevelFile.Parse(text, static file =>
    {
        var steps = file.GetProperty("TutorialList");
        return Enumerable.Range(1, file.GetProperty("iTutorialCount").GetInt32()).Select(step => new GameTutorialData(steps.GetProperty($"Step{step}"))).ToArray();
    });

    private static T Named<T>(JsonElement name) where T : struct, Enum =>
        Enum.TryParse<T>(name.GetString(), out var value) ? value : throw new LevelFileException($"there is no {typeof(T).Name} {name}");
}
