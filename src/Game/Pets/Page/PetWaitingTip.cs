namespace Game;

/// <summary>Tells the player that a pet who was given has found no basket: once, and again for each that joins it.</summary>
internal static class PetWaitingTip
{
    private const float ReadingTime = 2.5f;

    private static int told;

    static PetWaitingTip() => Statics.OnReset(static () => told = 0);

    /// <summary>Keeps nothing else from being shown.</summary>
    public static bool Show()
    {
        var waiting = PetsManager.Instance.WaitingCount;
        if (waiting > told) UIManager.ShowTipsFloat("txt_pets_waiting", ReadingTime);
        told = waiting;
        return false;
    }
}
