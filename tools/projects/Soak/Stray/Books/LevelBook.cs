namespace Soak;

/// <summary>Progress that the server has comes back to a game that lacks it.</summary>
internal sealed class LevelBook(ServerBooks server) : Book
{
    public override string? Outstanding =>
        Progress.SelectLevel.Value < server.Level ? $"the game stays at level {Progress.SelectLevel.Value}, but the server has level {server.Level}" : null;
}
