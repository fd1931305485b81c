namespace Game;

/// <summary>The town treasure on the home page.</summary>
public sealed class BtnTownTreasure : TreasureButton
{
    protected override TreasureLadder Ladder => ActivitiesTownTreasure.Instance;
}
