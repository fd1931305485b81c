namespace Game;

/// <summary>What the server says of a race.</summary>
public enum StateCode
{
    /// <summary>Nobody's place changes any more.</summary>
    End = 0,

    Start = 1,
}
