/*
 * Shows the one splash that belongs to a direction of flow and hides its siblings. ShowAniByDir
 * picks the sprite and then goes through the children of Object, so each splash has to be a direct
 * child there to be switched.
 */
namespace Game;

/// <summary>The splash of water that flows into a cell.</summary>
public sealed class GridWaterSpread : Component
{
    public SceneObject waterL = null!, waterR = null!, waterUp = null!, waterDown = null!;
    public SceneObject waterRightUp = null!, waterRightDown = null!, waterLeftUp = null!, waterLeftDown = null!;
    public SceneObject waterCenter = null!;

    public void ShowAniByDir(DirType dir)
    {
        var shown = dir switch
        {
            DirType.None => waterCenter,
            DirType.BottomToTop => waterUp,
            DirType.TopToBottom => waterDown,
            DirType.RightToLeft => waterL,
            DirType.LeftToRight => waterR,
            DirType.LeftToUp => waterLeftUp,
            DirType.LeftToDown => waterLeftDown,
            DirType.RightToUp => waterRightUp,
            DirType.RightToDown => waterRightDown,
            _ => null
        };
        // An unlisted direction leaves shown null, which no child equals, so all of them go dark.
        foreach (var way in Object.Children) way.SetActive(way == shown);
    }
}
