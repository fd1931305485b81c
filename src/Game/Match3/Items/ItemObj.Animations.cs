namespace Game;

/// <summary>What a piece shows in its place.</summary>
public sealed partial class ItemObj
{
    /// <summary>The finger rests on the piece.</summary>
    public void SelectItemAni(bool isSelect) => throw new NotImplementedException();

    /// <param name="lines">Sides of the cell at which the shape ends: "Top", "Bottom", "Left", "Right".</param>
    /// <param name="endVec">Whither the piece wants to go.</param>
    public void PlayItemHintAni(List<string> lines, bool isBright, Vector2 endVec, Action? callBack = null) => throw new NotImplementedException();
    public void CleanItemHintAni() => throw new NotImplementedException();
    public void PlayLightballLockAni() => throw new NotImplementedException();
    public void CleanLightballLockAni() => throw new NotImplementedException();
    public void PlayFlyLockAni() => throw new NotImplementedException();
    public void CleanFlyLockAni() => throw new NotImplementedException();
    public void SpecialItemCreateAni() => throw new NotImplementedException();
    public void SpecialItemTakeAni() => throw new NotImplementedException();
    public void PlayChangeItemAni(float duration) => throw new NotImplementedException();
    public void SetImageIsHide(bool isHide) => throw new NotImplementedException();
    public void CleanAllAnimations() => throw new NotImplementedException();
    public void StopAllAction() => CleanAllAnimations();
}
