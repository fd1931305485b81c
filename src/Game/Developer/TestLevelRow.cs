namespace Game;

/// <summary>A level that developers try out.</summary>
public sealed record TestLevelRow(int ID, string Label) : TableRow<TestLevelRow>;
