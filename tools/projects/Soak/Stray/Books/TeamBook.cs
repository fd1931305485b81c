namespace Soak;

/// <summary>The player is in the team in which the server has them.</summary>
internal sealed class TeamBook(ServerBooks server, Diary diary) : Book
{
    private string team = "";

    public override string? Outstanding =>
        TeamService.Instance.GetMyTeamID() is var shown && shown != server.Team ? $"the game shows the team \"{shown}\", but the server has \"{server.Team}\"" : null;

    public override void Served(string function)
    {
        if (!function.StartsWith("team/", StringComparison.Ordinal) || server.Team == team) return;
        team = server.Team;
        if (team != "") diary.Book("teams joined");
    }
}
