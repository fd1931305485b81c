namespace Game;

/// <summary>Notices the back key, and passes it on as soon as somebody can answer it.</summary>
public sealed partial class GameEntry
{
    /// <summary>Off while the home page has slid its buttons away.</summary>
    public static bool KeyBackIsEnable = true;

    private bool isBackWanted;

    public static void OnClickBackBtn()
    {
        if (KeyBackIsEnable && !IsLoadingScene) Moments.BackKey.Ask();
    }

    protected override void Frame()
    {
        // The new scene is seen before its cover is gone. A press from then on is answered as soon as that is over.
        if (Pointers.WentBack) isBackWanted = !IsLoadingScene || LoadingScene.IsLeaving;
        if (!isBackWanted || IsLoadingScene) return;
        isBackWanted = false;
        OnClickBackBtn();
    }
}
