namespace Game;

/// <summary>An animal that walks the lanes of the town.</summary>
/// <param name="ID">Its figure is Map/Animals/Animal_{ID}.</param>
/// <param name="Speed">In pixels a second.</param>
/// <param name="Idle">Of a hundred times that it could stay somewhere it does so often.</param>
/// <param name="Areas">Where it lives; everywhere when empty.</param>
public sealed record AnimalsRow(int ID, int Speed = 60, int Idle = 70, int[]? Areas = null) : TableRow<AnimalsRow>
{
    [TemplatePath] public string Figure => $"Map/Animals/Animal_{ID}";
}
