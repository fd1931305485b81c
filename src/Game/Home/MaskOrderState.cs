namespace Game;

/// <summary>What stays bright above the veil of the home screen.</summary>
public enum MaskOrderState
{
    Normal,

    /// <summary>The task bar.</summary>
    TaskCollect,

    /// <summary>The counters.</summary>
    SeedPlant
}
