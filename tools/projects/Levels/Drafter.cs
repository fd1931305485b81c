/*
 * Draw goes through the chapter's kinds in drawn order and hands those that suit to TryFill, which
 * tries motifs and places until one works. Copies places the motif and its counterpart, Allows
 * checks each cell, Fill writes to the sketch, and Remember records kind, count and goal. Goals,
 * gifts and the sentence come afterwards, as they depend on what was used. The fields belong to
 * the board being drawn and Draw resets them, so a Drafter can be used again, but for one board at
 * a time.
 */
namespace Levels;

/// <summary>
/// Draws a board: an outline, and in it two or three motifs, each filled with one kind. A motif is placed whole or not at all, in the
/// middle or twice: as its own mirror image, or turned by half where the outline is.
/// </summary>
internal sealed class Drafter(Random dice, Place place, Chapter chapter, Shape[] motifs)
{
    private const int LeastFree = 30, MostTries = 60, MostGoals = 3;

    private Sketch sketch = null!;
    private Shape outline = null!;
    private readonly List<Filling> used = [];
    private int pieces;

    /// <summary>Null when it didn't work out.</summary>
    public Sketch? Draw(Shape shape)
    {
        outline = shape;
        sketch = new Sketch(shape);
        used.Clear();
        pieces = 0;
        var isFight = shape.Kind == "outline-fight";
        sketch.Colours = Colours();
        // The upper bound is excluded: one or two kinds in a fight, else two or three. An inner
        // filling can add one beyond that.
        var wanted = isFight ? dice.Next(1, 3) : dice.Next(2, 4);
        foreach (var filling in chapter.Draw(place, dice))
        {
            if (used.Count >= wanted) break;
            if (used.Contains(filling)) continue;
            if (isFight ? filling.Key is "Box" or "Chain" or "CB" or "Honey" or "Barrel" or "Cake" or "SP" or "Tile" : Fits(filling)) TryFill(filling);
        }
        // Refused are boards with too few kinds, with nothing but covers outside a fight, or with
        // too few free cells: 24 are needed in a fight, else 30.
        if (used.Count < (isFight ? 1 : 2) || !isFight && used.TrueForAll(static filling => filling.IsCover) || sketch.Free < (isFight ? 24 : LeastFree)) return null;
        if (isFight) BeginFight();
        else SetGoals();
        if (sketch.Goals.Count == 0) return null;
        if (isFight || used.Exists(static filling => filling.NeedsBangs) || dice.Next(6) == 0) StrewGifts();
        sketch.Comment = Sentence();
        return sketch;
    }

    private string Colours()
    {
        var colours = "ABCDE".ToList();
        // One colour goes, leaving four, except in 1 of 16 boards at hardness 0 and 1 of 8 at
        // others.
        if (dice.Next(place.Hardness == 0 ? 16 : 8) > 0) colours.RemoveAt(dice.Next(5));
        return new string([.. colours]);
    }

    /// <summary>Goals have to be few, and large things shouldn't stand beside each other.</summary>
    private bool Fits(Filling filling) =>
        !(filling.IsFloor && used.Exists(static other => other.IsFloor)) && !(filling.IsCover && used.Exists(static other => other.IsCover)) &&
        !(filling.Gives > 0 && used.Exists(static other => other.Gives > 0)) && !(filling.NeedsBangs && used.Count(static other => other.NeedsBangs) == 1 && place.Hardness == 0) &&
        !(filling.Key is "G" or "Bush" && used.Exists(static other => other.Goal == "G" || other.Key is "Bush" or "G")) && !(filling.Key == "Pumpkin" && used.Exists(static other => other.Key == "Pot")) &&
        !(filling.Key is "Bird" or "BN" && used.Exists(static other => other.Key is "Bird" or "BN"));

    private void TryFill(Filling filling)
    {
        // Nothing is written to the sketch until the checks have passed, so a failed try leaves no
        // half motif behind. After 60 tries the kind is given up, and Draw goes on to the next.
        for (var tries = 0; tries < MostTries; tries++)
        {
            var motif = Choose();
            if (Tiling.Divide([.. motif.Cells('x')], filling) is null) continue;
            var copies = Copies(motif);
            if (copies.Length == 0 || !copies.All(copy => Allows(copy, filling))) continue;
            var colour = dice.Next(sketch.Colours.Length);
            var (layers, count) = (dice.Next(1, filling.Layers + 1), copies.Sum(copy => Tiling.Divide(copy.X, filling)?.Count ?? 99));
            if (count < filling.Least || count > filling.Most) continue;
            var inner = copies[0].Y.Length > 0 ? Inner(copies, filling) : null;
            // A motif with y cells needs an inner filling; only a floor may leave them as they
            // are.
            if (copies[0].Y.Length > 0 && inner is null && !filling.IsFloor) continue;
            // For coloured kinds the second copy gets the next colour, as an inner part does, and
            // Fill wraps round. With four colours and colour 3, the first copy takes the fourth
            // colour and the second one the first.
            foreach (var copy in copies)
            {
                Fill(copy.X, filling, layers, colour);
                if (inner is not null) Fill(copy.Y, inner, Math.Min(layers + 1, inner.Layers), colour + 1);
                if (filling.IsColoured) colour++;
            }
            Remember(filling, count);
            // An inner part of the same kind isn't remembered again, and so adds nothing to used,
            // pieces or goals.
            if (inner is not null && inner != filling) Remember(inner, copies.Sum(copy => Tiling.Divide(copy.Y, inner)!.Count));
            return;
        }
    }

    /// <summary>
    /// Half of the draws prefer the chapter's motifs, if any shape has such a name; otherwise all
    /// shapes are equally likely.
    /// </summary>
    private Shape Choose() => chapter.Motifs.Length > 0 && dice.Next(2) == 0 &&
        motifs.Where(motif => chapter.Motifs.Contains(motif.Name)).ToArray() is { Length: > 0 } liked ? liked[dice.Next(liked.Length)] : motifs[dice.Next(motifs.Length)];

    /// <summary>Its own kind with more layers, or another one that goes well with it.</summary>
    private Filling? Inner((Cell[] X, Cell[] Y)[] copies, Filling filling)
    {
        if (filling.Layers > 1 && dice.Next(2) == 0 && copies.All(copy => Allows((copy.Y, []), filling))) return filling;
        // The outer filling isn't in used yet, so Fits doesn't weigh the inner one against it;
        // that they agree in being floor or cover is checked here. Two pieces are enough even
        // where Least asks for more.
        return chapter.Draw(place, dice).Where(other => other != filling && !used.Contains(other) && Fits(other) && other.IsFloor == filling.IsFloor && other.IsCover == filling.IsCover)
            .FirstOrDefault(other => copies.All(copy => Allows((copy.Y, []), other) && Tiling.Divide(copy.Y, other) is not null) &&
                                     copies.Sum(copy => Tiling.Divide(copy.Y, other)!.Count) is var count && count >= Math.Min(other.Least, 2) && count <= other.Most);
    }

    /// <summary>Where the motif and its counterpart lie, or nothing when they have no room.</summary>
    private (Cell[] X, Cell[] Y)[] Copies(Shape motif)
    {
        if (motif.Height > outline.Height) return [];
        if (dice.Next(2) == 0) motif = motif.Mirror();
        var row = dice.Next(outline.Height - motif.Height + 1);
        // A mirrored outline goes this way every time, one that is only turned never does, and one
        // that is neither does half of the time, the rest getting a single copy.
        if (outline.IsMirrored || !outline.IsTurned && dice.Next(2) == 0)
        {
            // Nine columns have a middle only for odd widths: width 3 starts at column 3.
            if (motif.IsMirrored && motif.Width % 2 == 1 && (motif.Width > 4 || dice.Next(3) > 0)) return [At(motif, row, (9 - motif.Width) / 2)];
            if (motif.Width > 4) return [];
            var col = dice.Next(5 - motif.Width + (motif.Width < 4 ? 0 : 1));
            return [At(motif, row, col), At(motif.Mirror(), row, 9 - col - motif.Width)];
        }
        if (outline.IsTurned)
        {
            if (motif.IsTurned && motif.Width % 2 == 1 && motif.Height % 2 == 1 && dice.Next(2) == 0) return [At(motif, (outline.Height - motif.Height) / 2, (9 - motif.Width) / 2)];
            if (motif.Height > outline.Height / 2) return [];
            // The first copy stays in the upper half, so the two never share a row. In height 9, a
            // motif 3 high at row 1 gets its counterpart at row 9 - 1 - 3 = 5.
            var (top, left) = (dice.Next(outline.Height / 2 - motif.Height + 1), dice.Next(9 - motif.Width + 1));
            return [At(motif, top, left), At(motif.Turn(), outline.Height - top - motif.Height, 9 - left - motif.Width)];
        }
        return [At(motif, row, dice.Next(9 - motif.Width + 1))];
    }

    private static (Cell[] X, Cell[] Y) At(Shape motif, int row, int col) => (Move(motif, 'x', row, col), Move(motif, 'y', row, col));

    private static Cell[] Move(Shape motif, char sign, int row, int col) => [.. motif.Cells(sign).Select(cell => new Cell(cell.Row + row, cell.Col + col))];

    private bool Allows((Cell[] X, Cell[] Y) copy, Filling filling) => copy.X.Concat(copy.Y).All(cell => Allows(cell, filling));

    private bool Allows(Cell cell, Filling filling)
    {
        if (sketch.IsHole(cell)) return false;
        if (filling.IsFloor) return sketch.IsBare(cell);
        // Curtains hide something gladly, all else covers plain pieces.
        if (filling.IsCover) return !sketch.IsCovered(cell) && (sketch.IsFree(cell) || filling.Key == "IceCake" && used.Exists(static other => other.Key is "Cake" or "Pumpkin" or "Barrel"));
        // Only kinds that are neither floor nor cover get here, and those must have a Piece. One
        // that can't fall is kept from top cells.
        return sketch.IsFree(cell) && !sketch.IsCovered(cell) && cell.Row <= filling.LastRow && (filling.Piece!.CanFall || !sketch.IsTop(cell));
    }

    private void Fill(Cell[] cells, Filling filling, int layers, int colour)
    {
        var name = sketch.Colours[colour % sketch.Colours.Length];
        switch (filling.Key)
        {
            case "G":
                sketch.PutGrass(cells, layers > 1 ? 'G' : 'g');
                return;
            case "Water":
                sketch.PutGrass(cells, 'w');
                return;
            case "Chain":
                sketch.PutCover(cells, layers > 1 ? 'C' : 'c');
                return;
            case "Honey":
                sketch.PutCover(cells, 'h');
                return;
            case "Tile":
                sketch.PutCover(cells, 't');
                return;
        }
        // Sunflowers sow all around them; what grows below lets the goal begin with a number.
        if (filling.Key == "Flower") sketch.PutGrass(cells.Where(sketch.IsBare), 'y');
        foreach (var piece in Tiling.Divide(cells, filling)!)
        {
            // The name must lie in A to E to find its word: C gives blue. The number is 12 to 27.
            if (filling.Key == "IceCake") sketch.PutCurtain(piece, $"IceCake {new[] { "red", "yellow", "blue", "green", "pink" }[name - 'A']} {dice.Next(12, 28)}");
            else if (filling.Key == "Drill")
            {
                sketch.Put(piece[..1], $"Drill{name} {dice.Next(8, 13)}", isGroup: true);
                sketch.Put(piece[1..], $"Drill{name}", isGroup: true);
            }
            else sketch.Put(piece, filling.IsColoured ? $"{filling.Key}{name}{(layers > 1 ? $" {layers}" : "")}" : layers > 1 ? $"{filling.Key} {layers}" : filling.Key, filling.Piece!.Shape == PieceShape.Cluster);
        }
    }

    private void Remember(Filling filling, int count)
    {
        used.Add(filling);
        pieces += count;
        if (filling.NeedsBangs) sketch.Planes.Add(filling.IsColoured ? filling.Key + sketch.Colours[0] : filling.Key);
        if (!filling.IsGoal || sketch.Goals.Count >= MostGoals) return;
        var key = filling.Goal ?? filling.Key;
        if (filling.IsColoured) key += sketch.Colours[0];
        // With Gives 4 and count 3 this is 12, give or take up to 2, and the goal is never set
        // below 5. Without Gives the number stays null.
        var given = filling.Gives * count + (filling.Gives > 0 ? dice.Next(-filling.Gives / 2, filling.Gives / 2 + 1) : 0);
        sketch.Goals.Add((key, given > 0 ? Math.Max(given, 5) : null));
        if (filling.Key == "Flower") sketch.Goals.Add(("GY", null));
    }

    private void SetGoals()
    {
        // Hats throw pink, and only then.
        if (used.Exists(static filling => filling.Key == "Hat") && !sketch.Colours.Contains('E')) sketch.Colours += 'E';
        if (sketch.Goals.Count == 0 || sketch.Goals.Count < MostGoals && pieces < 12 && dice.Next(2) == 0)
        {
            // With a Hat the last colour, E, is left out: colours stand in order, and E was added
            // at the end if it was missing.
            var colour = sketch.Colours[dice.Next(sketch.Colours.Length - (used.Exists(static filling => filling.Key == "Hat") ? 1 : 0))];
            // This makes 45 or 50 when it is the only goal, else 25 to 50 in steps of five.
            sketch.Goals.Add(($"{colour}", dice.Next(sketch.Goals.Count == 0 ? 9 : 5, 11) * 5));
        }
    }

    private void BeginFight()
    {
        sketch.Goals.Clear();
        sketch.Planes.Clear();
        // Level 127 gives 12 % 3 + 1, so Monster1, and level 137 gives Monster2. The amount is 200
        // to 440 in tens.
        sketch.Goals.Add(($"Monster{place.Level / 10 % 3 + 1}", dice.Next(20, 45) * 10));
    }

    /// <summary>Special pieces for the beginning, each with one across from it.</summary>
    private void StrewGifts()
    {
        var gifts = "HVTP"[dice.Next(4)];
        for (var (tries, left) = (0, dice.Next(1, 3)); tries < MostTries && left > 0; tries++)
        {
            // Columns 0 to 4 suffice, as the counterpart covers the other side. In column 4 of a
            // mirrored board both are the same cell, which gets one piece.
            var cell = new Cell(dice.Next(1, sketch.Height), dice.Next(5));
            var other = outline.IsTurned && !outline.IsMirrored ? new Cell(sketch.Height - 1 - cell.Row, 8 - cell.Col) : new Cell(cell.Row, 8 - cell.Col);
            if (!IsOpen(cell) || !IsOpen(other)) continue;
            sketch.Put([cell], $"{gifts}", isGroup: false);
            if (other != cell) sketch.Put([other], $"{gifts}", isGroup: false);
            left--;
        }

        bool IsOpen(Cell cell) => sketch.IsFree(cell) && !sketch.IsCovered(cell);
    }

    private string Sentence()
    {
        var words = used.Select(static filling => filling.Words).ToArray();
        var list = words.Length == 1 ? words[0] : $"{string.Join(", ", words[..^1])} and {words[^1]}";
        return $"{char.ToUpperInvariant(outline.Words[0])}{outline.Words[1..]}, with {list}.";
    }
}
