namespace Game;

/// <summary>Starts blasts that clear a square of the board.</summary>
public sealed class TntExplodeManager : Singleton<TntExplodeManager>
{
    private const string Small = "Scenes/Game/Items/SpecialItems/TntItem/FX/fx_special_tnt";
    private const string Large = "Scenes/Game/Items/SpeciallBoth/TntTnt/fx_tnt_combo_explode";
    private const int SmallRange = 2;
    private const float FXTime = 1.1f;

    /// <summary>Blasts closer together in time than this would bleach the whole board, so only the first of them flashes.</summary>
    private const double FlashInterval = 0.1;

    private double flashTime = double.MinValue;

    /// <param name="range">Cells from the centre to each side: 2 for a square of five by five.</param>
    /// <param name="ignoreCenter">The cell where the blast starts takes no hit.</param>
    public void CreateTnt(Point point, int range, int explodeIndex, bool ignoreCenter, bool isWater)
    {
        var explodeList = GetTntScope(point, range);
        if (ignoreCenter) explodeList.Remove(point);
        // Larger ones bring a sound of their own.
        if (range == SmallRange) AudioPlayManager.PlaySFX2D(AudioKey.TNT_Explode);

        var view = (TntExplodeView)SceneObjectPool.GetPoolObject(range > SmallRange ? Large : Small, GameManager.Instance.SpecialParent);
        view.Object.LocalPosition = GameManager.GetPositionByRowCol(point);
        view.Object.Name += $"-{point}";
        view.InitData(point, range, explodeList, explodeIndex, isWater);
        view.SetLightActive(IsFlashDue());
        SceneObjectPool.DestroyPoolObject(view, FXTime);
        GameManager.Instance.CameraShaker(4, 6, 0.3f);
    }

    /// <summary>The whole square, row by row from below, with places that lie off the board.</summary>
    public static List<Point> GetTntScope(Point point, int range)
    {
        List<Point> points = [];
        for (var row = point.Row - range; row <= point.Row + range; row++)
            for (var col = point.Col - range; col <= point.Col + range; col++)
                points.Add(new Point(row, col));
        return points;
    }

    private bool IsFlashDue()
    {
        if (Clock.Now - flashTime < FlashInterval) return false;
        flashTime = Clock.Now;
        return true;
    }
}
