namespace Game;

/// <summary>The fixed numbers of the board.</summary>
public sealed partial class DataManage : Singleton<DataManage>
{
    public const float GridVectorSize = 1.14f;
    public const float TIME_ITEM_SWAP = 0.13f;
    public const float TIME_ROCKET_GRIDE = 0.06f;
    public const float TIME_EXPLODE_MOVE = 0.18f;
    public const float TIME_LIGHTBALL_LINE_DELAY = 0.2f;
    public const float TIME_LIGHTBALL_MAX_FIND_DELAY = 0.1f;
    public const float SPEED_LIGHTBALL_LINE = 23;
    public const float SPEED_MOVIES_FLY = 20;

    public static int iGridWidth, iGridHeight;

    /// <summary>The scenes take turns between their tracks.</summary>
    public static int lastGameMusicIndex;

    static DataManage()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    private static void Reset()
    {
        iGridWidth = iGridHeight = 9;
        lastGameMusicIndex = 0;
    }
}
