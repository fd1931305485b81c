/*
 * Shows the child that matches the direction of flow and hides its siblings;
 * GridObj.ShowAddWaterFx picks the direction and removes the splash afterwards.
 */
namespace Game;

/// <summary>The splash of water that flows into a cell.</summary>
public sealed class GridWaterSpread : Component
{
    public SceneObject WaterL = null!, WaterR = null!, WaterUp = null!, WaterDown = null!;
    public SceneObject WaterRightUp = null!, WaterRightDown = null!, WaterLeftUp = null!, WaterLeftDown = null!;
    public SceneObject WaterCenter = null!;

    public void ShowAniByDir(DirType dir)
    {
        var shown = dir switch
        {
            DirType.None => WaterCenter,
            DirType.BottomToTop => WaterUp,
            DirType.TopToBottom => WaterDown,
            DirType.RightToLeft => WaterL,
            DirType.LeftToRight => WaterR,
            DirType.LeftToUp => WaterLeftUp,
            DirType.LeftToDown => WaterLeftDown,
            DirType.RightToUp => WaterRightUp,
            DirType.RightToDown => WaterRightDown,
            _ => null
        };
        // A direction without a case gives null, which matches no child and hides them all. Only
        // direct children are switched on here.
        foreach (var way in Object.Children) way.SetActive(way == shown);
    }
}
