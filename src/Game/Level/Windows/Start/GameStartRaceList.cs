namespace Game;

/// <summary>The standings of a race for which levels count. Put among the races of the start window, it is shown there while the race runs.</summary>
public abstract class GameStartRaceList : Component
{
    /// <summary>Brings the standings up to date. False while there is no race for the player's level.</summary>
    public abstract bool InitData();
}
