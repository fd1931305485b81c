/*
 * Draws the floor water of one cell so that its edges fit the cells around it. Init stores the
 * point and calls RefreshSprites, which asks IsDry about the neighbours and switches the sprites
 * through Show and ShowQuarter. Nothing about the neighbours is kept, so RefreshSprites has to run
 * again when water beside or diagonal to the cell changes.
 */
namespace Game;

/// <summary>Water on the floor: four quarters, and an edge wherever the next cell is dry.</summary>
public sealed class GridWaterItem : Component
{
    // The water itself
    public SceneObject bottomImg_left_top = null!, bottomImg_left_bot = null!, bottomImg_right_top = null!, bottomImg_right_bot = null!;

    // Where the shore goes around a dry corner, and where the water ends in a corner of its own
    public SceneObject inside_left_top = null!, inside_left_bot = null!, inside_right_top = null!, inside_right_bot = null!;
    public SceneObject corner_left_top = null!, corner_left_bot = null!, corner_right_top = null!, corner_right_bot = null!;

    // Straight shores: the half beside a corner, or a whole side
    public SceneObject half_line_top_left = null!, half_line_top_right = null!, half_line_bot_left = null!, half_line_bot_right = null!;
    public SceneObject half_line_right_top = null!, half_line_right_bot = null!, half_line_left_top = null!, half_line_left_bot = null!;
    public SceneObject line_left = null!, line_right = null!, line_top = null!, line_bot = null!;

    // To water that touches only at the corner
    public SceneObject connect_left_top = null!, connect_right_top = null!;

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

        // A corner needs both sides dry, an inner shore both sides wet and the diagonal dry, so a
        // quarter never gets both.
        ShowQuarter(bottomImg_left_top, corner_left_top, inside_left_top, leftTop, !left && !top && IsDry(-1, 1));
        ShowQuarter(bottomImg_right_top, corner_right_top, inside_right_top, rightTop, !right && !top && IsDry(1, 1));
        ShowQuarter(bottomImg_left_bot, corner_left_bot, inside_left_bot, leftBot, !left && !bot && IsDry(-1, -1));
        ShowQuarter(bottomImg_right_bot, corner_right_bot, inside_right_bot, rightBot, !right && !bot && IsDry(1, -1));

        // Of two cells that touch only diagonally, the lower one draws the link at its top corner,
        // so the bottom corners need none.
        Show(connect_left_top, leftTop && !IsDry(-1, 1));
        Show(connect_right_top, rightTop && !IsDry(1, 1));

        // A corner covers half of each side it joins, and a half line continues it. With only left
        // and top dry, corner_left_top goes with half_line_top_right and half_line_left_bot.
        Show(half_line_top_right, leftTop && !rightTop);
        Show(half_line_left_bot, leftTop && !leftBot);
        Show(half_line_top_left, rightTop && !leftTop);
        Show(half_line_right_bot, rightTop && !rightBot);
        Show(half_line_bot_left, rightBot && !leftBot);
        Show(half_line_right_top, rightBot && !rightTop);
        Show(half_line_left_top, leftBot && !leftTop);
        Show(half_line_bot_right, leftBot && !rightBot);

        // A whole line needs both ends free of corners: dry cells only at left and right give
        // line_left and line_right.
        Show(line_right, right && !top && !bot);
        Show(line_left, left && !top && !bot);
        Show(line_top, top && !right && !left);
        Show(line_bot, bot && !right && !left);
    }

    private static void Show(SceneObject part, bool isShow) => part.SetActiveOptimize(isShow);

    private static void ShowQuarter(SceneObject water, SceneObject corner, SceneObject inside, bool isCorner, bool isInside)
    {
        Show(corner, isCorner);
        Show(inside, isInside);
        Show(water, !isCorner && !isInside);
    }

    /// <summary>
    /// Rows grow upwards and columns to the right. A cell without a grid object counts as dry, so
    /// water gets a shore there too.
    /// </summary>
    private bool IsDry(int right, int up) =>
        GameManager.Instance.GetGridObj(new Point(point.row + up, point.col + right)) is not { } next || next.IsNullGrid() || !next.CheckGrideHaveWaterView();
}
