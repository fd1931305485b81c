/*
 * Writes each new value into the object's text, and lets the object hop only from the second one
 * on.
 */
namespace Game;

/// <summary>A number that hops whenever it changes.</summary>
public sealed class PoppingNumber : Component
{
    private const float Hop = 1.28f;

    /// <summary>
    /// This start value means that none was set yet.
    /// </summary>
    private int number = int.MinValue;

    public int Number
    {
        get => number;
        set
        {
            if (number == value) return;
            var isFirst = number == int.MinValue;
            number = value;
            Get<Text>()!.Set(value);
            if (isFirst) return;
            // A change in mid-hop ends the running tween, so two never scale the object at once.
            Tween.Kill(Object);
            Object.PopFrom(Hop, 0.35f);
        }
    }
}
