namespace Game;

/// <summary>The coins that a type of level pays.</summary>
/// <param name="Type">Unread: the key says it already.</param>
/// <param name="Base">Paid for the win itself.</param>
/// <param name="MoveMin">Paid for each special piece that goes off after the win: from here...</param>
/// <param name="MoveMax">...to just below this.</param>
public sealed record LevelCoinRow(string ID, string Type, int Base, int MoveMin, int MoveMax) : TableRow<LevelCoinRow>;
