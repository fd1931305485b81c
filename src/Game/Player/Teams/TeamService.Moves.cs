using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Takes the player into teams and out of them. Only the server knows where the player is: whenever its answer is lost, comes after
/// others or shows that the game is mistaken, it is asked until it has told.
/// </summary>
public sealed partial class TeamService
{
    private const float FirstPause = 1, LongestPause = 30;

    /// <summary>The player has asked for a team of their own. It is paid for as soon as the game hears that it stands, in this run or a later one.</summary>
    private static readonly Saved<bool> Founding = new("UserData", "FoundingTeam");

    /// <summary>Counts the news of where the player is, so that late answers go nowhere.</summary>
    private int moves;

    private bool IsLeader => GetSelfTeamInfo()?.CreateUserId == LoginService.UserID.Value;

    /// <param name="callBack">Gets null when the team stands, or else the key of what to tell the player.</param>
    public void CreateTeam(string logo, string name, string description, bool isOpen, int requiredLevel, Action<string?> callBack)
    {
        var message = DescribeTerms(logo, description, isOpen, requiredLevel);
        (message["Name"], message["Region"]) = (name, Outside.Current.Region);
        Founding.Value = GetSelfTeamInfo() is null;
        Move("team/create", message, () => IsLeader, callBack);
    }

    /// <inheritdoc cref="CreateTeam"/>
    public void JoinTeam(string teamID, Action<string?> callBack) => Move("team/join", new() { ["TeamID"] = teamID }, () => GetMyTeamID() == teamID, callBack);

    /// <summary>Leaves the player's team for another one.</summary>
    /// <inheritdoc cref="CreateTeam"/>
    public void ChangeTeam(string newTeamID, Action<string?> callBack) =>
        Move("team/change", new() { ["NewTeamID"] = newTeamID }, () => GetMyTeamID() == newTeamID, callBack);

    /// <inheritdoc cref="CreateTeam"/>
    public void LeaveTeam(Action<string?> callBack) => Move("team/leave", [], () => GetMyTeamID() == "", callBack);

    /// <summary>The server tells with the player's record which team the player is in; null for none.</summary>
    public void TakeOver(JsonNode? info)
    {
        var team = Read(info);
        // The record may have been on its way while the player moved.
        if (moves > 0 && (team?.TeamID ?? "") != GetMyTeamID()) ServicesManager.Instance!.Run(FindOut(null));
        else SetSelfTeamInfo(team);
    }

    /// <param name="isThere">The player is where the move was to lead.</param>
    private void Move(string function, JsonObject message, Func<bool> isThere, Action<string?> callBack)
    {
        var movesBefore = moves;
        ServicesManager.Instance!.ReqServerData(function, message, (code, data) =>
        {
            var refusal = TeamRefusals.Read(data);
            var tip = refusal.TipOf(otherwise: "txt_try_later");
            // After other news it may be out of date.
            if (code == FunctionCode.Complete && moves == movesBefore)
            {
                Arrive(data);
                callBack(null);
            }
            else if (refusal is TeamRefusal.None or TeamRefusal.InATeam or TeamRefusal.NoTeam) ServicesManager.Instance.Run(FindOut(() => callBack(isThere() ? null : tip)));
            else callBack(tip);
        });
    }

    /// <param name="tried">Called after the first try, whatever came of it: the player doesn't wait for the others.</param>
    private Steps FindOut(Action? tried)
    {
        var pause = new GrowingPause(FirstPause, LongestPause);
        for (var own = ++moves; own == moves; tried = null)
        {
            var isAnswered = false;
            ServicesManager.Instance!.ReqServerData("team/getOwn", [], (code, data) =>
            {
                isAnswered = true;
                if (code == FunctionCode.Complete && own == moves) Arrive(data);
                tried?.Invoke();
            });
            yield return Wait.Until(() => isAnswered);
            yield return Wait.RealSeconds(pause.Next());
        }
    }

    private void Arrive(JsonNode? answer)
    {
        moves++;
        ForgetRandomTeams();
        SetSelfTeamInfo(Read(answer?["teamInfo"]));
    }

    /// <summary>The player is in a team now, which may be the one that was asked for.</summary>
    private void EndFounding()
    {
        if (!Founding.Value) return;
        Founding.Value = false;
        if (!IsLeader) return;
        // With what is left, if the coins went elsewhere meanwhile.
        Wallet.PayByCoin(Math.Min(CreatePrice, Wallet.Coin.Value), "create_team", isSound: true);
        // Progress that comes back from the server must not owe it again.
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
    }
}
