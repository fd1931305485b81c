namespace Game;

/// <summary>
/// One cell of what lies over several and looks like one patch, such as water: four quarters, and an edge wherever the next cell has
/// nothing of it.
/// </summary>
public sealed class PatchOutline : Component
{
    // The patch itself
    public SceneObject BottomImgLeftTop = null!, BottomImgLeftBot = null!, BottomImgRightTop = null!, BottomImgRightBot = null!;

    // Where the edge goes around a bare corner, and where the patch ends in a corner of its own
    public SceneObject InsideLeftTop = null!, InsideLeftBot = null!, InsideRightTop = null!, InsideRightBot = null!;
    public SceneObject CornerLeftTop = null!, CornerLeftBot = null!, CornerRightTop = null!, CornerRightBot = null!;

    // Straight edges: the half beside a corner, or a whole side
    public SceneObject HalfLineTopLeft = null!, HalfLineTopRight = null!, HalfLineBotLeft = null!, HalfLineBotRight = null!;
    public SceneObject HalfLineRightTop = null!, HalfLineRightBot = null!, HalfLineLeftTop = null!, HalfLineLeftBot = null!;
    public SceneObject LineLeft = null!, LineRight = null!, LineTop = null!, LineBot = null!;

    // To a part that touches only at the corner
    public SceneObject ConnectLeftTop = null!, ConnectRightTop = null!;

    /// <param name="isBare">Tells of a cell so far to the right and so far up whether there is nothing of it.</param>
    public void Refresh(Func<int, int, bool> isBare)
    {
        bool left = isBare(-1, 0), right = isBare(1, 0), top = isBare(0, 1), bot = isBare(0, -1);
        bool leftTop = left && top, rightTop = right && top, leftBot = left && bot, rightBot = right && bot;

        ShowQuarter(BottomImgLeftTop, CornerLeftTop, InsideLeftTop, leftTop, !left && !top && isBare(-1, 1));
        ShowQuarter(BottomImgRightTop, CornerRightTop, InsideRightTop, rightTop, !right && !top && isBare(1, 1));
        ShowQuarter(BottomImgLeftBot, CornerLeftBot, InsideLeftBot, leftBot, !left && !bot && isBare(-1, -1));
        ShowQuarter(BottomImgRightBot, CornerRightBot, InsideRightBot, rightBot, !right && !bot && isBare(1, -1));

        Show(ConnectLeftTop, leftTop && !isBare(-1, 1));
        Show(ConnectRightTop, rightTop && !isBare(1, 1));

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

    private static void ShowQuarter(SceneObject fill, SceneObject corner, SceneObject inside, bool isCorner, bool isInside)
    {
        Show(corner, isCorner);
        Show(inside, isInside);
        Show(fill, !isCorner && !isInside);
    }
}
