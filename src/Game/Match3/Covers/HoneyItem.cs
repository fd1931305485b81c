namespace Game;

/// <summary>
/// A cover that does what a cloud does, but looks like honey: what lies side by side runs together into one patch.
/// </summary>
public sealed class HoneyItem : TopItem
{
    private const string Pictures = "StaticItems-HoneyItem-";

    public override bool IsCanFall() => true;
    public override bool IsCanCross() => true;
    public override bool IsCanExplodeWithSideExplode() => true;
    public override void RefreshSprites() => Get<PatchOutline>()!.Refresh(IsBare);

    public override void OnTapItem()
    {
        ShowFX("HoneyItem/FX/fx_honey_click");
        AudioPlayManager.PlaySFX2D(AudioKey.Common_tap_2);
    }

    public override void TryExplode(ExplodeType explodeType)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Honey_clear);
        ShowFX("HoneyItem/FX/fx_honey_explode");
        TopObj.CleanTopData();
    }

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
        foreach (var part in parts) part.Get<SpriteRenderer>()!.Sprite = Sprites.Find($"{Pictures}{picture}{Dice.Range(1, shapes + 1)}");
    }

    private bool IsBare(int right, int up)
    {
        var next = new Point(Point.Row + up, Point.Col + right);
        return GameManager.Instance.GetTopObj(next) is not { TopsKey: TopItemType.Honey } || GameManager.Instance.IsNullCell(next);
    }
}
