namespace Game;

/// <summary>The path of the endless treasure.</summary>
public sealed class EndlessTreasureWindow : TreasureWindow
{
    protected override TreasureLadder Ladder => ActivitiesEndlessTreasure.Instance;
    protected override string LockedTip => "txt_tips_6";
}
