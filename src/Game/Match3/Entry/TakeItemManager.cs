namespace Game;

/// <summary>Special pieces that the player brings into the level.</summary>
public sealed class TakeItemManager : LevelComponent<TakeItemManager>
{
    private const float ReviveDelay = 0.5f, ItemInterval = 0.5f;

    /// <summary>Special pieces that were paid with a continue and don't lie on the board yet.</summary>
    public List<ItemType> Owed { get; } = [];

    /// <summary>Whoever comes back to the level still gets what didn't lie on the board yet.</summary>
    public void InitManager()
    {
        if (Progress.CheckIsMapEventGame()) LevelEntry.TakeItemList.Clear();
        if (LevelDataManage.Instance.SavedBoard is not { } save) return;
        Owed.AddRange(save.Owed);
        LevelEntry.TakeItemList.Clear();
        LevelEntry.TakeItemList.AddRange(save.Brought);
    }

    public void InitTakeAndGiveItem()
    {
        Run(PlaceBrought());
        if (Owed.Count > 0) Run(PlaceOwed());
    }

    /// <summary>Turns plain pieces into the special ones that came with a continue.</summary>
    public void ShowReviveItem(IEnumerable<ItemType> types)
    {
        Owed.AddRange(types);
        Run(PlaceOwed());
    }

    private Steps PlaceOwed()
    {
        yield return Wait.For(ShowTakeItem(Owed, ReviveDelay, isReduce: false));
        GameStateManager.Instance.CheckSaveBoardData();
    }

    private Steps PlaceBrought()
    {
        while (ShuffleManager.Instance.IsShuffling || GameStateManager.Instance.CheckState()) yield return 0.2f;
        if (LevelEntry.TakeItemList.Count == 0) yield break;
        LevelTouchListener.Instance.DisableTouch();
        yield return Wait.For(ShowTakeItem(LevelEntry.TakeItemList, 0, isReduce: true));
        LevelTouchListener.Instance.EnableTouch();
    }

    /// <summary>Runs while the player may take along as many of a kind as there are levels; null at other times.</summary>
    public static CountDown? GetUnlimited(ItemType type)
    {
        var name = type switch
        {
            ItemType.Lightball => Stock.UnlimitedLightballName,
            ItemType.Tnt => Stock.UnlimitedTntName,
            ItemType.RocketH => Stock.UnlimitedRocketName,
            _ => ""
        };
        return CountDownTimerManager.Instance.GetCountDownTimer(name) is { } time && !time.IsTimeUp() ? time : null;
    }

    /// <summary>One after another takes the place of a plain piece. Those that find none stay away.</summary>
    private Steps ShowTakeItem(List<ItemType> types, float delay, bool isReduce)
    {
        while (GameManager.Instance.CheckItemsChange()) yield return 0.1f;
        if (delay > 0) yield return delay;
        while (types.Count > 0)
        {
            // The player may go on meanwhile. A piece that is about to burst, or in hand, would take the special one with it.
            while (GameStateManager.Instance.GameState != GameState.Playing || GameManager.Instance.CheckItemsChange() || Pointers.First.IsDown) yield return 0.1f;
            // The pieces of a second continue may have taken the last ones along.
            if (types.Count == 0) break;
            var type = types[0];
            types.RemoveAt(0);
            if (GameManager.Instance.GetRandomMatchItem(MatchType.None) is not { } item) continue;
            item.ChangeItemByItemType(type, true, MatchType.None);
            if (type == ItemType.Plane) GameTaskManager.Instance.AddTaskPlaneCount(item);
            var isFree = !isReduce || GetUnlimited(type) is not null;
            LevelInfoService.Instance.AddSpecialCount(isFree, type);
            if (!isFree) Stock.ChangeSpecialItemByType(type, -1);
            // Together with the payment: nothing else moves on the board.
            if (isReduce) LevelDataManage.Instance.SaveBoardData();
            yield return ItemInterval;
        }
        yield return 0.3f;
    }
}
