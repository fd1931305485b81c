namespace Game;

/// <summary>Somebody's row in the table of the gold cup.</summary>
public sealed class GoldCupListCell : ContestUserCell
{
    protected override RewardCellData? GetReward(int place) => ActivitiesGoldCup.GetReward(place - 1);
}
