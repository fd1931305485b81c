namespace Game;

/// <summary>A player's row in the table of a contest.</summary>
public abstract class ContestUserCell : StandingCell
{
    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;

    protected override void Show(IStanding standing)
    {
        var user = (ContestUser)standing;
        HeadIcon.InitData(user.DisplayHead, user.IsMine ? "" : user.UserID);
        TxtName.Show(user.Name, user.FarmPassEndTime);
    }
}
