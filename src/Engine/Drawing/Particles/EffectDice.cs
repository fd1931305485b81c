namespace Engine;

/// <summary>Random numbers for what is only seen: drawing from them never changes how a game goes on.</summary>
internal struct EffectDice
{
    private static uint lastSeed;
    private uint state;

    static EffectDice() => Statics.OnReset(static () => lastSeed = 0);

    /// <summary>Every generator runs differently, and the same in each run of the game.</summary>
    public static EffectDice Next()
    {
        // Neighbouring seeds start alike in this generator; the factor spreads them.
        return new EffectDice { state = ++lastSeed * 2654435769u | 1 };
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public float Roll()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / 16777216f;
    }

    /// <summary>Any number between the two parts of a range.</summary>
    public float In(Vector2 range) => range.X + (range.Y - range.X) * Roll();

    public int Below(int count) => (int)(Roll() * count);
}
