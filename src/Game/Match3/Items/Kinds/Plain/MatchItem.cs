/*
 * Gives a coloured piece its sprites and takes it off the board in one of two ways. WaitExplode
 * handles a hit: the kind of blast decides whether neighbours are hit too and which sound or
 * effect plays. CreateSpecialItem handles a piece of a large match: it slides to the meeting
 * point, and after a short delay CreateSkillItem removes it and, for the centre piece alone, puts
 * the special item in its cell. Both ways report the piece to the goals.
 */
namespace Game;

/// <summary>A plain coloured piece, the only kind that matches.</summary>
public sealed class MatchItem : Item
{
    private const string FxPath = "Scenes/Game/Items/MatchItem/FX/";
    private const float LeaveTime = 0.15f;
    private const float FXTime = 1;

    /// <summary>Pieces that gather are gone a little before they meet.</summary>
    private const float GatherTime = DataManage.TimeExplodeMove, GatherEnd = 0.153f;

    /// <summary>Pieces that gather turn to light, from which the special one springs.</summary>
    private const float GatherLight = 0.6f;

    private const int SoundCount = 6;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        (Key, ItemObj, ItemType) = (key, itemObj, ItemType.Match);
        MatchType = ItemsRow.Get(key).MatchType;
        InitView();
    }

    public void InitView()
    {
        var looks = ItemsRow.Get(Key);
        ItemObj.ItemImg.Sprite = Sprites.Find(looks.ResName);
        ItemObj.ItemShadowImg.Sprite = Sprites.Find(looks.ResShadowName);
        ItemObj.ItemShineImg.Sprite = Sprites.Find(looks.ResShineName);
        ItemObj.ItemBrightImg.Sprite = Sprites.Find(looks.ResName + "-bright");
    }

    public override MatchType GetMatchType() => MatchType;
    public override bool IsCanExplodeGrass() => true;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override int? GetPlaneHits(GoalObj goal) => ItemObj.IsOpenToPlanes() ? base.GetPlaneHits(goal) : null;

    public override void WaitExplode(ExplodeData data)
    {
        ItemObj.ExplodeGrass(data.ExplodeType);
        // The first group hits no neighbours. A lightball hits them under the index of its blast,
        // the default under that of the match, so the two must not be swapped.
        switch (data.ExplodeType)
        {
            case ExplodeType.Plane or ExplodeType.PlaneTarget or ExplodeType.RocketV or ExplodeType.RocketH or ExplodeType.TNT
                or ExplodeType.ComboLightball or ExplodeType.TimeBomb:
                Leave();
                Report(data.GoalInfoObj);
                // Other blasts count all their pieces at once.
                if (data.ExplodeType is ExplodeType.PlaneTarget or ExplodeType.RocketV or ExplodeType.RocketH) GameTaskManager.Instance.AddTaskBookCount(ItemObj, 1);
                break;
            case ExplodeType.Lightball:
                ItemObj.CleanAllAnimations();
                Leave();
                PlayExplodeFX(ExplodeType.Lightball);
                ItemObj.TrySideExplode(data.ExplodeIndex);
                Report(data.GoalInfoObj);
                break;
            default:
                Leave();
                // A hammer takes just this piece: it is booked singly and leaves the neighbours
                // alone, unlike the other types that end up here.
                if (data.ExplodeType == ExplodeType.Hammer) GameTaskManager.Instance.AddTaskBookCount(ItemObj, 1);
                else ItemObj.TrySideExplode(data.MatchIndex);
                Report(data.GoalInfoObj);
                // The suffix stops at SoundCount: an ExplodeIndex of 4 plays sound 4, one of 9
                // plays sound 6.
                AudioPlayManager.PlaySFX2D(AudioKey.Match_Explode, $"{Math.Min(SoundCount, MatchManager.Instance.ExplodeIndex)}");
                break;
        }
        // Each piece hit reports 1 for itself. Gathered pieces don't come through here; their
        // centre reports the whole ItemCount in CreateSkillItem.
        PveManager.Instance.CreateHit(ItemObj.Point, MatchType, 1);
    }

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        var path = explodeType == ExplodeType.Lightball ? FxPath + "ExplodeByLightball/fx_lightball_explode_" : FxPath + "fx_item_explode_";
        ShowFX(path + MatchType, FXTime);
    }

    /// <summary>All pieces of a large match come together, and where they meet a special one is made.</summary>
    public override void CreateSpecialItem(SpecialItemData data)
    {
        // A covered piece stays out of the gathering: it isn't reported, moved or removed, and
        // hits no neighbours.
        if (ItemObj.IsTakenByCover()) return;
        Report(data.GoalInfoObj);
        ExplodePatternAni(data, GatherEnd);
        // Takes the same delay as the glow in ExplodePatternAni, so the piece is removed just when
        // its light is at its strongest.
        GameManager.Instance.Run(OnCreateSkillItem(data, GatherEnd));
        ItemObj.TrySideExplode(data.MatchIndex);
    }

    public void ExplodePatternAni(SpecialItemData data, float delay)
    {
        ItemObj.Touch.SelectItemAni(false);
        // The centre piece keeps its full picture while the others fade to half on their way to
        // it.
        if (!data.IsCenter) ItemObj.ItemImg.FadeTo(0.5f, GatherTime);
        ItemObj.ItemShineImg.FadeTo(GatherLight, delay).Ease(Ease.InQuad);
        ItemObj.Object.MoveLocalTo(GameManager.GetPositionByRowCol(data.EndPoint), GatherTime).Ease(Ease.Linear);
    }

    public Steps OnCreateSkillItem(SpecialItemData data, float delay)
    {
        yield return delay;
        CreateSkillItem(data);
    }

    public void CreateSkillItem(SpecialItemData data)
    {
        // Noted before ExplodeEnd lets the piece go, because the special one goes into this same
        // cell afterwards.
        var point = ItemObj.Point;
        ItemObj.ExplodeEnd(0, true);
        // Every gathered piece gets this far, but only the centre may go on, or a match of five
        // would leave five special items.
        if (!data.IsCenter) return;
        PlayCreateSound(data.PatternType);
        var special = InstantiateItem(point.Row, point.Col, DataManage.GetKeyByPattern(data.PatternType));
        GameManager.Instance.SetItemObj(point, special);
        // Carries the index of the match over to the new item, which would otherwise start without
        // it.
        special.Item.ExplodeIndex = data.ExplodeIndex;
        special.Item.CreateSpecialItemsAni();
        special.SpecialItemCreateTime = Clock.Now;
        PveManager.Instance.CreateHit(point, MatchType, data.ItemCount);
        GameUIGift.Instance.ShowGetAdGift(special.Object.Position);
    }

    public static ItemObj InstantiateItem(int row, int col, string key) => ItemManager.Make(row, col, key, 0, isMatchCreate: true, 0);

    private static void PlayCreateSound(PatternType pattern)
    {
        // A pattern that isn't listed gives null and stays silent.
        AudioKey? key = pattern switch
        {
            PatternType.Plane => AudioKey.Plane_Creation,
            PatternType.Vertical or PatternType.Horizontal => AudioKey.Rocket_Creation,
            PatternType.TShaped or PatternType.LShaped => AudioKey.TNT_Creation,
            PatternType.Lightball => AudioKey.Lightball_Creation,
            _ => null
        };
        if (key is { } sound) AudioPlayManager.PlaySFX2D(sound);
    }

    private void Leave()
    {
        ItemObj.ExplodeNormalAni();
        ItemObj.ExplodeEnd(LeaveTime, true);
    }

    private void Report(GoalInfoObj? info) => GameGoalManager.Instance.RefreshGoal(new GoalData(ItemObj, info));
}
