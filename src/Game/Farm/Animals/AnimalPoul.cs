namespace Game;

/// <summary>An animal in a pen. What it does tells how it is: hungry ones stay where they are.</summary>
public sealed class AnimalPoul : AnimalRectView
{
    private static readonly string[] Harvest = ["harvest_1", "harvest_2"];

    private PoulState state;

    protected override bool CanWalk => state != PoulState.Hungry;

    public void SetState(PoulState state)
    {
        if (this.state == state) return;
        this.state = state;
        RunRandomMove();
    }

    /// <param name="isVIP">Dressed up, while the farm is a member.</param>
    public void RefreshAnimalSkin(bool isVIP) => View.Skin = isVIP ? "vip" : "normal";

    protected override string GetIdleAniName() => state switch { PoulState.Hungry => "hunger", PoulState.Ready => Dice.Pick(Harvest), _ => "feed" };
}
