namespace Engine;

public sealed partial class Text
{
    /// <summary>Where the letter with this index in <see cref="Value"/> begins, in the object's own space, at half its height.</summary>
    public Vector2 PlaceOf(int index)
    {
        var origin = LayOutForPlaces();
        foreach (ref readonly var line in Layout.Lines)
        {
            var isLast = line.To == Layout.Letters.Length;
            if (!isLast && Layout.Letters[line.To].Index <= index)
            {
                origin.Y -= line.Height;
                continue;
            }
            var x = TextLayout.StartOf(line, align, Area.Width);
            for (var i = line.From; i < line.To && Layout.Letters[i].Index < index; i++) x += Layout.Letters[i].Advance * scale;
            return origin + new Vector2(x, -line.Height / 2);
        }
        return origin;
    }

    /// <summary>The index of the letter that begins nearest to a place in the object's own space.</summary>
    public int IndexAt(Vector2 place)
    {
        var origin = LayOutForPlaces();
        var lines = Layout.Lines;
        var at = 0;
        while (at < lines.Length - 1 && origin.Y - lines[at].Baseline > place.Y) at++;
        var x = origin.X + TextLayout.StartOf(lines[at], align, Area.Width);
        for (var i = lines[at].From; i < lines[at].To; i++)
        {
            var advance = Layout.Letters[i].Advance * scale;
            if (place.X < x + advance / 2) return Layout.Letters[i].Index;
            x += advance;
        }
        return lines[at].To < Layout.Letters.Length ? Layout.Letters[lines[at].To].Index : value.Length;
    }

    private Vector2 LayOutForPlaces()
    {
        Refresh();
        Layout.Read(value, font, fontSize, tags);
        Layout.Break(breakWidth, lineSpacing, scale);
        var origin = Origin;
        return new Vector2(origin.X, -origin.Y);
    }
}
