namespace Gallery;

/// <summary>What a state needs besides its own code. Most do without.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class StateAttribute : Attribute
{
    /// <summary>The player's next level.</summary>
    public int Level { get; init; } = 60;

    /// <summary>False shows what a player without a connection sees.</summary>
    public bool IsOnline { get; init; } = true;
}
