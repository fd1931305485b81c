namespace Game;

/// <summary>What the town has to know of pets.</summary>
public interface IHatchlings
{
    /// <summary>There is a place for one more.</summary>
    bool HaveRoom { get; }

    /// <summary>They are here; there is an egg to be opened; some are stronger than those that go out.</summary>
    bool AreHere { get; }

    /// <inheritdoc cref="AreHere"/>
    bool HaveEgg { get; }

    /// <inheritdoc cref="AreHere"/>
    bool HaveBetter { get; }

    /// <summary>Those that the player can choose from, what the tickets are enough for first.</summary>
    IEnumerable<Hatchling> Offers(int tickets);

    /// <summary>Null when there is no such pet.</summary>
    Hatchling? Find(string petID, int level);

    /// <summary>Puts a living one there.</summary>
    void Show(Hatchling pet, SceneObject parent);
}
