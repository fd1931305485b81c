/*
 * Shows the one arrow that points the way of the swap and moves itself towards that side.
 */
namespace Game;

/// <summary>A small arrow that follows the finger when a piece is swiped.</summary>
public sealed class MatchItemSwapAni : Component
{
    private const float HalfCell = DataManage.GridVectorSize / 2;

    public SceneObject TopSwipe = null!;
    public SceneObject BottomSwipe = null!;
    public SceneObject LeftSwipe = null!;
    public SceneObject RightSwipe = null!;

    public void InitData(SwapType swapType)
    {
        TopSwipe.SetActive(swapType == SwapType.BottomToTop);
        BottomSwipe.SetActive(swapType == SwapType.TopToBottom);
        LeftSwipe.SetActive(swapType == SwapType.RightToLeft);
        RightSwipe.SetActive(swapType == SwapType.LeftToRight);
        // Adds to the present place, so that must be set beforehand; a second call without a reset
        // moves it another half cell.
        Object.LocalPosition += swapType.Way() * HalfCell;
    }
}
