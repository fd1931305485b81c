namespace Game;

/// <summary>The button of a timed event on the home page. Put below that page, it is kept up to date and told of won levels.</summary>
public abstract class EventButton : Component
{
    /// <summary>About six times a second: comes, goes and counts down with its event.</summary>
    public abstract void CheckData();

    /// <summary>Points that the last won level brought, while the event runs.</summary>
    public virtual int GetWinCount() => 0;

    /// <summary>Shows new points on the button. Answers how many seconds others should wait for it.</summary>
    public virtual float ShowAddAni(int count) => 0;
}
