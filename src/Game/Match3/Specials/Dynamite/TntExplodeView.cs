namespace Game;

/// <summary>A blast that clears its square ring by ring, from the middle outwards.</summary>
public sealed class TntExplodeView : PoolObject
{
    private const float SmallDelay = 0.06f, LargeDelay = 0.05f;

    private Point centerPoint;
    private List<Point> explodeList = [];
    private int range;
    private int explodeIndex;
    private float delay;
    private bool isWater;

    private const int Flames = 8, FlamesInACrowd = 3;

    /// <summary>The flash, its wave and its glow on the floor.</summary>
    public SceneObject Light = null!;

    /// <summary>The ball of fire. Larger blasts have one of their own.</summary>
    public Particles? Fire;

    /// <summary>Of many blasts at once one lights up the board; the others add a little fire each.</summary>
    public void SetLightActive(bool isShow)
    {
        Light.SetActive(isShow);
        if (Fire is not null) Fire.MaxCount = isShow ? Flames : FlamesInACrowd;
    }

    public void InitData(Point centerPoint, int range, List<Point> explodeList, int explodeIndex, bool isWater)
    {
        (this.centerPoint, this.range, this.explodeList, this.explodeIndex, this.isWater) = (centerPoint, range, explodeList, explodeIndex, isWater);
        delay = range == 2 ? SmallDelay : LargeDelay;
        foreach (var point in explodeList) GameManager.Instance.SetLockGridObj(point, delay * range);
        Run(SetExplodeList());
    }

    /// <summary>The cells at one distance from the centre. The centre itself belongs to each ring.</summary>
    public static bool CheckPointRange(Point center, Point point, int range) =>
        point == center || Math.Max(Math.Abs(point.Row - center.Row), Math.Abs(point.Col - center.Col)) == range;

    private Steps SetExplodeList()
    {
        var redCount = 0;
        for (var ring = 1; ring <= range + 1; ring++)
        {
            yield return delay;
            foreach (var point in explodeList)
            {
                if (!CheckPointRange(centerPoint, point, ring) || GameManager.Instance.GetCellObj(point) is not { } cell) continue;
                if (GameTaskManager.IsTaken(cell, ExplodeType.TNT)) redCount++;
                WaterWay.Hit(cell, ExplodeType.TNT, Object.LocalPosition, explodeIndex, isWater, within: explodeList);
            }
        }
        GameTaskManager.Instance.AddTaskBookByVec(Object.Position, redCount);
    }
}
