namespace Game;

/// <summary>The frame around the board and its holes.</summary>
public sealed partial class CellObj
{
    public void InitBorder() => throw new NotImplementedException();
}
