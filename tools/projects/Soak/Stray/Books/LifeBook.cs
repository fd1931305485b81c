namespace Soak;

/// <summary>Each life that the server gives away reaches the player once, if there is room for it.</summary>
internal sealed class LifeBook(ServerBooks server, Diary diary) : Book
{
    private const string List = "users/getAllHelpList", Take = "users/delHelpCell";

    /// <summary>Only those can be taken that the game was told of.</summary>
    private string[] waiting = [];

    /// <summary>Lives that the player must get, and those that may come.</summary>
    private int owed, allowed;

    private int lastTaken;

    public override string? Outstanding => owed > 0 ? $"the server has given away {owed} lives that the player never got" : null;

    public override void Served(string function)
    {
        if (function is not (List or Take)) return;
        var left = server.Lives;
        var taken = waiting.Except(left).Count();
        waiting = left;
        if (taken == 0) return;
        (owed, allowed, lastTaken) = (owed + taken, allowed + taken, taken);
        diary.Book("lives taken", $"{taken}");
    }

    public override void Heard(string function, Gain gain)
    {
        if (function is not (List or Take)) return;
        if (gain.Lives > allowed && !gain.IsBlurred) diary.Troubles.Add($"{function} brought {gain.Lives} lives, but the server has given away {allowed}");
        allowed = Math.Max(0, allowed - (gain.IsBlurred ? 0 : gain.Lives));
        owed = gain.IsBlurred || Lives.Life.Value >= Lives.MaxLife ? 0 : Math.Max(0, owed - gain.Lives);
    }

    // The record may be one from before they came.
    public override void Restored() => (owed, allowed) = (0, Math.Max(allowed, lastTaken));
}
