namespace Game;

/// <summary>A cover over a piece, such as a chain. The defaults are those of a cover that holds its piece tight.</summary>
public abstract class TopItem : Component
{
    private const float FXTime = 0.9f;

    public int Level;

    /// <summary>Covers of one group belong together.</summary>
    public int Group;

    public Point Point;
    public TopItemObj TopObj { get; private set; } = null!;

    public virtual void InitData(Point point, int level, TopItemObj topObj, int group)
    {
        (Point, Level, TopObj, Group) = (point, level, topObj, group);
        // The board of a monster fight stands on its head.
        if (LevelDataManage.Instance.CheckIsPVE()) Object.LocalScale = new Vector2(1, -1);
    }

    /// <summary>A cover has come or gone. Those that look different beside others of their kind are drawn anew.</summary>
    public virtual void RefreshSprites() { }

    /// <summary>Takes a hit.</summary>
    public virtual void TryExplode(ExplodeType explodeType) { }

    /// <summary>How many paper planes may aim at the cover; 0 makes it no target.</summary>
    public virtual int GetPlaneMaxCount() => Level + 1;

    /// <summary>The piece takes part in matches that come about by themselves.</summary>
    public virtual bool IsCanExplodeWithNearMatch() => false;

    /// <summary>The piece takes part in matches that a swap makes.</summary>
    public virtual bool IsCanExplodeWithSwapMatch() => false;

    public virtual void OnTapItem() { }

    /// <param name="isSwap">The player does try it; otherwise the board only asks.</param>
    public virtual bool IsCanSwap(bool isSwap) => false;

    public virtual bool IsCanFall() => false;
    public virtual bool IsCanCross() => false;

    /// <summary>A match beside the cover hits it.</summary>
    public virtual bool IsCanExplodeWithSideExplode() => false;

    /// <param name="effect">Path in the folder of covers.</param>
    protected void ShowFX(string effect, float time = FXTime) => TopManager.ShowFX(effect, TopObj.Object.LocalPosition, time);
}
