using System.Globalization;

namespace Game;

/// <summary>Five flasks that glow in one colour, which changes after each move. A match breaks one when it has that colour; a blast always does.</summary>
public sealed class ColorLightItem() : BlockItem(ItemType.CL, "ColorLightItem/ColorLightItemObj", hits: Flasks, units: Flasks, side: Side)
{
    private const int Flasks = 5, Side = 3;
    private const float EndTime = 0.15f;

    private readonly bool[] standing = [true, true, true, true, true];

    private ColorLightAni? View => Anim as ColorLightAni;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.CL);
        MatchType = ItemsRow.Get(key).MatchType;
    }

    /// <summary>Its group tells which part it is, not the number that the level gives it; so it is set up only when all of the group stand.</summary>
    public override void InitRefresh()
    {
        var (row, col) = ItemObj.Point;
        if (FindMain() is { } main) ItemIndex = (main.Point.Row - row) * Side + col - main.Point.Col;
        base.Init(row, col, Key, ItemObj, CreateItemType.InitCreate);
        base.InitRefresh();
    }

    public override void NextMove()
    {
        if (!IsMain || ItemObj.Level < 0 || ItemObj.IsHaveTopLock()) return;
        var next = NextColour();
        if (next == MatchType) return;
        MatchType = next;
        View?.ChangeColour(next);
    }

    /// <summary>Its own, and those that come after each move.</summary>
    public override IEnumerable<MatchType> GetGoalColours(string key) =>
        LevelDataManage.Instance.GemSpawnChance.Where(static gem => gem.Value > 0).Select(static gem => gem.Key).Append(key).Select(static piece => ItemsRow.Get(piece).MatchType);

    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "ColorLightItem/FX/fx_colorLight_explode", 1.1f);

    /// <summary>Level, colour, and the flasks that stand: "2#Yellow#1,0,1,1,0".</summary>
    public override string? GetItemDataStr() => IsMain ? $"{LevelText()}#{MatchType}#{string.Join(',', standing.Select(static stands => stands ? 1 : 0))}" : null;

    public override void InitItemDataStr(string? dataStr)
    {
        if (dataStr?.Split('#') is not [var level, var colour, var flags]) return;
        ItemObj.SetLevel(int.Parse(level, CultureInfo.InvariantCulture));
        MatchType = Enum.Parse<MatchType>(colour);
        var stands = flags.Split(',');
        for (var i = 0; i < Flasks; i++) standing[i] = stands[i] == "1";
    }

    protected override ItemObj? FindMain() => ItemManager.GetGroupMainItem(GroupID);
    protected override IEnumerable<ItemObj> Parts() => ItemManager.GetListByGroup(GroupID);

    protected override void ShowState() => View?.Show(MatchType, standing);

    protected override void Hit(ExplodeData data)
    {
        if (data.ExplodeType == ExplodeType.Simple && data.MatchType != MatchType)
        {
            ItemObj.ItemState = ItemState.Normal;
            Tap(AudioKey.Common_tap_2, 0);
            return;
        }
        base.Hit(data);
    }

    protected override void LoseLayer(int level)
    {
        Break(Dice.Pick([.. Enumerable.Range(0, Flasks).Where(flask => standing[flask])]));
        View?.PlayAniByName("Shake");
        AudioPlayManager.PlaySFX2D(AudioKey.ColorLight_Break);
    }

    protected override void End()
    {
        // A drill leaves more than one for the last hit.
        for (var flask = 0; flask < Flasks; flask++)
            if (standing[flask]) Break(flask);
        PlayExplodeFX(ExplodeType.Simple);
        View?.PlayAniByName("Explode");
        AudioPlayManager.PlaySFX2D(AudioKey.ColorLight_Box_Break);
        Leave(EndTime);
    }

    private void Break(int flask)
    {
        standing[flask] = false;
        if (View is not { } view) return;
        var effects = GameManager.Instance.FXParent;
        var splinters = ItemObj.Effect($"{Root}MatchItem/FX/fx_item_explode_{MatchType}", effects, effects.ToLocal(view.Bottles[flask].Position));
        SceneObjectPool.DestroyPoolObject(splinters, 1);
        view.Bottles[flask].SetActive(false);
    }

    /// <summary>The next colour that pieces of this level have.</summary>
    private MatchType NextColour()
    {
        var colour = MatchType;
        do colour = colour == MatchType.Pink ? MatchType.Red : colour + 1;
        while (colour != MatchType && !IsThere(colour));
        return colour;
    }

    // Pink pieces may come out of hats alone.
    private static bool IsThere(MatchType colour) =>
        LevelDataManage.Instance.GemSpawnChance.Exists(gem => gem.Value > 0 && ItemsRow.Get(gem.Key).MatchType == colour)
        || colour == MatchType.Pink && GameManager.Instance.GetItemCountByKey(GoalType.MagicHat) > 0;
}
