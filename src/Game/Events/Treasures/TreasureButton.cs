namespace Game;

/// <summary>The button of a treasure on the home page. It is marked while a free step waits.</summary>
public abstract class TreasureButton : EventButton
{
    public override long SecondsLeft => Ladder.SecondsLeft;

    protected abstract TreasureLadder Ladder { get; }

    public override void CheckData()
    {
        IsOpen = Ladder.IsOpen;
        if (!IsOpen) return;
        SuccIcon.SetActive(Ladder.IsFreeWaiting);
        ShowTimeLeft();
    }

    public void OnClickBtn() => Ladder.Open();
}
