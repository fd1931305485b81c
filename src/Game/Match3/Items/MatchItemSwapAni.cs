/*
 * Shows the one arrow that matches the swipe's direction and shifts the node half a cell along it.
 */
namespace Game;

/// <summary>A small arrow that follows the finger when a piece is swiped.</summary>
public sealed class MatchItemSwapAni : Component
{
    private const float HalfCell = DataManage.GridVectorSize / 2;

    public SceneObject top_swipe = null!;
    public SceneObject bottom_swipe = null!;
    public SceneObject left_swipe = null!;
    public SceneObject right_swipe = null!;

    public void InitData(SwapType swapType)
    {
        top_swipe.SetActive(swapType == SwapType.BottomToTop);
        bottom_swipe.SetActive(swapType == SwapType.TopToBottom);
        left_swipe.SetActive(swapType == SwapType.RightToLeft);
        right_swipe.SetActive(swapType == SwapType.LeftToRight);
        // Adds to the present position, so the node has to be placed anew before each call, or the
        // shifts pile up.
        Object.LocalPosition += swapType.Way() * HalfCell;
    }
}
