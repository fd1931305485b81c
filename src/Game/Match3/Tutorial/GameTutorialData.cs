using System.Text.Json;

namespace Game;

/// <summary>A step of a lesson.</summary>
public sealed class GameTutorialData
{
    /// <summary>The pieces that a tip is about. Its name is that of the files, which isn't always theirs.</summary>
    private static readonly Dictionary<TutorialType, ItemType> Kinds = new()
    {
        [TutorialType.ShowBoxTips] = ItemType.Box, [TutorialType.ShowCoinTips] = ItemType.Coin, [TutorialType.ShowToasTips] = ItemType.Toas,
        [TutorialType.ShowCakeTips] = ItemType.Cake, [TutorialType.ShowFridgeTips] = ItemType.Fridge, [TutorialType.ShowSodaTips] = ItemType.Soda,
        [TutorialType.ShowVaseTips] = ItemType.Barrel, [TutorialType.ShowBushTips] = ItemType.Bush, [TutorialType.ShowSafeBoxTips] = ItemType.Safe,
        [TutorialType.ShowBirdTips] = ItemType.Bird, [TutorialType.ShowColorBoxTips] = ItemType.ColorBox, [TutorialType.ShowWoodTips] = ItemType.Wood,
        [TutorialType.ShowPiggyTips] = ItemType.Pig, [TutorialType.ShowShellTips] = ItemType.Shell, [TutorialType.ShowMagicHatTips] = ItemType.Hat,
        [TutorialType.ShowFlowerTips] = ItemType.Sunflower, [TutorialType.ShowOwlSpuerTips] = ItemType.Owl, [TutorialType.ShowTimeBombTips] = ItemType.TB,
        [TutorialType.ShowCupHoldTips] = ItemType.Bubl, [TutorialType.ShowBirdNestTips] = ItemType.BN, [TutorialType.ShowStoneTips] = ItemType.Stone,
        [TutorialType.ShowBombTips] = ItemType.Bomb, [TutorialType.ShowDrillTips] = ItemType.Drill, [TutorialType.ShowColorLightTips] = ItemType.CL,
        [TutorialType.ShowJumpOwlTips] = ItemType.JumpOwl, [TutorialType.ShowStoneCrushTips] = ItemType.SC, [TutorialType.ShowCandyCanTips] = ItemType.CC,
        [TutorialType.ShowGashaponTips] = ItemType.GA, [TutorialType.ShowSeedBoxTips] = ItemType.SeedBox,
    };

    private readonly Dictionary<Point, ItemTutorialType> itemsTutorial = [];

    internal GameTutorialData(JsonElement step, int height)
    {
        TutorialType = TutorialFile.Named<TutorialType>(step.GetProperty("TutorialType"));
        ShowPanel = TutorialFile.Number(step.GetProperty("ShowPanel")) == 1;
        PanelText = step.GetProperty("PanelText").GetString() ?? "";
        PanelShowRow = TutorialFile.Number(step.GetProperty("PanelShowRow"));
        if (step.GetProperty("TutorialItems") is { ValueKind: not JsonValueKind.Null } rows) ReadMarks(rows, height);
    }

    public TutorialType TutorialType { get; }

    /// <summary>Poppy says something.</summary>
    public bool ShowPanel { get; }

    /// <summary>The key of a text, or else the words themselves.</summary>
    public string PanelText { get; }

    /// <summary>He says it above this row of the board.</summary>
    public int PanelShowRow { get; }

    /// <summary>The cells that stay bright.</summary>
    public IEnumerable<Point> Marked => itemsTutorial.Keys;

    /// <summary>The player only has to look: any tap goes on.</summary>
    public bool IsTip => TutorialType is >= TutorialType.ShowTarget and <= TutorialType.ShowTips and not TutorialType.ShowWaterTips;

    /// <summary>The player has a tool in hand and is to use it.</summary>
    public bool IsTouch => TutorialType is TutorialType.ShowHammerTouch or TutorialType.ShowArrowTouch or TutorialType.ShowCannonTouch or TutorialType.ShowJesterhatTouch;

    /// <summary>The tool that this step teaches.</summary>
    public BoosterType Booster => BoosterOf(TutorialType);

    public ItemTutorialType this[Point point] => itemsTutorial.GetValueOrDefault(point);

    public static BoosterType BoosterOf(TutorialType type) => type switch
    {
        TutorialType.ShowHammerTips or TutorialType.ShowHammerTouch => BoosterType.Booster1,
        TutorialType.ShowArrowTips or TutorialType.ShowArrowTouch => BoosterType.Booster2,
        TutorialType.ShowCannonTips or TutorialType.ShowCannonTouch => BoosterType.Booster3,
        TutorialType.ShowJesterhatTips or TutorialType.ShowJesterhatTouch => BoosterType.Booster4,
        _ => BoosterType.None
    };

    /// <summary>A cell with this mark, or null.</summary>
    public Point? Find(ItemTutorialType mark)
    {
        foreach (var (point, its) in itemsTutorial)
            if (its == mark) return point;
        return null;
    }

    /// <summary>Keeps the pieces bright that the step is about, where they lie by now.</summary>
    public void MarkPieces()
    {
        if (!Kinds.TryGetValue(TutorialType, out var kind)) return;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.GetItemType() == kind) itemsTutorial.TryAdd(item.Point, ItemTutorialType.Enable);
    }

    // The upper row of the board comes first.
    private void ReadMarks(JsonElement rows, int height)
    {
        foreach (var (down, cells) in rows.EnumerateArray().Index())
            foreach (var (col, cell) in cells.EnumerateArray().Index())
                if (TutorialFile.Named<ItemTutorialType>(cell) is not ItemTutorialType.Disable and var mark)
                    itemsTutorial.Add(new Point(height - 1 - down, col), mark);
    }
}
