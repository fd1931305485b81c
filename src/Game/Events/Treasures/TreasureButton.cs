namespace Game;

/// <summary>The button of a treasure on the home page. It is marked while a free step waits.</summary>
public abstract class TreasureButton : EventButton
{
    private int shown;

    public override long SecondsLeft => Ladder.SecondsLeft;

    protected abstract TreasureLadder Ladder { get; }

    public override void CheckData()
    {
        IsOpen = Ladder.IsOpen;
        if (!IsOpen) return;
        SuccIcon.SetActive(Ladder.IsFreeWaiting);
        if (Ladder.SecondsLeft == shown) return;
        shown = Ladder.SecondsLeft;
        TxtTime.Value = Ladder.GetDateTime();
    }

    public void OnClickBtn() => Ladder.Open();
}
