namespace Game;

/// <summary>Tells where stars come from, and leads there.</summary>
public sealed class StarInfoWindow : UIWindowBase
{
    /// <summary>Until this level the player may not know yet what stars are.</summary>
    private const int KnownLevel = 3;

    /// <summary>For whoever lacks stars to restore the town: most know by then where they come from.</summary>
    public static void LeadToStars()
    {
        if (Progress.SelectLevel.Value < KnownLevel) UIManager.OpenUIWindow<StarInfoWindow>();
        else HomeSceneHomeTab.Play.Happen();
    }

    public void OnClickContinue()
    {
        OnClickClose();
        HomeSceneHomeTab.Play.Happen();
    }
}
