namespace Gallery;

/// <summary>What a state needs besides its own code. Most do without.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class StateAttribute : Attribute
{
    /// <summary>The player's next level.</summary>
    public int Level { get; init; } = 60;

    /// <summary>When it is, such as "2027-03-06 18:00", for what is open on certain days.</summary>
    public string? Clock { get; init; }

    /// <summary>False shows what a player without a connection sees.</summary>
    public bool IsOnline { get; init; } = true;
}
