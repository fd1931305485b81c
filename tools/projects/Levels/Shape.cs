namespace Levels;

/// <summary>A small map with a name, as it stands in content/levels/shapes.</summary>
/// <param name="Kind">outline, outline-fight or motif.</param>
/// <param name="Ways">Of outlines with ways from one column to another; otherwise null.</param>
internal sealed record Shape(string Kind, string Name, string[] Rows, string[]? Ways)
{
    public int Height => Rows.Length;
    public int Width => Rows[0].Length;

    /// <summary>Left and right are alike.</summary>
    public bool IsMirrored => Same(Mirror());

    /// <summary>Stood on its head it is the same.</summary>
    public bool IsTurned => Same(Turn());

    public string Words => Name.Replace('-', ' ');

    public Shape Mirror() => this with { Rows = [.. Rows.Select(Reverse)], Ways = Ways?.Select(Reverse).ToArray() };

    public Shape Turn() => this with { Rows = [.. Rows.Reverse().Select(Reverse)] };

    public IEnumerable<Cell> Cells(char sign)
    {
        for (var row = 0; row < Height; row++)
            for (var col = 0; col < Width; col++)
                if (Rows[row][col] == sign) yield return new Cell(row, col);
    }

    public static Shape[] Read(string file)
    {
        var shapes = new List<Shape>();
        foreach (var block in File.ReadAllText(file).Split("\n\n"))
        {
            var lines = block.Split('\n').Select(static line => line.Split("//")[0].Trim()).Where(static line => line != "").ToArray();
            if (lines.Length == 0) continue;
            string[] map = [.. lines.Skip(1).Select(static line => line.Replace(" ", ""))];
            // Ways follow the outline to which they belong.
            if (lines[0] == "ways") shapes[^1] = shapes[^1] with { Ways = map };
            else if (lines[0].Split(' ') is [var kind, var name]) shapes.Add(new Shape(kind, name, map, Ways: null));
            else throw new FormatException($"{file}: \"{lines[0]}\" is not like: motif barn");
        }
        return [.. shapes];
    }

    private bool Same(Shape other) => Rows.SequenceEqual(other.Rows);

    private static string Reverse(string row) => new([.. row.Reverse()]);
}
