namespace Game;

/// <summary>Seconds between two tries to reach the server: twice as many after each that fails, up to a limit.</summary>
internal sealed class GrowingPause(float first, float longest)
{
    private float last;

    public float Next() => last = Math.Clamp(last * 2, first, longest);

    /// <summary>It has worked, so the next trouble begins with a short pause.</summary>
    public void Reset() => last = 0;
}
