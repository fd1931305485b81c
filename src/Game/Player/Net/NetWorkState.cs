namespace Game;

/// <summary>Whether the server has told the game its settings.</summary>
public enum NetWorkState { Loading, Connection, ConnectionLost }
