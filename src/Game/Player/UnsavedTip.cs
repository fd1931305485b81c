namespace Game;

/// <summary>Tells the player that the disk takes no progress: once, and again when that was over in between.</summary>
internal static class UnsavedTip
{
    private const float ReadingTime = 2.5f;

    private static bool isTold;

    static UnsavedTip() => Statics.OnReset(static () => isTold = false);

    /// <summary>Keeps nothing else from being shown.</summary>
    public static bool Show()
    {
        var isUnsaved = RecordManager.IsUnsaved || LoginService.Instance is { IsAccountUnsaved: true };
        if (isUnsaved && !isTold) UIManager.ShowTipsFloat("txt_unsaved", ReadingTime);
        isTold = isUnsaved;
        return false;
    }
}
