namespace Game;

public sealed partial class ShuffleManager
{
    private const float StartDelay = 0.5f;

    /// <summary>Units per second of the piece with the longest way.</summary>
    private const float ShuffleSpeed = 12;

    private const float ShortestFlight = 0.6f;

    /// <summary>After as many reshuffles in a row that found no move, the level has to begin anew.</summary>
    private const int MostDeadTimes = 3;

    private static readonly ShuffleShape[] Shapes = ShuffleShape.All();

    private readonly List<ItemObj> allItemObjs = [];
    private readonly List<Point> allItemPoints = [];
    private readonly List<(ItemObj Item, Point Point)> places = [];
    private int deadTimes;

    /// <summary>Mixes the pieces because the player asked for it, as soon as the board rests. False when that is already happening.</summary>
    public bool ShuffleByBooster()
    {
        if (IsShuffling) return false;
        IsShuffling = true;
        LevelTouchListener.Instance.DisableTouch();
        Run(ShuffleWhenQuiet());
        return true;
    }

    private Steps ShuffleWhenQuiet()
    {
        while (IsBoardBusy()) yield return Wait.Frame;
        yield return Wait.For(Shuffle(isBooster: true));
    }

    private Steps ShuffleDeadBoard()
    {
        yield return StartDelay;
        if (!IsBoardBusy())
        {
            yield return Wait.For(Shuffle(isBooster: false));
            yield break;
        }
        // The player was faster. The board may rest again before anybody else notices that it has changed.
        IsShuffling = false;
        ResetShuffle();
    }

    private Steps Shuffle(bool isBooster)
    {
        LevelTouchListener.Instance.DisableTouch();
        InitAllMatchItem();
        CountDeadTimes(PlaceMove(), isBooster);
        PlaceRest();
        yield return FlyToPlaces() + 0.2f;
        IsShuffling = false;
        LevelTouchListener.Instance.EnableTouch();
        ResetHintDelayTime(false);
        GameStateManager.Instance.CheckSaveBoardData();
    }

    /// <summary>A level never starts without a move: its pieces change places, and colours where they must.</summary>
    private void GameStartShuffleCheck()
    {
        if (!ShouldShuffle()) return;
        InitAllMatchItem();
        PlaceMove();
        // Colours are chosen by what lies around, and that is only what has its new place.
        foreach (var place in places) GameManager.Instance.SetItemNullByPoint(place.Point);
        foreach (var point in allItemPoints) GameManager.Instance.SetItemNullByPoint(point);
        foreach (var (item, point) in places) PutDown(item, point);
        foreach (var point in allItemPoints)
        {
            var key = ItemManager.Instance.GetRandomItem(point.Row, point.Col, "", true);
            var item = allItemObjs.Find(item => item.GetKey() == key) ?? Dice.Pick(allItemObjs);
            if (item.GetKey() != key) item.ChangeItemMatchType(key);
            allItemObjs.Remove(item);
            PutDown(item, point);
        }
        ShouldShuffle();

        static void PutDown(ItemObj item, Point point)
        {
            item.SwapPoint(point);
            item.ShuffleAni([GameManager.GetPositionByRowCol(point)], 0);
        }
    }

    /// <summary>Light balls stay where they are; all other pieces that can be moved take part.</summary>
    private void InitAllMatchItem()
    {
        allSwapHintObjs.Clear();
        allItemObjs.Clear();
        allItemPoints.Clear();
        places.Clear();
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (item is null || !item.IsMatchItem(false) && (!item.IsSpecialItem() || item.GetItemType() == ItemType.Lightball)) continue;
            allItemObjs.Add(item);
            allItemPoints.Add(item.Point);
        }
    }

    /// <summary>Chooses places for three alike so that one swap brings them in line. False when the board has room for no such shape.</summary>
    private bool PlaceMove()
    {
        var shape = FindShape();
        var colour = CheckMatchCount();
        if (colour == MatchType.None) return false;
        foreach (var point in shape)
        {
            var item = allItemObjs.Find(item => item.GetMatchType() == colour)!;
            allItemObjs.Remove(item);
            allItemPoints.Remove(point);
            places.Add((item, point));
        }
        if (shape.Length == 0) EngineLog.Info("没有符合条件模板");
        return shape.Length > 0;
    }

    private Point[] FindShape()
    {
        var left = allItemObjs.FindAll(static item => item.IsMatchItem(false));
        while (left.Count > 0)
        {
            var drawn = Dice.Range(0, left.Count);
            foreach (var shape in Shapes)
                if (shape.At(left[drawn].Point) is { } points) return points;
            left.RemoveAt(drawn);
        }
        return [];
    }

    /// <summary>The commonest colour. When there are fewer than three of it, others take it on. None on a board without plain pieces.</summary>
    private MatchType CheckMatchCount()
    {
        var plain = allItemObjs.FindAll(static item => item.IsMatchItem(false));
        if (plain.Count == 0) return MatchType.None;
        var most = plain.GroupBy(static item => item.GetMatchType()).OrderByDescending(static group => group.Count()).ThenBy(static group => group.Key).First();
        var (colour, key) = (most.Key, most.First().GetKey());
        foreach (var item in plain.Where(item => item.GetMatchType() != colour).Take(3 - most.Count()).ToArray()) item.ChangeItemMatchType(key);
        return colour;
    }

    private void PlaceRest()
    {
        foreach (var point in allItemPoints)
        {
            var drawn = Dice.Range(0, allItemObjs.Count);
            // Everybody moves, unless nobody else is left to take the place.
            if (allItemObjs[drawn].Point == point) drawn = (drawn + 1) % allItemObjs.Count;
            places.Add((allItemObjs[drawn], point));
            allItemObjs.RemoveAt(drawn);
        }
    }

    /// <summary>All set off together and arrive together. Answers the seconds that this takes.</summary>
    private float FlyToPlaces()
    {
        // Nothing on the board may be loose any more.
        var farthest = places.Select(static place => Vector2.Distance(place.Item.Object.LocalPosition, GameManager.GetPositionByRowCol(place.Point))).DefaultIfEmpty().Max();
        var seconds = Math.Max(farthest / ShuffleSpeed, ShortestFlight);
        foreach (var (item, point) in places)
        {
            var (start, end) = (item.Object.LocalPosition, GameManager.GetPositionByRowCol(point));
            var swing = (end - start) / ShuffleSpeed;
            item.SwapPoint(point);
            item.ShuffleAni([start - AtMost(swing, 0.28f), end + AtMost(swing, 0.35f), end], seconds);
        }
        return seconds;

        static Vector2 AtMost(Vector2 way, float length) => way.Length() > length ? Vector2.Normalize(way) * length : way;
    }

    private void CountDeadTimes(bool hasMove, bool isBooster)
    {
        if (hasMove) deadTimes = 0;
        else if (!isBooster) deadTimes++;
        if (deadTimes < MostDeadTimes) return;
        isRestart = true;
        LevelMoments.Stuck.Happen();
    }
}
