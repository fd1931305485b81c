/*
 * Passes falling on to fallComponent, so the piece holds no fall state of its own: IsFalling and
 * GetFallState read it from that component, and IsCanFall, the match checks and the touch checks
 * build on it. The end of a fall goes to the piece's kind instead.
 */
namespace Game;

/// <summary>How a piece gets from one cell to another.</summary>
public sealed partial class ItemObj
{
    public void SwapItemMoveAni(SwapType swapType, bool isDepthTop, Action? callBack = null) => throw new NotImplementedException();
    public void SwapPoint(Point newPoint) => throw new NotImplementedException();
    public void SwapEnd() => throw new NotImplementedException();
    public void SwapFailAni(SwapType swapType) => throw new NotImplementedException();
    public void ShowSwapFx(SwapType swapType) => throw new NotImplementedException();
    public void MoveToNewPoint(Point newPoint, float duration, float delay) => throw new NotImplementedException();
    public void ShuffleAni(Vector2[] path, float duration) => throw new NotImplementedException();

    /// <summary>
    /// Created must have fetched fallComponent, and InitFall must have handed it this piece, before
    /// this or the calls below; InitData does the latter for each new use of the node.
    /// </summary>
    public void OnFallUpdate() => fallComponent.OnUpdate();
    public bool OnFakeItemUpdate() => fallComponent.OnFakeItemUpdate();
    public void SetNewItemFall(GridObj grid) => fallComponent.SetNewItemFall(grid);
    public void SerFirstItemFall(GridObj grid) => fallComponent.SerFirstItemFall(grid);
    public void ClearFall() => throw new NotImplementedException();
    public void PlayFallStartAni(FallType fallType) => throw new NotImplementedException();
    public void PlayFallEndAni(FallType crossType, float fallTimes) => throw new NotImplementedException();
    public void CheckFallEnd() => item.CheckArriveEnd(false);
    public void CrossFallAni(FallType fallType) => throw new NotImplementedException();
    public void ArriveEndAni(FallType crossType, float fallTimes) => throw new NotImplementedException();
}
