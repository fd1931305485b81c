/*
 * Draws the grass of one place and takes its hits. GridObj creates it, hands over level and kind
 * through Init, and later sets the strips by what the neighbours hold. A hit on level 1 lowers it
 * to 0 and swaps the sprite; a hit on level 0 makes the owning GridObj remove the object, and then
 * the goal is told.
 */
namespace Game;

/// <summary>Grass on the floor, in one layer or two. Strips join it with the grass to the right and above.</summary>
public sealed class GrassItem : Component
{
    private const string Folder = "Scenes/Game/GridItems/";
    private const float EffectTime = 1.5f;

    public SpriteRenderer itemImg = null!;
    public SpriteRenderer rightExtra = null!;
    public SpriteRenderer upExtra = null!;

    /// <summary>One layer on even and odd squares, then two layers on both.</summary>
    private string[] sprites = null!;

    /// <summary>For one layer and for two.</summary>
    private string[] extraSprites = null!;

    private GridObj gridObj = null!;
    private Point point;

    /// <summary>1 for two layers, 0 for one.</summary>
    public int grassLevel;

    public GridItemType gridItemType;

    public void Init(Point point, int level, GridObj gridObj, GridItemType gridItemType)
    {
        (this.point, grassLevel, this.gridObj, this.gridItemType) = (point, level, gridObj, gridItemType);
        InitSprite(gridItemType);
        // Both strips start hidden, because only GridObj.InitRefresh compares this grass with its
        // neighbours.
        SetRightExtra(false, 0);
        SetUpExtra(false, 0);
    }

    public void InitSprite(GridItemType gridItemType)
    {
        (sprites, extraSprites) = gridItemType == GridItemType.Grass ? (Green, GreenStrips) : (Yellow, YellowStrips);
        // The square's parity picks within a pair: level 1 at row 2, column 3 gives 2 + 5 % 2 = 3,
        // the last sprite. The arrays therefore need four entries, even where the names repeat.
        itemImg.Sprite = Sprites.Find(sprites[(grassLevel == 1 ? 2 : 0) + (point.row + point.col) % 2]);
    }

    public void SetRightExtra(bool isEnable, int level) => SetExtra(rightExtra, isEnable, level);
    public void SetUpExtra(bool isEnable, int level) => SetExtra(upExtra, isEnable, level);

    public int GetLevel() => grassLevel;

    /// <summary>A hit cuts one layer.</summary>
    public void TryExplode()
    {
        // Comes before the level changes and before Leave clears goalType, since sound and effect
        // are chosen from both.
        ShowCut();
        if (grassLevel > 0)
        {
            grassLevel = 0;
            InitSprite(gridItemType);
        }
        else
            Leave();
        // The cells to the left and below draw their strips from this grass, so a cut here changes
        // their look too.
        CellGridManager.Instance.RefreshGrid();
    }

    private static readonly string[] Green = ["GridItems_Grass_light_base1", "GridItems_Grass_light_base2", "GridItems_Grass_base1", "GridItems_Grass_base2"];
    private static readonly string[] GreenStrips = ["GridItems_Grass_light_extra", "GridItems_Grass_extra"];
    private static readonly string[] Yellow = ["GridItems_GrassY_base2", "GridItems_GrassY_base2", "GridItems_GrassY_base2", "GridItems_GrassY_base2"];
    private static readonly string[] YellowStrips = ["GridItems_GrassY_light_extra", "GridItems_GrassY_light_extra"];

    private void SetExtra(SpriteRenderer strip, bool isEnable, int level)
    {
        strip.Object.SetActiveOptimize(isEnable);
        if (!isEnable) return;
        strip.Sprite = Sprites.Find(extraSprites[level != 0 ? 1 : 0]);
        // Strips of one layer end those of two with a straight edge.
        strip.Order = itemImg.Order + (level != 0 ? 1 : 2);
    }

    private void ShowCut()
    {
        AudioPlayManager.PlaySFX2D(grassLevel > 0 ? AudioKey.Grass_Clear : AudioKey.Grass_Clear2);
        var effect = grassLevel > 0 ? "GrassItem/FX/fx_grass_dark" : gridObj.goalType == GoalType.Grass ? "GrassItem/FX/fx_grass_light" : "GrassYItem/FX/fx_grassY_light";
        var shown = SceneObjectPool.CreateObject(Folder + effect, GameManager.Instance.FXParent);
        shown.Position = Object.Position;
        shown.Destroy(EffectTime);
    }

    private void Leave()
    {
        // Read first, because SetGrassNull resets goalType to None and the goal could no longer be
        // found.
        var goal = gridObj.goalType;
        gridObj.SetGrassNull();
        GameGoalManager.Instance.GetGoalObj(goal)?.GrassCut();
    }
}
