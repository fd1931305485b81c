namespace Game;

/// <summary>Tells how long this month's town pass still lasts.</summary>
public sealed class TownPassTime : TimeLeft
{
    protected override void Created() => Seconds = static () => ActivitiesTownPass.Instance.GetSecondsLeft();
}
