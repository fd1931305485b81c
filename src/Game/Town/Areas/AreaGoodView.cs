namespace Game;

/// <summary>
/// Scenery that a step of the town's restoration brings; its number says which step. Of the kind Ruins it is what lay there before, and has
/// the number of the step itself. Opponents have restored all of their town.
/// </summary>
public class AreaGoodView : GoodBaseView
{
    public override bool CheckIsStanding() => GoodType == GoodViewType.Ruins
        ? !GameMapManager.IsPetSearchMode && !AreaBuildings.IsFinished(ShowID)
        : GameMapManager.IsPetSearchMode || AreaBuildings.FindByGood(ShowID) is { } step && AreaBuildings.IsFinished(step.Index);
}
