namespace Game;

/// <summary>
/// What a cell shows of the outline around its group. Each quarter of the cell is one of five pictures: in the midst of the group, at
/// one of two sides, around a corner, or where the outline turns inwards.
/// </summary>
public sealed class CustomShape : Component
{
    private static readonly (int Right, int Up)[] Ways = [(-1, 1), (1, 1), (-1, -1), (1, -1)];

    public SpriteRenderer LeftTop = null!, RightTop = null!, LeftBottom = null!, RightBottom = null!;

    /// <summary>They are drawn for the left side.</summary>
    public SpriteSet Pictures { get; set; } = null!;

    /// <param name="isMember">The cell belongs to the group. It is asked for places beyond the board too.</param>
    public void Refresh(Point point, Predicate<Point> isMember)
    {
        SpriteRenderer[] quarters = [LeftTop, RightTop, LeftBottom, RightBottom];
        var upwards = LevelDataManage.Instance.Upwards;
        for (var i = 0; i < quarters.Length; i++)
        {
            var (right, up) = Ways[i];
            var shape = (Has(right, 0), Has(0, up)) switch
            {
                (false, false) => "corner",
                (false, true) => "side",
                (true, false) => "edge",
                _ => Has(right, up) ? "fill" : "inside"
            };
            quarters[i].Sprite = Pictures.Find($"-{shape}-{(up > 0 ? "top" : "bottom")}");
        }

        bool Has(int right, int up) => isMember(new Point(point.Row + up * upwards, point.Col + right));
    }
}
