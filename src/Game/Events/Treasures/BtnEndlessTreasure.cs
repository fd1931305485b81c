namespace Game;

/// <summary>The endless treasure on the home page.</summary>
public sealed class BtnEndlessTreasure : TreasureButton
{
    protected override TreasureLadder Ladder => ActivitiesEndlessTreasure.Instance;
}
