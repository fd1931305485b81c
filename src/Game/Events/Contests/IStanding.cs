namespace Game;

/// <summary>Somebody's place in a contest, or a team's.</summary>
public interface IStanding
{
    string ID { get; }
    int Cups { get; }

    /// <summary>It is the one who plays here, or their team.</summary>
    bool IsMine { get; }
}
