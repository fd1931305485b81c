namespace Game;

/// <summary>An animal that walks the lanes of the town.</summary>
/// <param name="ID">Its figure is Map/Animals/Animal_{ID}.</param>
/// <param name="Speed">In pixels a second.</param>
/// <param name="Idle">Of a hundred times that it could stay somewhere it does so often; 0 for as often as people do.</param>
/// <param name="Areas">Where it lives; everywhere when empty.</param>
/// <param name="Level">The player's level from which on it is listed; 0 for never.</param>
/// <param name="Free">With Coin and Star its price, for whoever will sell animals.</param>
/// <param name="Scene">The map on which it lives.</param>
public sealed record AnimalsRow(
    int ID, int Speed = 60, int Idle = 0, int[]? Areas = null, string Name = "", int Level = 0, int Free = 0, int Coin = 0, int Star = 0, int Scene = GameMapManager.SceneID)
    : TableRow<AnimalsRow>
{
    [TemplatePath] public string Figure => $"Map/Animals/Animal_{ID}";
}
