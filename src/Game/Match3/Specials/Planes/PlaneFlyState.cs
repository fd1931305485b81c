namespace Game;

/// <summary>How far a paper plane has come.</summary>
public enum PlaneFlyState
{
    /// <summary>It starts from here, and hasn't looked around yet.</summary>
    Init,
    FindTarget,
    Explode,
    Flying,

    /// <summary>It first moves away from the other planes of its swarm.</summary>
    Disperse,

    /// <summary>Its target lies right below: it goes out and comes back.</summary>
    FlyToSide
}
