namespace Game;

/// <summary>Tells the player once that something saved was damaged beyond its copy.</summary>
internal static class DamageTip
{
    private const float ReadingTime = 3;

    private static bool isTold;

    static DamageTip() => Statics.OnReset(static () => isTold = false);

    /// <summary>Keeps nothing else from being shown.</summary>
    public static bool Show()
    {
        if (isTold || !RecordManager.IsPartLost && LoginService.Instance is not { IsAccountLost: true }) return false;
        isTold = true;
        UIManager.ShowTipsFloat("txt_damaged", ReadingTime);
        return false;
    }
}
