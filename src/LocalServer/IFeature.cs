namespace LocalServer;

/// <summary>A part of the game's social side with all its functions. To add one, write its class and put it into the list of <see cref="GameServer"/>.</summary>
internal interface IFeature
{
    void AddTo(Dictionary<string, Function> functions);
}
