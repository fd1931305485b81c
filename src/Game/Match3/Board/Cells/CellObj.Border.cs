namespace Game;

/// <summary>The frame around the board and its larger holes: each cell draws the parts along its own sides.</summary>
public sealed partial class CellObj
{
    private const int BorderOrder = 30;

    /// <summary>From the middle of a cell to its side.</summary>
    private const float CornerSize = DataManage.GridVectorSize / 2;

    // Numbered as the sprites: left, top, right, bottom; corners begin at the upper left, with the clock.
    private static readonly string[] InteriorCorner = ["piece_a_1", "piece_a_2", "piece_a_3", "piece_a_4"];
    private static readonly string[] LineCorner = ["piece_b_1", "piece_b_2", "piece_b_3", "piece_b_4"];
    private static readonly string[] OutsideCorner = ["piece_c_1", "piece_c_2", "piece_c_3", "piece_c_4"];

    private readonly List<SceneObject> cornerList = [];

    public void InitBorder()
    {
        ClearCornerList();
        if (IsPit(Point)) (Image.Sprite, Image.Enabled) = (Sprites.Find("cell-pit"), true);
        if (IsNull()) return;

        // Outer corners, where two sides and the cell between them are open
        if (Open(-1, 0) && Open(0, 1) && Open(-1, 1)) Add(OutsideCorner[0], -1, 1);
        if (Open(1, 0) && Open(0, 1) && Open(1, 1)) Add(OutsideCorner[1], 1, 1);
        if (Open(1, 0) && Open(0, -1) && Open(1, -1)) Add(OutsideCorner[2], 1, -1);
        if (Open(-1, 0) && Open(0, -1) && Open(-1, -1)) Add(OutsideCorner[3], -1, -1);

        // Half a side each, where the frame goes on straight to the neighbour
        for (var end = -1; end <= 1; end += 2)
        {
            if (Open(0, 1) && Open(end, 1) && !Open(end, 0)) Add(LineCorner[1], end * 0.5f, 1);
            if (Open(0, -1) && Open(end, -1) && !Open(end, 0)) Add(LineCorner[3], end * 0.5f, -1);
            if (Open(-1, 0) && Open(-1, end) && !Open(0, end)) Add(LineCorner[0], -1, end * 0.5f);
            if (Open(1, 0) && Open(1, end) && !Open(0, end)) Add(LineCorner[2], 1, end * 0.5f);
        }

        // Inner corners, where the cell beyond an open side is part of the board
        if (Open(-1, 0) && !Open(-1, -1)) Add(InteriorCorner[0], -1, -1);
        if (Open(1, 0) && !Open(1, -1)) Add(InteriorCorner[1], 1, -1);
        if (Open(1, 0) && !Open(1, 1)) Add(InteriorCorner[2], 1, 1);
        if (Open(-1, 0) && !Open(-1, 1)) Add(InteriorCorner[3], -1, 1);
    }

    public void ClearCornerList()
    {
        foreach (var corner in cornerList) corner.DestroyNow();
        cornerList.Clear();
    }

    private bool Open(int right, int up) => CheckSubNull(Point.Col + right, Point.Row + up) && !IsPit(new Point(Point.Row + up, Point.Col + right));

    /// <summary>A hole of a single cell, with floor all around. A frame would make a window of it.</summary>
    private static bool IsPit(Point hole)
    {
        for (var up = -1; up <= 1; up++)
            for (var right = -1; right <= 1; right++)
                if (CheckSubNull(hole.Col + right, hole.Row + up) != (up == 0 && right == 0)) return false;
        return true;
    }

    private void Add(string sprite, float right, float up)
    {
        var corner = new SceneObject(sprite, Object) { LocalPosition = new Vector2(right, up) * CornerSize };
        var picture = corner.Add<SpriteRenderer>();
        (picture.Sprite, picture.Order) = (Sprites.Find(sprite), BorderOrder);
        cornerList.Add(corner);
    }
}
