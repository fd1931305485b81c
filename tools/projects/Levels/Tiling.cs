/*
 * Splits a motif's cells into pieces of the shape that a filling has. Divide chooses the method by
 * PieceShape, with curtains going to Rectangles and single cells as the fallback. The methods take
 * cells out of a working set of their own until it is empty, and give up with null as soon as a
 * piece doesn't fit. No cells at all give an empty list, not null.
 */
namespace Levels;

/// <summary>Divides the cells of a motif into the pieces that fill them.</summary>
internal static class Tiling
{
    private const int LongestLine = 6;

    /// <summary>The cells of each piece, or null when the kind can't fill them all.</summary>
    public static List<Cell[]>? Divide(IReadOnlyCollection<Cell> cells, Filling filling)
    {
        if (filling.Key == "IceCake") return Rectangles(cells);
        return (filling.Piece?.Shape ?? PieceShape.One) switch
        {
            PieceShape.Square => Blocks(cells, 2),
            PieceShape.Block => Blocks(cells, 3),
            PieceShape.Line => Lines(cells, 2, LongestLine),
            PieceShape.Pair => Lines(cells, 2, 2),
            PieceShape.Cluster => Groups(cells) is var groups && groups.TrueForAll(static group => group.Length > 1) ? groups : null,
            _ => [.. cells.Select(static cell => new[] { cell })]
        };
    }

    /// <summary>
    /// The first cell left in reading order can only be the upper left corner of its block, so
    /// there is nothing to try out. Two rows of four make two blocks of side 2; two rows of three
    /// fail, for the third column has no partner.
    /// </summary>
    private static List<Cell[]>? Blocks(IReadOnlyCollection<Cell> cells, int side)
    {
        var (left, blocks) = (new SortedSet<Cell>(cells, ByRow), new List<Cell[]>());
        while (left.Min is var first && left.Count > 0)
        {
            Cell[] block = [.. from row in Enumerable.Range(first.Row, side) from col in Enumerable.Range(first.Col, side) select new Cell(row, col)];
            if (!block.All(left.Remove)) return null;
            blocks.Add(block);
        }
        return blocks;
    }

    private static List<Cell[]>? Lines(IReadOnlyCollection<Cell> cells, int least, int most)
    {
        // All lines run across or all run down, never mixed. Two rows of seven are too long
        // across, but give seven lines of two down.
        return Along(0, 1) ?? Along(1, 0);

        List<Cell[]>? Along(int down, int right)
        {
            var (left, lines) = (new SortedSet<Cell>(cells, ByRow), new List<Cell[]>());
            while (left.Min is var cell && left.Count > 0)
            {
                var line = new List<Cell>();
                for (; left.Remove(cell); cell = new Cell(cell.Row + down, cell.Col + right)) line.Add(cell);
                // A run is taken whole and not cut up, so four cells in a row are no two pairs.
                if (line.Count < least || line.Count > most) return null;
                lines.Add([.. line]);
            }
            return lines;
        }
    }

    /// <summary>
    /// A group is a full rectangle when its bounds hold as many cells as it has: three cells in an
    /// L have bounds of 2 * 2 = 4 and fail. One row alone is too low.
    /// </summary>
    private static List<Cell[]>? Rectangles(IReadOnlyCollection<Cell> cells) =>
        Groups(cells) is var groups && groups.TrueForAll(static group =>
            group.Max(static cell => cell.Row) - group.Min(static cell => cell.Row) + 1 is >= 2 and var height &&
            height * (group.Max(static cell => cell.Col) - group.Min(static cell => cell.Col) + 1) == group.Length) ? groups : null;

    private static List<Cell[]> Groups(IReadOnlyCollection<Cell> cells)
    {
        var (left, groups) = (new HashSet<Cell>(cells), new List<Cell[]>());
        while (left.Count > 0)
        {
            var group = new List<Cell>();
            Join(left.First(), group);
            groups.Add([.. group]);
        }
        return groups;

        void Join(Cell cell, List<Cell> group)
        {
            // Removing the cell before its neighbours are visited is what ends the recursion.
            if (!left.Remove(cell)) return;
            group.Add(cell);
            foreach (var next in cell.Around) Join(next, group);
        }
    }

    private static readonly Comparer<Cell> ByRow = Comparer<Cell>.Create(static (a, b) => (a.Row, a.Col).CompareTo((b.Row, b.Col)));
}
