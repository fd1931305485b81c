namespace Game;

/// <summary>A number on the board itself to which collected pieces fly, in place of an icon above it.</summary>
public abstract class GoalCounter : Component
{
    /// <param name="isFlyLeft">The last piece came from the right.</param>
    public virtual void RefreshCount(int count, bool isInit, bool isFlyLeft) { }

    /// <summary>Everything has been collected.</summary>
    public virtual void CleanPool() { }

    public virtual Vector2 GetCounterVec() => Object.Position;
}
