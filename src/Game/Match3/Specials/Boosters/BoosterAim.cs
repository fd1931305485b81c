namespace Game;

/// <summary>
/// Lights up what the mower or the shears in hand would take, before they are spent: below the mouse, and below a resting finger.
/// A finger that slides away takes nothing and keeps the tool.
/// </summary>
public sealed class BoosterAim : Component
{
    private const float FadeTime = 0.08f;

    /// <summary>One for each cell.</summary>
    public SpriteRenderer Light = null!;

    private Point? shown;

    private FadeGroup Lights => Get<FadeGroup>()!;

    protected override void Started() => Lights.Alpha = 0;

    protected override void Frame()
    {
        var aim = FindAim();
        if (aim == shown) return;
        shown = aim;
        Tween.Kill(Lights);
        if (aim is { } point)
        {
            Fill(CellsFrom(point));
            Lights.FadeTo(1, FadeTime);
        }
        else Lights.FadeTo(0, FadeTime).OnComplete(() => Fill([]));
    }

    private void Fill(List<Point> cells) => Light.Fill(cells, static (light, cell) => light.Object.LocalPosition = GameManager.GetPositionByRowCol(cell));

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
