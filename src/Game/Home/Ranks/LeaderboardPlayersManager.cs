/*
 * Supplies LeaderboardRanking with players: the base fills its list from Find, hands each row to
 * ShowRow, and scrolls to the first entry that IsOwn accepts.
 */
namespace Game;

/// <summary>Who has got furthest.</summary>
public sealed class LeaderboardPlayersManager : LeaderboardRanking<UserInfo>
{
    protected override List<UserInfo> Find() => IsWorld ? LeaderBoardService.Instance!.GetWorldPlayers() : LeaderBoardService.Instance!.GetRegionPlayers();
    protected override bool IsOwn(UserInfo item) => item.UID == LoginService.UserID.Value;
    protected override void ShowRow(SceneObject row, int rank, UserInfo item) => row.Get<LeaderboardPlayerListRow>()!.InitData(rank, item);
}
