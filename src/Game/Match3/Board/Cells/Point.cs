namespace Game;

/// <summary>A place on the board. Rows count upwards from the bottom, columns from the left.</summary>
public readonly record struct Point(int Row, int Col)
{
    public override string ToString() => $"{Row}-{Col}";
}
