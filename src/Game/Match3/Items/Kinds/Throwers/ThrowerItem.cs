namespace Game;

/// <summary>
/// A vessel that fills up with each hit and then throws up to three things onto the board. All vessels of a kind share what the level
/// has for them to throw, and shut when it is used up. They open again only when something that was thrown has got lost.
/// </summary>
/// <param name="thrown">The goal for which the thrown things count.</param>
/// <param name="flight">The template of a thrown thing.</param>
public abstract class ThrowerItem(ItemType type, string look, GoalType thrown, string flight) : ObstacleItem
{
    private const int Empty = 2, Shut = -1, MostAtOnce = 3;
    private const float Mouth = 0.5f, SwellTime = 0.12f, SearchTime = 0.05f, RestTime = 0.3f;

    private bool isThrowing;

    /// <summary>Things that were thrown, or are about to be, and have not landed.</summary>
    private int onTheWay;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, type);
        itemObj.SetLevel(Empty);
        InitSaveBoardData();
        ShowView(look);
        Anim?.ShowLevel(itemObj.Level);
    }

    public override void WaitExplode(ExplodeData data)
    {
        ItemObj.ItemState = ItemState.Normal;
        if (isThrowing || ItemObj.Level == Shut) return;
        PlayExplodeFX(ExplodeType.Simple);
        base.WaitExplode(data);
    }

    protected override void LoseLayer(int level)
    {
        Anim?.ChangeAniByLevel(level);
        PlayHit(level);
    }

    /// <summary>It is full. When enough is on its way already it only wobbles.</summary>
    protected override void End()
    {
        var left = CountUnthrown() - CountOnTheWay();
        if (left <= 0)
        {
            Tap(AudioKey.Common_tap_2, 0);
            return;
        }
        if (left > MostAtOnce) ItemObj.SetLevel(Empty);
        GameManager.Instance.Run(Throw(Math.Min(left, MostAtOnce)));
    }

    protected abstract void PlayHit(int level);
    protected abstract void PlayThrow();
    protected abstract void PlayShut();

    public override bool IsCanSwap() => false;
    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsStaticItem() => true;
    public override bool IsExplodeEnd() => false;
    public override bool IsCanCoverGrass() => false;
    public override bool IsExplodeByDrill() => ItemObj.Level > 0;
    public override bool IsTargetValid() => !isThrowing && ItemObj.Level != Shut;

    /// <summary>No planes while enough for the goal lies on the board, or is about to: they had better fetch that.</summary>
    public override int? GetPlaneHits(GoalObj goal) =>
        goal.GoalType == thrown && ItemObj.IsOpenToPlanes() && CountMissing(goal) > CountOnTheWay() ? Empty - ItemObj.Level : null;

    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, Math.Max(0, ItemObj.Level));
    public override string GetItemDataStr() => LevelText();
    public override void InitItemDataStr(string? dataStr) => TakeLevel(dataStr);
    public override void NextMove()
    {
        ShutWhenDone();
        if (ItemObj.Level == Shut && CountUnthrown() > CountOnTheWay()) Anim?.ShowLevel(ItemObj.SetLevel(Empty));
    }

    private Steps Throw(int count)
    {
        isThrowing = true;
        onTheWay += count;
        Anim?.PlayAniByName("Throw");
        yield return SwellTime;
        PlayThrow();
        Anim?.ShowPicture(Empty);
        for (var sent = 0; sent < count; sent++)
            while (!ThrownPiece.Throw(Root + flight, GetViewPosition() + new Vector2(0, Mouth * LevelDataManage.Instance.Upwards), Landed)) yield return SearchTime;
        yield return RestTime;
        isThrowing = false;
    }

    private void Landed()
    {
        onTheWay--;
        if (LevelGoal is { Stock: > 0 } goal) goal.Stock--;
        ShutWhenDone();
    }

    private void ShutWhenDone()
    {
        if (CountUnthrown() > 0) return;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.Item is ThrowerItem other && other.ItemType == ItemType && item.Level != Shut) other.Close();
    }

    private void Close()
    {
        ItemObj.SetLevel(Shut);
        Anim?.PlayAniByName("Demotion");
        Anim?.ShowPicture(Shut);
        PlayShut();
    }

    /// <summary>What hasn't landed yet: the rest of the stock, or more when the goal couldn't be reached with that.</summary>
    private int CountUnthrown()
    {
        // Fireworks hit it too, but nobody waits for what comes after the win.
        if (GameWinBonus.Instance.IsBooked || GameGoalManager.Instance.GetGoalObj(thrown) is not { } goal) return 0;
        return Math.Max(LevelGoal!.Stock, CountMissing(goal));
    }

    /// <summary>What the goal wants beyond what lies on the board.</summary>
    private int CountMissing(GoalObj goal)
    {
        var there = thrown == GoalType.Grass ? CellGridManager.Instance.GetGridCountByType(thrown) : GameManager.Instance.GetItemCountByKey(thrown);
        return goal.CurrCount - goal.FlyCount - there;
    }

    /// <summary>It has the stock. Counters on the board, which come after it, may want the same things.</summary>
    private GoalObj? LevelGoal => GameGoalManager.Instance.GetGoalObjs(isContentIceCake: true).Find(goal => goal.GoalType == thrown);

    private int CountOnTheWay()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.Item is ThrowerItem other && other.ItemType == ItemType) count += other.onTheWay;
        return count;
    }
}
