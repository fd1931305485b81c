/*
 * Handles the two ways a coloured piece leaves the board. A hit comes to WaitExplode, which
 * shrinks the piece, reports it to the goals and, for some blasts, hits its neighbours. A large
 * match comes to CreateSpecialItem, which slides the piece to the meeting point and, after a
 * delay, removes it; the centre piece then puts the special one in its cell. The node itself
 * belongs to ItemObj, whose ExplodeEnd gives it back to the pool.
 */
namespace Game;

/// <summary>A plain coloured piece, the only kind that matches.</summary>
public sealed class MatchItem : Item
{
    private const string fxPath = "Scenes/Game/Items/MatchItem/FX/";
    private const float LeaveTime = 0.15f;
    private const float FXTime = 1;

    /// <summary>Pieces that gather are gone a little before they meet.</summary>
    private const float GatherTime = DataManage.TIME_EXPLODE_MOVE, GatherEnd = 0.153f;

    private const int SoundCount = 6;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        (this.key, this.itemObj, itemType) = (key, itemObj, ItemType.Match);
        matchType = ItemsRow.Get(key).MatchType;
        InitView();
    }

    public void InitView()
    {
        var looks = ItemsRow.Get(key);
        itemObj.itemImg.Sprite = Sprites.Find(looks.ResName);
        itemObj.itemShadowImg.Sprite = Sprites.Find(looks.ResShadowName);
        itemObj.itemShineImg.Sprite = Sprites.Find(looks.ResShineName);
        itemObj.itemBrightImg.Sprite = Sprites.Find(looks.ResName + "-bright");
    }

    public override MatchType GetMatchType() => matchType;
    public override bool IsCanExplodeGrass() => true;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    /// <summary>
    /// A piece that is covered, locked or already exploding gives null without asking the base.
    /// </summary>
    public override int? GetPlaneHits(GoalObj goal) => itemObj.IsOpenToPlanes() ? base.GetPlaneHits(goal) : null;

    public override void WaitExplode(ExplodeData data)
    {
        itemObj.ExplodeGrass(data.explodeType);
        switch (data.explodeType)
        {
            // These blasts leave the neighbours alone; only the light ball and the default case
            // call TrySideExplode.
            case ExplodeType.Plane or ExplodeType.PlaneTarget or ExplodeType.RocketV or ExplodeType.RocketH or ExplodeType.TNT
                or ExplodeType.ComboLightball or ExplodeType.TimeBomb:
                Leave();
                Report(data.goalInfoObj);
                // Other blasts count all their pieces at once.
                if (data.explodeType is ExplodeType.PlaneTarget or ExplodeType.RocketV or ExplodeType.RocketH) GameTaskManager.Instance.AddTaskBookCount(itemObj, 1);
                break;
            case ExplodeType.Lightball:
                // Ends the trembling and sparks of the light ball's hold at once. Leave alone
                // would let the sparks run until the piece is removed.
                itemObj.CleanAllAnimations();
                Leave();
                // Plays on top of the simple effect, which Leave has already started through
                // ExplodeNormalAni.
                PlayExplodeFX(ExplodeType.Lightball);
                itemObj.TrySideExplode(data.explodeIndex);
                Report(data.goalInfoObj);
                break;
            default:
                Leave();
                // A hammer removes just this piece and counts it for the task book, while a match
                // also hits what stands beside it.
                if (data.explodeType == ExplodeType.Hammer) GameTaskManager.Instance.AddTaskBookCount(itemObj, 1);
                else itemObj.TrySideExplode(data.matchIndex);
                Report(data.goalInfoObj);
                // The sound's number rises with explodeIndex and stops at SoundCount: index 3
                // gives "3", index 9 gives "6".
                AudioPlayManager.PlaySFX2D(AudioKey.Match_Explode, $"{Math.Min(SoundCount, MatchManager.Instance.explodeIndex)}");
                break;
        }
        PveManager.Instance.CreateHit(itemObj.point, matchType, 1);
    }

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        var path = explodeType == ExplodeType.Lightball ? fxPath + "ExplodeByLightball/fx_lightball_explode_" : fxPath + "fx_item_explode_";
        ShowFX(path + matchType, FXTime);
    }

    /// <summary>All pieces of a large match come together, and where they meet a special one is made.</summary>
    public override void CreateSpecialItem(SpecialItemData data)
    {
        // A cover takes the match instead: the piece returns to its normal state, stays where it
        // is and isn't reported.
        if (itemObj.IsTakenByCover()) return;
        Report(data.goalInfoObj);
        ExplodePatternAni(data, GatherEnd);
        GameManager.Instance.Run(OnCreateSkillItem(data, GatherEnd));
        itemObj.TrySideExplode(data.matchIndex);
    }

    public void ExplodePatternAni(SpecialItemData data, float delay)
    {
        itemObj.touch.SelectItemAni(false);
        // The centre keeps its full look. The others fade to half, and CleanAllAnimations restores
        // their alpha before the node goes back to the pool.
        if (!data.isCenter) itemObj.itemImg.FadeTo(0.5f, GatherTime);
        itemObj.Object.MoveLocalTo(GameManager.GetPositionByRowCol(data.endPoint), GatherTime).Ease(Ease.Linear);
    }

    public Steps OnCreateSkillItem(SpecialItemData data, float delay)
    {
        yield return delay;
        CreateSkillItem(data);
    }

    public void CreateSkillItem(SpecialItemData data)
    {
        // Read before ExplodeEnd, which with no delay empties the cell and returns the node to the
        // pool at once.
        var point = itemObj.point;
        itemObj.ExplodeEnd(0, true);
        // Each piece of the match gets here and is removed, but only the centre goes on, so five
        // pieces leave one special piece, not five.
        if (!data.isCenter) return;
        PlayCreateSound(data.patternType);
        var special = InstantiateItem(point.row, point.col, DataManage.GetKeyByPattern(data.patternType));
        GameManager.Instance.SetItemObj(point, special);
        special.item.explodeIndex = data.explodeIndex;
        special.item.CreateSpecialItemsAni();
        special.specialItemCreteTime = Clock.Now;
        // One hit speaks for the whole match with itemCount as its size, since the other pieces
        // returned above without sending any.
        PveManager.Instance.CreateHit(point, matchType, data.itemCount);
    }

    public static ItemObj InstantiateItem(int row, int col, string key) => ItemManager.Make(row, col, key, 0, isMatchCreate: true, 0);

    private static void PlayCreateSound(PatternType pattern)
    {
        AudioKey? key = pattern switch
        {
            PatternType.Plane => AudioKey.Plane_Creation,
            PatternType.Vertical or PatternType.Horizontal => AudioKey.Rocket_Creation,
            PatternType.TShaped or PatternType.LShaped => AudioKey.TNT_Creation,
            PatternType.Lightball => AudioKey.Lightball_Creation,
            _ => null
        };
        // Patterns not listed above give null and make no sound.
        if (key is { } sound) AudioPlayManager.PlaySFX2D(sound);
    }

    /// <summary>
    /// LeaveTime equals the 0.15 seconds that ItemObj takes to shrink; a shorter one would remove
    /// the piece before it has shrunk.
    /// </summary>
    private void Leave()
    {
        itemObj.ExplodeNormalAni();
        itemObj.ExplodeEnd(LeaveTime, true);
    }

    private void Report(GoalInfoObj? info) => GameGoalManager.Instance.RefreshGoal(new GoalData(itemObj, info));
}
