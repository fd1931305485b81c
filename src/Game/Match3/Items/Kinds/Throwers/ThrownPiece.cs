namespace Game;

/// <summary>
/// Something that flies through the air and lands on the board, where it takes the place of a plain piece or fills an empty cell.
/// Until it is there that place waits for it.
/// </summary>
public class ThrownPiece : PoolObject
{
    private const float Rise = 2, LandingTime = 0.1f, GivingWayTime = 0.15f;
    private const int Segments = 30;

    /// <summary>It lands as hard as a piece that fell so far.</summary>
    private const int LandingRows = 4;

    /// <summary>What it is when it has landed. A plain piece is a pink one.</summary>
    public ItemType Kind
    {
        get;
        set => field = DataManage.GetKeyByItemType(value, MatchType.Pink) != DataManage.AnyPiece
            ? value
            : throw new ArgumentException($"{nameof(DataManage.GetKeyByItemType)} has no code for it");
    } = ItemType.Match;

    /// <summary>Units a second, within limits for the time in the air.</summary>
    public float Speed { get; set; } = 15;
    public float Shortest { get; set; } = 0.7f;
    public float Longest { get; set; } = 3;

    /// <summary>How large it leaves whoever throws it. It lands at its own size.</summary>
    public float StartSize { get; set; } = 0.5f;

    public AudioKey Sound { get; set; }

    /// <summary>How many sounds there are to choose from; 0 for a single one without a number.</summary>
    public int Sounds { get; set; }

    /// <summary>Throws one, unless there is no place for it just now.</summary>
    /// <param name="landed">Called when it is gone from the air, wherever it went.</param>
    public static bool Throw(string template, Vector2 from, Action? landed = null)
    {
        var thrown = (ThrownPiece)SceneObjectPool.GetPoolObject(template, GameManager.Instance.FXParent);
        thrown.Object.LocalPosition = from;
        if (thrown.FindTarget() is { } target)
        {
            thrown.Run(thrown.Fly(target, landed));
            return true;
        }
        SceneObjectPool.DestroyPoolObject(thrown);
        return false;
    }

    /// <summary>A plain piece, or where there is none an empty cell.</summary>
    protected virtual Point? FindTarget() =>
        Pick(static grid => grid.GetItemObj()?.IsCanChangeType() ?? false) ?? Pick(static grid => grid.IsCanFly());

    /// <summary>False when the place isn't any more what it was.</summary>
    protected virtual bool TryLand(Point target)
    {
        var key = DataManage.GetKeyByItemType(Kind, MatchType.Pink);
        if (GameManager.Instance.GetItem(target) is not { } item)
        {
            item = ItemManager.Instance.InstantiateItem(target.Row, target.Col, key);
            GameManager.Instance.SetItemObj(target, item);
        }
        else if (item.GetItemType() == ItemType.Match && item.ItemState == ItemState.Normal) item.ChangeItemByItemType(Kind, false, MatchType.Pink);
        else return false;
        // A special piece springs up out of its flash. Others have been seen at their size, and land with it.
        if (item.IsSpecialItem()) item.SpecialItemCreateAni();
        else item.ArriveEndAni(FallType.FlyEnd, LandingRows);
        return true;
    }

    /// <summary>It is nearly there: what it lands on shrinks beneath it.</summary>
    protected virtual void GiveWay(Point target)
    {
        if (GameManager.Instance.GetItem(target) is { ItemState: ItemState.Normal } item && item.GetItemType() == ItemType.Match) item.PlayChangeItemAni(GivingWayTime);
    }

    /// <summary>There is no place left for it.</summary>
    protected virtual void Lost() { }

    protected static Point? Pick(Predicate<GridObj> isGood)
    {
        List<Point> places = [];
        foreach (var grid in GameManager.Instance.GridObjs)
            if (isGood(grid!)) places.Add(grid!.Point);
        return places.Count > 0 ? Dice.Pick(places) : null;
    }

    private Steps Fly(Point target, Action? landed)
    {
        var upwards = LevelDataManage.Instance.Upwards;
        Object.LocalScale = new Vector2(1, upwards) * StartSize;
        for (Point? next = target; next is { } place;)
        {
            var (start, end) = (Object.LocalPosition, GameManager.GetPositionByRowCol(place));
            var seconds = Math.Clamp(Vector2.Distance(start, end) / Speed, Shortest, Longest);
            GameManager.Instance.GetItem(place)?.LockItem(seconds + LandingTime);
            GameManager.Instance.SetLockGridObj(place, seconds + LandingTime);
            var top = new Vector2((start.X + end.X) / 2, upwards * (Math.Max(upwards * start.Y, upwards * end.Y) + Rise));
            Object.ScaleTo(new Vector2(1, upwards), seconds / 2);
            var flight = Object.MoveLocalAlong(Ways.Bezier(start, top, end, Segments), seconds);
            yield return seconds - GivingWayTime;
            GiveWay(place);
            yield return Wait.For(flight);
            next = null;
            if (!TryLand(place) && (next = FindTarget()) is null) Lost();
        }
        AudioPlayManager.PlaySFX2D(Sound, Sounds > 0 ? $"{Dice.Range(1, Sounds + 1)}" : "");
        SceneObjectPool.DestroyPoolObject(this);
        landed?.Invoke();
    }
}
