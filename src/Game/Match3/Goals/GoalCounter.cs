namespace Game;

/// <summary>A number on the board itself to which collected pieces fly, in place of an icon above it.</summary>
public abstract class GoalCounter : Component
{
    /// <summary>Of counters that want the same pieces, the one with the lowest group is served first.</summary>
    public int Group;

    /// <summary>What it wants, and how many are still missing.</summary>
    public GoalType GoalType;
    public int Count;

    /// <param name="isFlyLeft">The last piece came from the right.</param>
    public virtual void RefreshCount(int count, bool isInit, bool isFlyLeft) => Count = count;

    /// <summary>Everything has been collected.</summary>
    public virtual void CleanPool() { }

    public virtual Vector2 GetCounterVec() => Object.Position;
}
