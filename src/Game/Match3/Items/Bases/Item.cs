namespace Game;

/// <summary>
/// The kind of a piece: how it looks, and what it does when it is hit, swapped or falls. The defaults are those of a piece
/// that can be swapped and falls; a kind overrides only what is different about it.
/// </summary>
public abstract partial class Item
{
    /// <summary>When a special piece was made.</summary>
    public double ItemCreateTime;

    /// <summary>Seconds in which a special piece appears.</summary>
    public float AniCreateTime;

    /// <summary>Where a moving or flying piece is right now.</summary>
    public Point CurrPoint;

    /// <summary>The number of the explosions that a special piece causes.</summary>
    public int ExplodeIndex;

    public bool IsCreateByLightball;

    /// <summary>Which part of a large piece this is.</summary>
    public int ItemIndex;

    /// <summary>The code of the level files.</summary>
    public string Key = "";

    public ItemObj ItemObj = null!;
    public ItemType ItemType;

    /// <summary>The main part of a large piece, which knows itself too.</summary>
    public ItemObj? MainItem;

    public MatchType MatchType;

    /// <summary>A look of its own, for kinds that are more than one sprite.</summary>
    public PoolObject? AnimPoolObject;

    public SortingGroup? SortingGroup;

    /// <summary>The pieces of one group belong together.</summary>
    public int GroupID;

    /// <summary>The present hit spreads water.</summary>
    public bool IsHaveWater;

    /// <summary>Makes a new piece, or one that changes its kind, into this kind.</summary>
    public abstract void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType);

    /// <summary>
    /// Takes a hit. The piece is in state <see cref="ItemState.Explode"/> by now: a kind that keeps it sets it back to
    /// <see cref="ItemState.Normal"/>, one that is finished ends it with <see cref="ItemObj.ExplodeEnd"/>.
    /// </summary>
    public abstract void WaitExplode(ExplodeData data);

    public abstract void PlayExplodeFX(ExplodeType explodeType);

    /// <summary>A hit on the piece counts for its goal.</summary>
    public virtual void RefreshGoal(GoalObj goal, GoalData data) => goal.DecreaseGoal(1);

    /// <summary>The goal for which the piece counts is reached.</summary>
    /// <param name="isInit">It was so already when the board was laid out.</param>
    public virtual void GoalComplete(bool isInit) { }

    /// <summary>How much of a goal stands in the piece. When all say 0 the number is the one that the level names.</summary>
    public virtual int GetGoalCount(GoalType goal) => 0;

    /// <summary>The colours in which the picture of its goal shows what counts; none when that looks the same in every level.</summary>
    /// <param name="key">The code of the piece, which needn't be on a board.</param>
    public virtual IEnumerable<MatchType> GetGoalColours(string key) => [];

    /// <summary>The code of a goal for which the piece brings more: there is no end to it as long as the piece stands. Or null.</summary>
    public virtual string? GetBroughtGoal() => null;

    /// <summary>
    /// What the piece is to a paper plane that serves a goal: null when a hit doesn't help, and otherwise the more the better a
    /// target it is compared with others of its kind.
    /// </summary>
    public virtual int? GetPlaneHits(GoalObj goal) => goal.GoalType == ItemObj.GoalType ? 0 : null;

    /// <summary>The row of the table of plane targets by which a hit on the piece is worth something to a goal.</summary>
    public virtual GoalType GetPlaneRow(GoalObj goal) => goal.GoalType;

    public virtual ItemType GetItemType() => ItemType;

    /// <summary>None for pieces that match no others, whatever colour they have.</summary>
    public virtual MatchType GetMatchType() => MatchType.None;

    /// <summary>The part of a special piece in a combo.</summary>
    public virtual void ComboExplode(ComboType comboType, ItemObj selectItem, bool isWater) { }

    public virtual string GetKey() => Key;
    public virtual bool IsCanSwap() => true;

    /// <summary>A match beside the piece hits it.</summary>
    public virtual bool IsCanExplodeWithSideExplode() => false;

    /// <summary>The piece is part of a match that makes a special one.</summary>
    public virtual void CreateSpecialItem(SpecialItemData data) { }

    /// <summary>The piece never falls.</summary>
    public virtual bool IsStaticItem() => false;

    public virtual void PlayFallStartAni(FallType fallType) => ItemObj.CrossFallAni(fallType);
    public virtual void PlayFallEndAni(FallType crossType, float fallTimes) => ItemObj.ArriveEndAni(crossType, fallTimes);

    /// <summary>The piece has come to rest in a cell.</summary>
    public virtual void CheckArriveEnd(bool isTop) { }

    /// <summary>All pieces of the level stand: now a kind may look at its neighbours.</summary>
    public virtual void InitRefresh() { }

    public virtual void ShowSwapAnim() { }

    /// <summary>A hit leaves the piece free for the next one at once.</summary>
    public virtual bool IsNowResetState() => false;

    /// <summary>False for pieces that stay as long as the level needs them: nothing falls past them.</summary>
    public virtual bool IsExplodeEnd() => true;

    /// <summary>A drill takes all layers at once.</summary>
    public virtual bool IsExplodeByDrill() => true;

    /// <summary>A paper plane may aim at the piece.</summary>
    public virtual bool IsTargetValid() => true;

    /// <summary>Brings back what the kind had written into the save of a level left in its middle.</summary>
    public virtual void InitSaveBoardData() => InitItemDataStr(LevelDataManage.Instance.GetItemSaveData(ItemObj.Point.Row, ItemObj.Point.Col));

    public virtual void InitItemDataStr(string? dataStr) { }

    /// <summary>What the kind wants to find again, or null.</summary>
    public virtual string? GetItemDataStr() => null;

    /// <summary>The piece comes out of a portal in place of the one that went in, and is all that this was.</summary>
    public virtual void TakeOver(Item gone) => InitItemDataStr(gone.GetItemDataStr());

    /// <summary>Where effects of the piece belong, on the board.</summary>
    public virtual Vector2 GetViewPosition() => ItemObj.Object.LocalPosition;

    public virtual void ShowTapAnim(bool isMain) { }

    /// <summary>The piece was hit: kinds that hold their cells lock them here.</summary>
    public virtual void SpecialLockGrid() { }

    /// <summary>What hits the piece hits the grass below it too, and water flows in there.</summary>
    public virtual bool IsCanExplodeGrass() => false;

    /// <summary>Grass may grow below the piece.</summary>
    public virtual bool IsCanCoverGrass() => true;

    /// <summary>False for pieces that keep paper planes away from the grass below them.</summary>
    public virtual bool IsCanResistPlaneExplodeGrass() => true;

    /// <summary>A hit helps now, so a paper plane may set off to the piece. One that is in the air asks <see cref="IsTargetValid"/>.</summary>
    public virtual bool IsCanLockByPlane() => true;

    /// <summary>The shovel does something here.</summary>
    public virtual bool IsCanDig() => true;

    /// <summary>A match that touches the piece on several sides hits it as often.</summary>
    public virtual bool IsHitByEachSide() => false;

    /// <summary>A cover doesn't keep hits away.</summary>
    public virtual bool IsHitThroughCover() => false;

    /// <summary>The piece lies flat on the floor, below all others, and is the same seen from any side.</summary>
    public virtual bool IsFlat() => false;

    /// <summary>The piece may slip into a cell diagonally below.</summary>
    public virtual bool IsCanCross() => true;

    /// <summary>A move was made, and all that it set off has happened.</summary>
    public virtual void NextMove() { }

    /// <summary>The piece is still busy with what it does after a move.</summary>
    public virtual bool IsActing() => false;

    /// <summary>The piece gives up its node, or the node its kind. Whoever listens to events stops here.</summary>
    public virtual void Released() { }

    public bool IsSpecialItem() => ItemType is ItemType.Lightball or ItemType.Plane or ItemType.RocketH or ItemType.RocketV or ItemType.Tnt;
}
