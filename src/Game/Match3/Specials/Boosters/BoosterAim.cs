namespace Game;

/// <summary>
/// Lights up what the mower or the shears in hand would take, before they are spent: below the mouse, and below a resting finger.
/// A finger that slides away takes nothing and keeps the tool.
/// </summary>
public sealed class BoosterAim : Component
{
    /// <summary>One for each cell.</summary>
    public SpriteRenderer Light = null!;

    private Point? shown;

    protected override void Frame()
    {
        var aim = FindAim();
        if (aim == shown) return;
        shown = aim;
        Light.Fill(aim is { } point ? CellsFrom(point) : [], static (light, cell) => light.Object.LocalPosition = GameManager.GetPositionByRowCol(cell));
    }

    /// <summary>The same for all cells of a row or column, so that the lights stay while the pointer moves along it.</summary>
    private static Point? FindAim()
    {
        var boosters = BoosterManager.Instance;
        // A board that can't be built has no tools.
        if (!boosters.Exists() || boosters.UsingBooster != BoosterType.None || UIManager.GetNormalUICount() > 0) return null;
        return boosters.SelectedBooster switch
        {
            BoosterType.Booster2 when LevelTouchListener.Instance.FindAimedCell() is { } cell => cell.Point with { Col = 0 },
            BoosterType.Booster3 when LevelTouchListener.Instance.FindAimedCell() is { } cell => cell.Point with { Row = 0 },
            _ => null
        };
    }

    private static List<Point> CellsFrom(Point point)
    {
        var cells = BoosterManager.Instance.IsSelectBooster(BoosterType.Booster2) ? RocketExplodeManager.FindPointListH(point) : RocketExplodeManager.FindPointListV(point);
        cells.RemoveAll(GameManager.Instance.IsNullCell);
        return cells;
    }
}
