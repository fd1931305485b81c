/*
 * Offers the next area, unlocks it on a click, and starts the unlock show from OnClose, only if
 * UnlockNewArea returned true.
 */
namespace Game;

/// <summary>An area is restored, and the next one waits in the dark.</summary>
public sealed class AreaUnlockWindow : UIWindowBase
{
    public Text TitleTxt = null!;
    public Image AreaIcon = null!;

    private bool isUnlocked;

    public override void OnOpen()
    {
        isUnlocked = false;
        var area = AreaBuildings.GetNextAreaConfig()!;
        TitleTxt.Key = area.ID;
        AreaIcon.Sprite = Sprites.Find($"Area_unlock_{area.Area}");
    }

    public void OnClickUnlock()
    {
        // A tap on a window that is already closed would otherwise unlock once more.
        if (IsClosed) return;
        isUnlocked = AreaBuildings.UnlockNewArea();
        OnClickClose();
    }

    public override void OnClose()
    {
        if (isUnlocked) AreaShow.Instance?.ShowAreaUnlock(AreaBuildings.GetCurrAreaConfig().Area);
    }
}
