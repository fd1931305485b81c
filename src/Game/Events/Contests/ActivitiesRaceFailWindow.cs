namespace Game;

/// <summary>Tells that a race is over, and that others were faster.</summary>
public sealed class ActivitiesRaceFailWindow : UIWindowBase
{
    /// <param name="callBack">Called when the player has read it.</param>
    public void InitData(Action callBack) => WhenClosed(callBack);
}
