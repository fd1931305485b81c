/*
 * Keeps the floor of one place: grassObj is the object shown, grassItem or waterItem its
 * component, and goalType what the place counts as. InitGrass sets them from the level data, while
 * Grow and AddGrideWater change them during play. Those two set goalType and gridKey at once and
 * leave the object to a routine that may wait, so for a while goalType is ahead of what is seen.
 * InitRefresh then fits strips and shores to the neighbours.
 */
namespace Game;

/// <summary>Grass and water.</summary>
public sealed partial class GridObj
{
    private const string Folder = "Scenes/Game/GridItems/";

    /// <summary>Water that spreads is seen first as a splash, then as water.</summary>
    private const float SplashTime = 0.65f, WaterDelay = 0.135f;

    private const float SproutTime = 0.3f, SproutSize = 0.4f;

    /// <summary>Puts down what the level file has here.</summary>
    public void InitGrass()
    {
        RemoveFloor();
        (grassItem, waterItem, goalType) = (null, null, GoalType.None);
        var text = LevelDataManage.Instance.grass[point.row, point.col];
        gridKey = LevelCell.GetGridItemKeyByID(text);
        switch (GetGridItemType(gridKey))
        {
            case GridItemType.Water:
                goalType = GoalType.Water;
                SetGrideWater();
                break;
            case GridItemType.None:
                break;
            // Whatever is neither water nor None is grass. Unknown codes have already become None
            // and leave the floor bare.
            case var grass:
                goalType = grass == GridItemType.Grass ? GoalType.Grass : GoalType.GrassY;
                SetGrass(grass, LevelCell.GetGrassLevelByID(text));
                break;
        }
    }

    /// <summary>Draws the floor anew, after it or its neighbours have changed.</summary>
    public void InitRefresh()
    {
        if (grassItem is null)
        {
            waterItem?.RefreshSprites();
            return;
        }
        var (right, up) = (GetRightGrassItem(), GetUpGrassItem());
        // The strip takes the lower of both levels: 1 beside 0 gives 0, and only 1 beside 1 gives
        // 1. Looking just right and up lets each joint be drawn once, by its left or lower cell.
        grassItem.SetRightExtra(right is not null, Math.Min(right?.grassLevel ?? 0, grassItem.grassLevel));
        grassItem.SetUpExtra(up is not null, Math.Min(up?.grassLevel ?? 0, grassItem.grassLevel));
    }

    public GrassItem? GetRightGrassItem() => GetRightGrid()?.grassItem;
    public GrassItem? GetUpGrassItem() => GetUpGrid()?.grassItem;

    public void SetGrassNull()
    {
        RemoveFloor();
        (grassItem, goalType) = (null, GoalType.None);
    }

    public bool CheckGrideHaveWaterView() => waterItem is not null;

    /// <summary>Water is here or on its way.</summary>
    public bool CheckGrideHaveWater() => waterItem is not null || goalType == GoalType.Water;

    /// <summary>
    /// Leaves goalType to the caller; InitGrass and AddGrideWater both set it to Water beforehand.
    /// </summary>
    public void SetGrideWater()
    {
        RemoveFloor();
        grassObj = SceneObjectPool.CreateObject(Folder + "WaterItem/WaterItem", Object);
        waterItem = grassObj.Get<GridWaterItem>()!;
        waterItem.Init(point);
    }

    /// <summary>Water comes in, unless something keeps it out.</summary>
    /// <param name="dir">Where it flows.</param>
    public void AddGrideWater(float delay, DirType dir)
    {
        // A cover keeps water out only while it still needs a hit.
        if (IsNullGrid() || CheckGrideHaveWater() || grassItem is not null || GetTopObj() is { } top && top.IsNeedExplode()) return;
        // A piece blocks the water only in its Normal state; in any other state it is ignored.
        if (GetItemObj() is { itemState: ItemState.Normal } item && !item.item.IsCanExplodeGrass()) return;
        // Claims the place before the delay, so that a second call meanwhile stops at
        // CheckGrideHaveWater and no second flood starts.
        goalType = GoalType.Water;
        gridKey = "Water";
        Run(Flood(delay, dir));
    }

    public void ShowAddWaterFx(DirType dir)
    {
        var splash = SceneObjectPool.CreateObject(Folder + "WaterItem/FX/fx_water_spread", Object);
        splash.Get<GridWaterSpread>()!.ShowAniByDir(dir);
        splash.Destroy(SplashTime);
    }

    /// <summary>Grass may take root here: there is neither grass nor water yet, and no piece that stands firmly on the floor.</summary>
    public bool IsCanGrow() => !IsNullGrid() && goalType == GoalType.None && (GetItemObj()?.item.IsCanCoverGrass() ?? true);

    /// <summary>Grass grows here. It counts at once, and is seen after a time.</summary>
    public void Grow(GridItemType kind, float delay = 0)
    {
        (goalType, gridKey) = kind == GridItemType.Grass ? (GoalType.Grass, "G") : (GoalType.GrassY, "GY");
        Run(Sprout(kind, delay));
    }

    private Steps Sprout(GridItemType kind, float delay)
    {
        if (delay > 0) yield return delay;
        // Grass grows with two layers and needs two hits; GrassY has one and goes with the first.
        SetGrass(kind, kind == GridItemType.Grass ? 1 : 0);
        CellGridManager.Instance.RefreshGrid();
        grassObj!.LocalScale = new Vector2(SproutSize);
        grassObj.ScaleTo(1, SproutTime).Ease(Ease.OutBack);
    }

    private void SetGrass(GridItemType kind, int level)
    {
        RemoveFloor();
        // The name of the enum member is part of the path, as in GrassItem/GrassItem, so renaming
        // it breaks the lookup.
        grassObj = SceneObjectPool.CreateObject($"{Folder}{kind}Item/{kind}Item", Object);
        grassItem = grassObj.Get<GrassItem>()!;
        grassItem.Init(point, level, this, kind);
    }

    /// <summary>
    /// Can be called on a bare floor. It clears only the object; grassItem and waterItem are left
    /// for the callers to set.
    /// </summary>
    private void RemoveFloor()
    {
        if (grassObj.Exists()) grassObj.Destroy();
        grassObj = null;
    }

    private Steps Flood(float delay, DirType dir)
    {
        if (delay > 0) yield return delay;
        ShowAddWaterFx(dir);
        yield return WaterDelay;
        // The splash lives 0.65 and water appears after 0.135, so the splash still covers it for
        // 0.515.
        SetGrideWater();
        // Counted only once the water is there; a level without a water goal has nothing to
        // refresh.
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
