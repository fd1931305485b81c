/*
 * Builds the layer of covers, one text for each cell. Place walks the cells row by row and asks
 * Cover for the text; an ice cake fills its whole rectangle at once, and the walk then passes over
 * those cells. Covers is complete only after Place has run.
 */
namespace ContentBuilder;

/// <summary>Finds what covers the pieces.</summary>
internal sealed class CoverPlacer(LevelSource source)
{
    private const int Side = LevelSource.Side;
    private const string None = "N#0#0#0";

    /// <summary>
    /// Null means not visited yet, which both Place and IceCake rely on.
    /// </summary>
    private readonly string?[,] cells = new string?[source.Height, Side];
    private int groups;

    /// <summary>How many cells lie under each kind.</summary>
    public Dictionary<string, int> Covers { get; } = [];

    /// <summary>The upper row first.</summary>
    public string[,] Place()
    {
        var map = source.Maps.GetValueOrDefault("covers");
        for (var row = 0; row < source.Height; row++)
            for (var col = 0; col < Side; col++)
                cells[row, col] ??= map is null || map[row, col] == '.' ? None : Cover(map, row, col);
        return cells!;
    }

    private string Cover(LevelMap map, int row, int col)
    {
        if (source.Maps["board"][row, col] is '#' or '_') throw source.Mistake(map, row, col, "there is a hole");
        // Looking from 'h' is enough, for a mix holds at least one.
        if (map[row, col] == 'h' && map.Rows.Any(static line => line.Contains('H'))) throw source.Mistake(map, row, col, "clouds and honey don't mix");
        // The fixed letters come first, so a level that gives 'c' a meaning of its own still gets
        // a chain here.
        var (key, text) = map[row, col] switch
        {
            'h' => ("Honey", "Honey#0#0#0"),
            'H' => ("Honey", "Honey#0#1#0"),
            'c' => ("Chain", "Chain#0#0#0"),
            'C' => ("Chain", "Chain#1#0#0"),
            't' => ("Tile", "Tile#0#0#0"),
            var sign when source.Signs.TryGetValue(sign, out var cake) && cake.Colour != "" => ("IceCake", IceCake(map, row, col, cake)),
            var sign => throw source.Mistake(map, row, col, $"{sign} is no cover")
        };
        // An ice cake adds 1 for its whole rectangle, not 1 for each cell.
        Covers[key] = Covers.GetValueOrDefault(key) + 1;
        return text;
    }

    private string IceCake(LevelMap map, int row, int col, LevelSign cake)
    {
        var sign = map[row, col];
        var (width, height) = (1, 1);
        while (col + width < Side && map[row, col + width] == sign) width++;
        while (row + height < source.Height && map[row + height, col] == sign) height++;
        if (height < 2) throw source.Mistake(map, row, col, "an ice cake is at least two rows high");
        var text = $"IceCake#{cake.Colour}#{cake.Number}#{++groups}";
        // Width and height were measured along the first row and column only, so each cell is
        // checked here. Rows of 2, 2 and 1 signs measure 2 x 3, and the missing corner is refused.
        for (var r = row; r < row + height; r++)
            for (var c = col; c < col + width; c++)
                cells[r, c] = map[r, c] == sign && cells[r, c] is null ? text : throw source.Mistake(map, r, c, "an ice cake is a full rectangle");
        return text;
    }
}
