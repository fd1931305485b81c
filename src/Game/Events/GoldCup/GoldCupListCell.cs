namespace Game;

/// <summary>Somebody's row in the table of the gold cup.</summary>
public sealed class GoldCupListCell : StandingCell
{
    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;

    protected override void Show(IStanding standing)
    {
        var user = (ContestUser)standing;
        HeadIcon.InitData(user.DisplayHead, user.IsMine ? "" : user.UserID);
        TxtName.Show(user.Name, user.FarmPassEndTime);
    }

    protected override RewardCellData? GetReward(int place) => ActivitiesGoldCup.GetReward(place);
}
