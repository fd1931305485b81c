/*
 * Picks random pictures for the outline parts once, on creation, while RefreshSprites works out
 * from the neighbouring cells which edges are open. A change beside this cell therefore needs a
 * new refresh, which keeps the pictures.
 */
namespace Game;

/// <summary>Honey that looks like it: what lies side by side runs together into one patch.</summary>
public sealed class HoneyItem() : HoneyCover("HoneyItem/FX/fx_honey_")
{
    private const string Pictures = "StaticItems-HoneyItem-";

    public override void RefreshSprites() => Get<PatchOutline>()!.Refresh(IsBare);

    protected override void Created()
    {
        var edge = Get<PatchOutline>()!;
        Vary("inside_corner0", 2, edge.InsideLeftTop, edge.InsideLeftBot, edge.InsideRightTop, edge.InsideRightBot);
        Vary("corner_side0", 2, edge.HalfLineTopLeft, edge.HalfLineTopRight, edge.HalfLineBotLeft, edge.HalfLineBotRight,
            edge.HalfLineRightTop, edge.HalfLineRightBot, edge.HalfLineLeftTop, edge.HalfLineLeftBot);
        Vary("side0", 4, edge.LineLeft, edge.LineRight, edge.LineTop, edge.LineBot);
    }

    private static void Vary(string picture, int shapes, params ReadOnlySpan<SceneObject> parts)
    {
        // The upper bound of Dice.Range is exclusive: 4 shapes of side0 give side01 to side04.
        foreach (var part in parts) part.Get<SpriteRenderer>()!.Sprite = Sprites.Find($"{Pictures}{picture}{Dice.Range(1, shapes + 1)}");
    }

    private bool IsBare(int right, int up)
    {
        // From row 3, column 4, IsBare(1, 0) looks at row 3, column 5. A neighbour with no cover
        // counts as bare too.
        var next = new Point(Point.Row + up, Point.Col + right);
        return GameManager.Instance.GetTopObj(next) is not { TopsKey: TopItemType.Honey } || GameManager.Instance.IsNullCell(next);
    }
}
