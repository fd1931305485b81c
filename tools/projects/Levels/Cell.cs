/*
 * Holds a board position; its four neighbours may lie outside the board.
 */
namespace Levels;

internal readonly record struct Cell(int Row, int Col)
{
    public IEnumerable<Cell> Around => [new(Row - 1, Col), new(Row + 1, Col), new(Row, Col - 1), new(Row, Col + 1)];
}
