namespace Game;

/// <summary>A kind of board piece, by its code in the level files.</summary>
/// <param name="ItemType">Class of the piece.</param>
/// <param name="GoalType">The goal that the piece counts for.</param>
/// <param name="ResName">Its sprite; some kinds add "-bright" or "_" and their level.</param>
public sealed record ItemsRow(
    string Key, [PieceClass] string ItemType, MatchType MatchType, [HasPicture] GoalType GoalType, [SpriteName] string ResName, [SpriteName] string ResShadowName, [SpriteName] string ResShineName) : TableRow<ItemsRow>;
