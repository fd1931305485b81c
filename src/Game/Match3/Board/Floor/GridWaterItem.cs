namespace Game;

/// <summary>Water on the floor: four quarters, and an edge wherever the next cell is dry.</summary>
public sealed class GridWaterItem : Component
{
    // The water itself
    public SceneObject BottomImgLeftTop = null!, BottomImgLeftBot = null!, BottomImgRightTop = null!, BottomImgRightBot = null!;

    // Where the shore goes around a dry corner, and where the water ends in a corner of its own
    public SceneObject InsideLeftTop = null!, InsideLeftBot = null!, InsideRightTop = null!, InsideRightBot = null!;
    public SceneObject CornerLeftTop = null!, CornerLeftBot = null!, CornerRightTop = null!, CornerRightBot = null!;

    // Straight shores: the half beside a corner, or a whole side
    public SceneObject HalfLineTopLeft = null!, HalfLineTopRight = null!, HalfLineBotLeft = null!, HalfLineBotRight = null!;
    public SceneObject HalfLineRightTop = null!, HalfLineRightBot = null!, HalfLineLeftTop = null!, HalfLineLeftBot = null!;
    public SceneObject LineLeft = null!, LineRight = null!, LineTop = null!, LineBot = null!;

    // To water that touches only at the corner
    public SceneObject ConnectLeftTop = null!, ConnectRightTop = null!;

    private Point point;

    public void Init(Point point)
    {
        this.point = point;
        RefreshSprites();
    }

    public void RefreshSprites()
    {
        bool left = IsDry(-1, 0), right = IsDry(1, 0), top = IsDry(0, 1), bot = IsDry(0, -1);
        bool leftTop = left && top, rightTop = right && top, leftBot = left && bot, rightBot = right && bot;

        ShowQuarter(BottomImgLeftTop, CornerLeftTop, InsideLeftTop, leftTop, !left && !top && IsDry(-1, 1));
        ShowQuarter(BottomImgRightTop, CornerRightTop, InsideRightTop, rightTop, !right && !top && IsDry(1, 1));
        ShowQuarter(BottomImgLeftBot, CornerLeftBot, InsideLeftBot, leftBot, !left && !bot && IsDry(-1, -1));
        ShowQuarter(BottomImgRightBot, CornerRightBot, InsideRightBot, rightBot, !right && !bot && IsDry(1, -1));

        Show(ConnectLeftTop, leftTop && !IsDry(-1, 1));
        Show(ConnectRightTop, rightTop && !IsDry(1, 1));

        Show(HalfLineTopRight, leftTop && !rightTop);
        Show(HalfLineLeftBot, leftTop && !leftBot);
        Show(HalfLineTopLeft, rightTop && !leftTop);
        Show(HalfLineRightBot, rightTop && !rightBot);
        Show(HalfLineBotLeft, rightBot && !leftBot);
        Show(HalfLineRightTop, rightBot && !rightTop);
        Show(HalfLineLeftTop, leftBot && !leftTop);
        Show(HalfLineBotRight, leftBot && !rightBot);

        Show(LineRight, right && !top && !bot);
        Show(LineLeft, left && !top && !bot);
        Show(LineTop, top && !right && !left);
        Show(LineBot, bot && !right && !left);
    }

    private static void Show(SceneObject part, bool isShow) => part.SetActiveOptimize(isShow);

    private static void ShowQuarter(SceneObject water, SceneObject corner, SceneObject inside, bool isCorner, bool isInside)
    {
        Show(corner, isCorner);
        Show(inside, isInside);
        Show(water, !isCorner && !isInside);
    }

    private bool IsDry(int right, int up) =>
        GameManager.Instance.GetGridObj(new Point(point.Row + up, point.Col + right)) is not { } next || next.IsNullGrid() || !next.CheckGridHaveWaterView();
}
