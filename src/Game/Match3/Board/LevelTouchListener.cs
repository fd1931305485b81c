namespace Game;

/// <summary>Turns what the finger does into swaps and taps.</summary>
public sealed class LevelTouchListener : LevelComponent<LevelTouchListener>
{
    public void DisableTouch() => throw new NotImplementedException();
    public void EnableTouch() => throw new NotImplementedException();
    public void OnUpdata() => throw new NotImplementedException();
}
