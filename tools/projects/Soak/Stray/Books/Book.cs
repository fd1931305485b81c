namespace Soak;

/// <summary>Keeps account of one thing that the player has, and writes into the diary where that doesn't add up.</summary>
internal abstract class Book
{
    /// <summary>What is on its way and must arrive when the wire is good; null for nothing.</summary>
    public virtual string? Outstanding => null;

    /// <summary>The game has been started.</summary>
    public virtual void Open() { }

    /// <summary>The server has done what the game asked for.</summary>
    public virtual void Served(string function) { }

    /// <summary>The game has heard an answer.</summary>
    public virtual void Heard(string function, Gain gain) { }

    /// <summary>A step is over.</summary>
    public virtual void Look() { }

    /// <summary>The game goes on with the server's record, so it can't know any more what it was waiting for.</summary>
    public virtual void Restored() { }
}
