namespace Game;

/// <summary>Grass and water.</summary>
public sealed partial class GridObj
{
    private const string Folder = "Scenes/Game/GridItems/";

    /// <summary>Water that spreads is seen first as a splash, then as water.</summary>
    private const float SplashTime = 0.65f, WaterDelay = 0.135f;

    private const float SproutTime = 0.3f, SproutSize = 0.4f;

    /// <summary>Grass that is about to show.</summary>
    private Routine? sprout;

    /// <summary>Water that is about to show.</summary>
    private Routine? flood;

    private bool IsSprouting => sprout is { IsDone: false };

    /// <summary>Puts down what the level file has here.</summary>
    public void InitGrass()
    {
        RemoveFloor();
        (GoalType, sprout, flood) = (GoalType.None, null, null);
        var text = LevelDataManage.Instance.Grass[Point.Row, Point.Col];
        GridKey = LevelCell.GetGridItemKeyByID(text);
        switch (GetGridItemType(GridKey))
        {
            case GridItemType.Water:
                GoalType = GoalType.Water;
                SetGridWater();
                break;
            case GridItemType.None:
                break;
            case var grass:
                GoalType = grass == GridItemType.Grass ? GoalType.Grass : GoalType.GrassY;
                SetGrass(grass, LevelCell.GetGrassLevelByID(text));
                break;
        }
    }

    /// <summary>Draws the floor anew, after it or its neighbours have changed.</summary>
    public void InitRefresh()
    {
        if (GrassItem is null)
        {
            WaterItem?.RefreshSprites();
            return;
        }
        GrassItem.JoinWith(GetRightGrassItem(), GetUpGrassItem());
    }

    public GrassItem? GetRightGrassItem() => GetRightGrid()?.GrassItem;
    public GrassItem? GetUpGrassItem() => GetUpGrid()?.GrassItem;

    public void SetGrassNull()
    {
        RemoveFloor();
        GoalType = GoalType.None;
    }

    public bool CheckGridHaveWaterView() => WaterItem is not null;

    /// <summary>Water is here or on its way.</summary>
    public bool CheckGridHaveWater() => GoalType == GoalType.Water;

    public void SetGridWater()
    {
        RemoveFloor();
        GrassObj = SceneObjectPool.CreateObject(Folder + "WaterItem/WaterItem", Object);
        WaterItem = GrassObj.Get<GridWaterItem>()!;
        WaterItem.Init(Point);
    }

    /// <summary>Water comes in, unless something keeps it out.</summary>
    /// <param name="dir">Where it flows.</param>
    public void AddGridWater(float delay, DirType dir)
    {
        if (IsNullGrid() || GoalType != GoalType.None || GetTopObj() is { } top && top.IsNeedExplode()) return;
        if (GetItemObj() is { ItemState: ItemState.Normal } item && !item.Item.IsCanExplodeGrass()) return;
        GoalType = GoalType.Water;
        GridKey = "Water";
        flood = Run(Flood(delay, dir));
    }

    public void ShowAddWaterFx(DirType dir)
    {
        var splash = SceneObjectPool.CreateObject(Folder + "WaterItem/FX/fx_water_spread", Object);
        splash.Get<GridWaterSpread>()!.ShowAniByDir(dir);
        splash.Destroy(SplashTime);
    }

    /// <summary>A seed may take root here: there is no grass yet, and no piece that stands firmly on the floor.</summary>
    public bool IsCanGrow() => GoalType is GoalType.None or GoalType.Water && IsCanOvergrow();

    /// <summary>Grass that spreads may come here. It takes the place of water and of other grass.</summary>
    public bool IsCanOvergrow() => !IsNullGrid() && (GetItemObj()?.Item.IsCanCoverGrass() ?? true);

    /// <summary>Grass grows here. It counts at once, and is seen after a time; what grew here before takes no hits any more.</summary>
    public void Grow(GridItemType kind, float delay = 0)
    {
        var before = GoalType;
        (GoalType, GridKey) = kind == GridItemType.Grass ? (GoalType.Grass, "G") : (GoalType.GrassY, "GY");
        if (before == GoalType.Water) GameGoalManager.Instance.GetGoalObj(before)?.RefreshGoalCount(false);
        else if (before != GoalType.None && before != GoalType) GameGoalManager.Instance.GetGoalObj(before)?.GrassCut();
        flood?.Stop();
        sprout?.Stop();
        sprout = Run(Sprout(kind, delay));
    }

    private Steps Sprout(GridItemType kind, float delay)
    {
        if (delay > 0) yield return delay;
        SetGrass(kind, kind == GridItemType.Grass ? 1 : 0);
        CellGridManager.Instance.RefreshGrid();
        GrassObj!.PopFrom(SproutSize, SproutTime);
    }

    private void SetGrass(GridItemType kind, int level)
    {
        RemoveFloor();
        GrassObj = SceneObjectPool.CreateObject($"{Folder}{kind}Item/{kind}Item", Object);
        GrassItem = GrassObj.Get<GrassItem>()!;
        GrassItem.Init(Point, level, this, kind);
    }

    private void RemoveFloor()
    {
        if (GrassObj.Exists()) GrassObj.Destroy();
        (GrassObj, GrassItem, WaterItem) = (null, null, null);
    }

    private Steps Flood(float delay, DirType dir)
    {
        if (delay > 0) yield return delay;
        ShowAddWaterFx(dir);
        yield return WaterDelay;
        SetGridWater();
        GameGoalManager.Instance.GetGoalObj(GoalType.Water)?.RefreshGoalCount(false);
        CellGridManager.Instance.RefreshGrid();
    }

    private static GridItemType GetGridItemType(string key) => key switch
    {
        "G" => GridItemType.Grass,
        "GY" => GridItemType.GrassY,
        "Water" => GridItemType.Water,
        _ => GridItemType.None
    };
}
