namespace Game;

/// <summary>
/// A ball of light, which takes one colour: a ray for each of its pieces, one after another, then all go at once. Together with
/// another special piece it first turns them into pieces of that kind.
/// </summary>
public partial class LightballItem : SpecialItem
{
    /// <summary>The rays are spread over this time, as long as the sound of the ball winds up.</summary>
    private const float StartAudioTime = 2.7f;

    /// <summary>The pieces go no earlier than this, however few there are.</summary>
    private const float MinAudioTime = StartAudioTime / 3;

    private const float FirstRay = 0.15f, EmptyFind = 0.3f, EndlessLock = 99999;

    private readonly List<PatternType> lastPatternType = [];
    private double startTime;
    private double lastLineFinishTime;
    private float delayCurr;
    private int matchRedCount;

    /// <summary>The pieces that rays have reached or are about to, in this order.</summary>
    protected List<ItemObj> ItemList { get; } = [];

    /// <summary>The colour that the ball takes.</summary>
    protected MatchType FindMatchType { get; private set; }

    /// <summary>What the pieces turn into, if the ball is part of a combo.</summary>
    protected PatternType CreatePatternType { get; private set; }

    /// <summary>The other piece of the combo.</summary>
    protected ItemObj? ComboSelectItem { get; private set; }

    protected override string View => "LightballItem/LightballItemObj";
    protected override ExplodeType Hit => ExplodeType.Lightball;

    /// <summary>So long the ball goes on looking when there is no piece for it.</summary>
    protected virtual float DelayMax => 0.6f;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.Lightball, 1.67f, createItemType);

    public override void WaitExplode(ExplodeData data)
    {
        if (data.ExplodeType == ExplodeType.Touch && FindMaxMatch() == MatchType.None)
        {
            GameUI.Instance.AddMove(1);
            ItemObj.ItemState = ItemState.Normal;
            return;
        }
        if (data.ExplodeType == ExplodeType.Lightball)
        {
            DestroyAnimPoolObject();
            ItemObj.ExplodeEnd(0, true);
            return;
        }
        if (data.MatchType != MatchType.None) SetFindMatchType(data.MatchType);
        PlayExplodeFX(ExplodeType.Lightball);
        StartFindMatchItem();
    }

    public override void ComboExplode(ComboType comboType, ItemObj selectItem, bool isWater)
    {
        ItemObj.ItemState = ItemState.Explode;
        IsHaveWater = isWater;
        CreatePatternType = comboType switch
        {
            ComboType.LightballTnt => PatternType.LShaped,
            ComboType.LightballPlane => PatternType.Plane,
            ComboType.LightballRocket => PatternType.Vertical,
            _ => PatternType.None
        };
        ComboSelectItem = selectItem;
        selectItem.SetLightballLock(true);
        PlayExplodeFX(ExplodeType.Lightball);
        StartFindMatchItem();
    }

    protected void StartFindMatchItem()
    {
        CurrPoint = ItemObj.GetPointByLocalVec();
        GameManager.Instance.SetLockGridObj(CurrPoint, EndlessLock);
        if (FindMatchType == MatchType.None) SetFindMatchType(MatchType.None);
        startTime = Clock.Now;
        PlayStartSound();
        LevelTouchListener.Instance.DisableTouch();
        GameManager.Instance.Run(FindNextExplodeItem(FirstRay));
    }

    /// <param name="matchType">None takes the colour of which there is most.</param>
    protected void SetFindMatchType(MatchType matchType)
    {
        FindMatchType = matchType == MatchType.None ? FindMaxMatch() : matchType;
        if (FindMatchType == MatchType.None) return;
        GameManager.Instance.AddLightballLineMatchType(FindMatchType);
        MatchManager.Instance.AddIgnoreMatch(FindMatchType);
    }

    /// <summary>All rays are out. True when the ball goes on with another colour.</summary>
    protected virtual bool IsNextSweep() => false;

    /// <summary>Other balls may take the colour again, and its pieces match.</summary>
    protected void ReleaseColour()
    {
        GameManager.Instance.RemoveLightballLineMatchType(FindMatchType);
        MatchManager.Instance.DelIgnoreMatch(FindMatchType);
        GameTaskManager.Instance.AddTaskBookByVec(ItemObj.Object.Position, matchRedCount);
        matchRedCount = 0;
    }

    private Steps FindNextExplodeItem(float delay)
    {
        yield return delay;
        var distance = 0f;
        bool isFound;
        do
        {
            var target = FindExplodeItem();
            isFound = target is not null;
            if (target is not null)
            {
                distance = GetDistance(target);
                Take(target, distance / DataManage.SpeedLightballLine);
                if (GetAllMatchCount(FindMatchType) is > 0 and var left) yield return GetRayInterval(left);
                continue;
            }
            delayCurr += EmptyFind;
            // A colour may have come up by now.
            if (FindMatchType == MatchType.None && DelayMax > 0) SetFindMatchType(MatchType.None);
            yield return EmptyFind;
        }
        while (isFound || IsCanMatch(FindMatchType) || delayCurr < DelayMax);

        var allExplodeDelay = GetExplodeDelay(distance);
        if (IsNextSweep()) yield break;
        yield return Math.Max(allExplodeDelay - DataManage.TimeLightballLineDelay, 0);
        GameManager.Instance.SetUnLockGridObj(CurrPoint);
        SetAllItemExplode();
    }

    private void Take(ItemObj target, float moveTime)
    {
        target.SetLightballLock(true);
        ItemList.Add(target);
        if (target.GetMatchType() == MatchType.Red) matchRedCount++;
        CloneBallLine(target.Point, moveTime);
        GameManager.Instance.Run(SetItemPlayAni(target, moveTime));
        lastLineFinishTime = Math.Max(lastLineFinishTime, Clock.Now + moveTime * 2 + DataManage.TimeLightballLineDelay);
    }

    /// <summary>The rays that are still to come share the time that is left.</summary>
    private float GetRayInterval(int left)
    {
        var time = StartAudioTime - (Clock.Now - startTime) - GetLineTimeByDistance(GetMaxDistance(FindMatchType));
        return Math.Min((float)time / left, DataManage.TimeLightballMaxFindDelay);
    }

    private float GetExplodeDelay(float lastDistance)
    {
        if (ItemList.Count == 0) return 0;
        var delay = Math.Max(GetLineTimeByDistance(lastDistance), lastLineFinishTime - Clock.Now);
        return (float)Math.Max(delay, MinAudioTime - (Clock.Now - startTime));
    }

    /// <summary>A ray reaches its piece.</summary>
    private Steps SetItemPlayAni(ItemObj item, float delay)
    {
        yield return delay;
        if (!item.IsLightballLock) yield break;
        if (CreatePatternType != PatternType.None) Change(item);
        item.ExplodeByLightball();
    }

    private void Change(ItemObj item)
    {
        if (CreatePatternType is PatternType.Vertical or PatternType.Horizontal)
            item.ChangeItemByPatternType(NextDirection(), DataManage.Instance.GetExplodeIndex(), true);
        else
            item.ChangeItemByPatternType(CreatePatternType, GetComboIndex(), true);
        if (CreatePatternType == PatternType.Plane) GameTaskManager.Instance.AddTaskPlaneCount(item);
    }

    /// <summary>All pieces that the ball changes share one explosion, so that each cell feels only one of them.</summary>
    protected virtual int GetComboIndex() => ComboSelectItem!.Item.ExplodeIndex;

    /// <summary>By lot, but never three rockets in a row with one direction.</summary>
    private PatternType NextDirection()
    {
        var next = lastPatternType is [.., var a, var b] && a == b
            ? a == PatternType.Vertical ? PatternType.Horizontal : PatternType.Vertical
            : Dice.Range(0, 2) == 0 ? PatternType.Vertical : PatternType.Horizontal;
        lastPatternType.Add(next);
        return next;
    }
}
