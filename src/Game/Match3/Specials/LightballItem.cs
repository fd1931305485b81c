namespace Game;

/// <summary>
/// A ball of light, which takes one colour: a ray for each of its pieces, one after another, then all go at once. Together with
/// another special piece it first turns them into pieces of that kind.
/// </summary>
public partial class LightballItem : SpecialItem
{
    /// <summary>The rays are spread over this time, as long as the sound of the ball winds up.</summary>
    private const float startAudioTime = 2.7f;

    /// <summary>The pieces go no earlier than this, however few there are.</summary>
    private const float minAudioTime = startAudioTime / 3;

    private const float FirstRay = 0.15f, EmptyFind = 0.3f, EndlessLock = 99999;

    private readonly List<PatternType> lastPatternType = [];
    private double startTime;
    private double lastLineFinshTime;
    private float delayCurr;
    private int matchRedCount;

    /// <summary>The pieces that rays have reached or are about to, in this order.</summary>
    protected List<ItemObj> itemList { get; } = [];

    /// <summary>The colour that the ball takes.</summary>
    protected MatchType findMatchType { get; private set; }

    /// <summary>What the pieces turn into, if the ball is part of a combo.</summary>
    protected PatternType createPatterType { get; private set; }

    /// <summary>The other piece of the combo.</summary>
    protected ItemObj? comboSelectItem { get; private set; }

    protected override string View => "LightballItem/LightballItemObj";
    protected override ExplodeType Hit => ExplodeType.Lightball;

    /// <summary>So long the ball goes on looking when there is no piece for it.</summary>
    protected virtual float delayMax => 0.6f;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.Lightball, 1.67f, createItemType);

    public override void WaitExplode(ExplodeData data)
    {
        if (data.explodeType == ExplodeType.Touch && FindMaxMatch() == MatchType.None)
        {
            GameUI.Instance.AddMove(1);
            itemObj.itemState = ItemState.Normal;
            return;
        }
        if (data.explodeType == ExplodeType.Lightball)
        {
            DestroyAnimPoolObject();
            itemObj.ExplodeEnd(0, true);
            return;
        }
        if (data.matchType != MatchType.None) SetFindMatchType(data.matchType);
        PlayExplodeFX(ExplodeType.Lightball);
        StartFindMatchItem();
    }

    public override void ComboExplode(ComboType comboType, ItemObj selectItem, bool isWater)
    {
        itemObj.itemState = ItemState.Explode;
        isHaveWater = isWater;
        createPatterType = comboType switch
        {
            ComboType.LightballTnt => PatternType.LShaped,
            ComboType.LightballPlane => PatternType.Plane,
            ComboType.LightballRocket => PatternType.Vertical,
            _ => PatternType.None
        };
        comboSelectItem = selectItem;
        selectItem.SetLightballLock(true);
        PlayExplodeFX(ExplodeType.Lightball);
        StartFindMatchItem();
    }

    protected void StartFindMatchItem()
    {
        currPoint = itemObj.GetPointByLocalVec();
        GameManager.Instance.SetLockGridObj(currPoint, EndlessLock);
        if (findMatchType == MatchType.None) SetFindMatchType(MatchType.None);
        startTime = Clock.Now;
        PlayStartSound();
        LevelTouchListener.Instance.DisableTouch();
        GameManager.Instance.Run(FindNextExplodeItem(FirstRay));
    }

    /// <param name="matchType">None takes the colour of which there is most.</param>
    protected void SetFindMatchType(MatchType matchType)
    {
        findMatchType = matchType == MatchType.None ? FindMaxMatch() : matchType;
        if (findMatchType == MatchType.None) return;
        GameManager.Instance.AddLightballLineMatchType(findMatchType);
        MatchManager.Instance.AddIgnorMatch(findMatchType);
    }

    /// <summary>All rays are out. True when the ball goes on with another colour.</summary>
    protected virtual bool IsNextSweep() => false;

    /// <summary>Other balls may take the colour again, and its pieces match.</summary>
    protected void ReleaseColour()
    {
        GameManager.Instance.RemoveLightballLineMatchType(findMatchType);
        MatchManager.Instance.DelIgnorMatch(findMatchType);
        GameTaskManager.Instance.AddTaskBookByVec(itemObj.Object.Position, matchRedCount, false);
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
                Take(target, distance / DataManage.SPEED_LIGHTBALL_LINE);
                if (GetAllMatchCount(findMatchType) is > 0 and var left) yield return GetRayInterval(left);
                continue;
            }
            delayCurr += EmptyFind;
            // A colour may have come up by now.
            if (findMatchType == MatchType.None && delayMax > 0) SetFindMatchType(MatchType.None);
            yield return EmptyFind;
        }
        while (isFound || IsCanMatch(findMatchType) || delayCurr < delayMax);

        var allExplodeDelay = GetExplodeDelay(distance);
        if (IsNextSweep()) yield break;
        yield return Math.Max(allExplodeDelay - DataManage.TIME_LIGHTBALL_LINE_DELAY, 0);
        GameManager.Instance.SetUnLockGridObj(currPoint);
        SetAllItemExplode();
    }

    private void Take(ItemObj target, float moveTime)
    {
        target.SetLightballLock(true);
        itemList.Add(target);
        if (target.GetMatchType() == MatchType.Red) matchRedCount++;
        CloneBallLine(target.point, moveTime);
        GameManager.Instance.Run(SetItemPlayAni(target, moveTime));
        lastLineFinshTime = Math.Max(lastLineFinshTime, Clock.Now + moveTime * 2 + DataManage.TIME_LIGHTBALL_LINE_DELAY);
    }

    /// <summary>The rays that are still to come share the time that is left.</summary>
    private float GetRayInterval(int left)
    {
        var time = startAudioTime - (Clock.Now - startTime) - GetLineTimeByDistance(GetMaxDistance(findMatchType));
        return Math.Min((float)time / left, DataManage.TIME_LIGHTBALL_MAX_FIND_DELAY);
    }

    private float GetExplodeDelay(float lastDistance)
    {
        if (itemList.Count == 0) return 0;
        var delay = Math.Max(GetLineTimeByDistance(lastDistance), lastLineFinshTime - Clock.Now);
        return (float)Math.Max(delay, minAudioTime - (Clock.Now - startTime));
    }

    /// <summary>A ray reaches its piece.</summary>
    private Steps SetItemPlayAni(ItemObj item, float delay)
    {
        yield return delay;
        if (!item.isLigthballLock) yield break;
        if (createPatterType != PatternType.None) Change(item);
        item.ExplodeByLightball();
    }

    private void Change(ItemObj item)
    {
        if (createPatterType is PatternType.Vertical or PatternType.Horizontal)
            item.ChangeItemByPatterType(NextDirection(), DataManage.Instance.GetExplodeIndex(), true);
        else
            item.ChangeItemByPatterType(createPatterType, GetComboIndex(), true);
        if (createPatterType == PatternType.Plane) GameTaskManager.Instance.AddTaskPlaneCount(item);
    }

    /// <summary>All pieces that the ball changes share one explosion, so that each cell feels only one of them.</summary>
    protected virtual int GetComboIndex() => comboSelectItem!.item.explodeIndex;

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
