namespace Game;

/// <summary>Grass on the floor, in one layer or two. Strips join it with the grass to the right and above.</summary>
public sealed class GrassItem : Component
{
    private const string Folder = "Scenes/Game/GridItems/";
    private const float EffectTime = 1.5f;

    private static readonly string[] Green = ["GridItems_Grass_light_base1", "GridItems_Grass_light_base2", "GridItems_Grass_base1", "GridItems_Grass_base2"];
    private static readonly string[] Yellow = ["GridItems_GrassY_base2", "GridItems_GrassY_base2", "GridItems_GrassY_base2", "GridItems_GrassY_base2"];

    public SpriteRenderer ItemImg = null!;
    public SpriteRenderer RightExtra = null!;
    public SpriteRenderer UpExtra = null!;

    /// <summary>One layer on even and odd squares, then two layers on both.</summary>
    private string[] sprites = null!;

    private GridObj gridObj = null!;
    private Point point;

    /// <summary>1 for two layers, 0 for one.</summary>
    public int GrassLevel;

    public GridItemType GridItemType;

    public void Init(Point point, int level, GridObj gridObj, GridItemType gridItemType)
    {
        (this.point, GrassLevel, this.gridObj, GridItemType) = (point, level, gridObj, gridItemType);
        InitSprite(gridItemType);
        JoinWith(null, null);
    }

    public void InitSprite(GridItemType gridItemType)
    {
        sprites = gridItemType == GridItemType.Grass ? Green : Yellow;
        ItemImg.Sprite = Sprites.Find(sprites[(GrassLevel == 1 ? 2 : 0) + (point.Row + point.Col) % 2]);
    }

    /// <summary>Fills the round corners between this grass and the next, to the right and above.</summary>
    public void JoinWith(GrassItem? right, GrassItem? up)
    {
        Join(RightExtra, right);
        Join(UpExtra, up);
    }

    public int GetLevel() => GrassLevel;

    /// <summary>A hit cuts one layer.</summary>
    public void TryExplode()
    {
        ShowCut();
        if (GrassLevel > 0)
        {
            GrassLevel = 0;
            InitSprite(GridItemType);
        }
        else
            Leave();
        CellGridManager.Instance.RefreshGrid();
    }

    private void Join(SpriteRenderer strip, GrassItem? next)
    {
        // Green grass and yellow stay beds of their own: a strip of one would stick out into the other.
        var isJoined = next?.GridItemType == GridItemType;
        strip.Object.SetActiveOptimize(isJoined);
        if (!isJoined) return;
        var isThick = Math.Max(GrassLevel, next!.GrassLevel) > 0;
        strip.Sprite = Sprites.Find(GridItemType != GridItemType.Grass ? "GridItems_GrassY_extra" : isThick ? "GridItems_Grass_extra" : "GridItems_Grass_light_extra");
        // Where one layer meets two, its round corners show, but not those between it and its like.
        strip.Order = ItemImg.Order - (next.GrassLevel == GrassLevel ? 1 : 2);
    }

    private void ShowCut()
    {
        AudioPlayManager.PlaySFX2D(GrassLevel > 0 ? AudioKey.Grass_Clear : AudioKey.Grass_Clear2);
        var effect = GrassLevel > 0 ? "GrassItem/FX/fx_grass_dark" : gridObj.GoalType == GoalType.Grass ? "GrassItem/FX/fx_grass_light" : "GrassYItem/FX/fx_grassY_light";
        var shown = SceneObjectPool.CreateObject(Folder + effect, GameManager.Instance.FXParent);
        shown.Position = Object.Position;
        shown.Destroy(EffectTime);
    }

    private void Leave()
    {
        var goal = gridObj.GoalType;
        gridObj.SetGrassNull();
        GameGoalManager.Instance.GetGoalObj(goal)?.GrassCut();
    }
}
