namespace Game;

/// <summary>Tells how long this month's town pass still lasts.</summary>
public sealed class TownPassTime : Component
{
    public Text TxtTime = null!;

    private int secondsLeft;

    protected override void Frame()
    {
        var now = ActivitiesTownPass.Instance.GetSecondsLeft();
        if (now == secondsLeft) return;
        secondsLeft = now;
        TxtTime.Value = ActivitiesTownPass.Instance.GetTownPassDateTime();
    }
}
