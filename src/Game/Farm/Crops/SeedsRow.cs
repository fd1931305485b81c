namespace Game;

/// <summary>A seed for the fields.</summary>
/// <param name="ID">Also the key of its name and the name of its picture.</param>
/// <param name="Price">In stars.</param>
/// <param name="Level">The player's level from which on it is sold.</param>
/// <param name="OutPut">The harvest of one field.</param>
public sealed record SeedsRow([TextKey, SpriteName] string ID, int Price, int Level, GoodCountObj OutPut) : TableRow<SeedsRow>;
