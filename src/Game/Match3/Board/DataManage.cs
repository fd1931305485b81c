namespace Game;

/// <summary>The fixed numbers of the board.</summary>
public sealed partial class DataManage : Singleton<DataManage>
{
    public const float GridVectorSize = 1.14f;
    public const float TimeItemSwap = 0.13f;

    /// <summary>Nothing falls into swapped cells before their match is resolved.</summary>
    public const float TimeSwapLock = 2 * TimeItemSwap;

    public const float TimeRocketGrid = 0.06f;
    public const float TimeExplodeMove = 0.18f;
    public const float TimeLightballLineDelay = 0.2f;
    public const float TimeLightballMaxFindDelay = 0.1f;
    public const float SpeedLightballLine = 23;
    public const float SpeedMoviesFly = 20;

    public static int GridWidth, GridHeight;

    /// <summary>The scenes take turns between their tracks.</summary>
    public static int LastGameMusicIndex;

    static DataManage()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    private static void Reset()
    {
        GridWidth = GridHeight = 9;
        LastGameMusicIndex = 0;
    }
}
