namespace Game;

/// <summary>Watches the resting board: shows a move to whoever hesitates, and mixes the pieces when there is none.</summary>
public sealed partial class ShuffleManager : LevelComponent<ShuffleManager>
{
    private const float FirstHint = 5;
    private const float NextHint = 7;
    private const int MostHints = 5;

    /// <summary>A piece nudges this part of a cell towards where it should go.</summary>
    private const float Nudge = 1 / 20f;

    private static readonly (FindDir Side, string Line)[] Lines =
        [(FindDir.Up, "Top"), (FindDir.Down, "Bottom"), (FindDir.Right, "Right"), (FindDir.Left, "Left")];

    private readonly SwapFinder finder = new();
    private readonly List<SwapHintObj> allSwapHintObjs = [];
    private readonly List<ItemObj> hintAniItems = [];
    private double hintAt;
    private int swapIndex;
    private bool isShouldCheckShuffle;
    private bool isInitEnd;

    /// <summary>The player was asked to start the level anew; nothing is left to be done here.</summary>
    private bool isRestart;

    /// <summary>A reshuffle is under way, so nothing matches by itself.</summary>
    public bool IsShuffling { get; private set; }

    /// <summary>The moves that are shown in turn, the best first.</summary>
    public IReadOnlyList<SwapHintObj> Hints => allSwapHintObjs;

    public void InitManager()
    {
        ResetHintDelayTime(false);
        // A board that was left lies as the player knows it. Without a move it is mixed before the player's eyes.
        if (LevelDataManage.Instance.SavedBoard is null) GameStartShuffleCheck();
        // Some boards have no move even then; the first look at the resting board tells.
        isShouldCheckShuffle = isInitEnd = true;
    }

    public void OnUpdate()
    {
        if (isRestart || !isInitEnd) return;
        if (IsPlayerBusy() || !IsShuffling && IsBoardBusy())
        {
            ResetShuffle();
            return;
        }
        if (Clock.Now >= hintAt)
        {
            ResetHintDelayTime(true);
            ShowSwapHintAni();
        }
        if (!isShouldCheckShuffle || IsShuffling) return;
        isShouldCheckShuffle = false;
        if (!ShouldShuffle()) return;
        IsShuffling = true;
        Run(ShuffleDeadBoard());
    }

    /// <summary>Lets the wait for the next hint begin again.</summary>
    /// <param name="isNext">One was just shown.</param>
    public void ResetHintDelayTime(bool isNext)
    {
        CleanAllSwapHintAni();
        hintAt = Clock.Now + (isNext ? NextHint : FirstHint);
    }

    /// <summary>The board has changed: what was known of its moves no longer holds.</summary>
    public void ResetShuffle()
    {
        ResetHintDelayTime(false);
        allSwapHintObjs.Clear();
        isShouldCheckShuffle = true;
    }

    public void CleanAllSwapHintAni()
    {
        foreach (var item in hintAniItems) item.Hint.CleanItemHintAni();
        hintAniItems.Clear();
    }

    /// <summary>Ends the hint when one of the two pieces is part of it.</summary>
    public void CleanHintAniByPoint(ItemObj item, ItemObj? other)
    {
        if (hintAniItems.Contains(item) || other is not null && hintAniItems.Contains(other)) CleanAllSwapHintAni();
    }

    /// <summary>Looks for moves. True when there is nothing at all to do.</summary>
    public bool ShouldShuffle()
    {
        swapIndex = 0;
        finder.CheckSwapData();
        SetHintList();
        return finder.Found.Count == 0 && !finder.IsHaveSpecialItem;
    }

    /// <summary>What still flies will move pieces, and must find them where it aims.</summary>
    private static bool IsBoardBusy() => GameManager.Instance.CheckItemsChange() || GameManager.Instance.CheckSpecialItemChange() || GameManager.Instance.IsAnyActing();

    private static bool IsPlayerBusy() =>
        UIManager.GetNormalUICount() > 0 || GameStateManager.Instance.IsStopOperation() || GameManager.Instance.DebugMove || BoosterManager.Instance.IsBoosterSelected() || LevelTouchListener.Instance.IsTouchDisabled();

    /// <summary>Plain matches are worth a hint only when nothing better is to be had.</summary>
    private void SetHintList()
    {
        allSwapHintObjs.Clear();
        foreach (var hint in finder.Found.OrderByDescending(static hint => hint.PatternType))
        {
            if (allSwapHintObjs.Count == MostHints || hint.PatternType == PatternType.Simple && allSwapHintObjs is [{ PatternType: not PatternType.Simple }, ..]) return;
            allSwapHintObjs.Add(hint);
        }
    }

    private void ShowSwapHintAni()
    {
        if (allSwapHintObjs.Count == 0 || !GameEntry.Hints.Value) return;
        var hint = allSwapHintObjs[swapIndex++ % allSwapHintObjs.Count];
        if (hint is { OutPoint: { } to, InPoint: { } from })
        {
            foreach (var point in hint.ShapePoints) Show(point, GetSwapHintLines(hint, point), isBright: point != to, Vector2.Zero);
            Show(from, [], isBright: true, Way(from, to));
        }
        else
        {
            var (one, other) = (hint.ShapePoints[0], hint.ShapePoints[1]);
            Show(one, GetSwapHintLines(hint, one), isBright: false, Way(one, other));
            Show(other, GetSwapHintLines(hint, other), isBright: false, Way(other, one));
        }

        void Show(Point point, List<string> lines, bool isBright, Vector2 way)
        {
            if (GameManager.Instance.GetItem(point) is not { } item || hintAniItems.Contains(item)) return;
            hintAniItems.Add(item);
            item.Hint.PlayItemHintAni(lines, isBright, way * Nudge, CleanAllSwapHintAni);
        }
    }

    private static Vector2 Way(Point from, Point to) =>
        GameManager.GetPositionByRowCol(to) - GameManager.GetPositionByRowCol(from);

    /// <summary>The sides of a cell at which the shape ends. A plain three is shown without an outline.</summary>
    private static List<string> GetSwapHintLines(SwapHintObj hint, Point point)
    {
        List<string> lines = [];
        if (hint.PatternType == PatternType.Simple) return lines;
        foreach (var (side, line) in Lines)
            if (!hint.ShapePoints.Contains(point.Step(side))) lines.Add(line);
        return lines;
    }
}
