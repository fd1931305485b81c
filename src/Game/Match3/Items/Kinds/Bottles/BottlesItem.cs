using System.Globalization;

namespace Game;

/// <summary>A block full of bottles. A match beside it breaks one of its own colour, a blast any one; the last takes the block with it.</summary>
/// <param name="bottles">Their colours; None for those that are broken.</param>
public abstract class BottlesItem(ItemType type, string look, MatchType[] bottles) : BlockItem(type, look, bottles.Length, bottles.Length)
{
    private int struck;

    protected BottlesAni? Bottles => Anim as BottlesAni;

    /// <summary>A bottle breaks that had this colour.</summary>
    protected abstract void PlayBreak(MatchType colour, Vector2 at);

    /// <summary>Level and bottles: "1#Red,None,None,Blue".</summary>
    public override string? GetItemDataStr() => IsMain ? $"{LevelText()}#{string.Join(',', bottles)}" : null;

    public override void InitItemDataStr(string? dataStr)
    {
        if (dataStr?.Split('#') is not [var level, var colours]) return;
        ItemObj.SetLevel(int.Parse(level, CultureInfo.InvariantCulture));
        colours.Split(',').Select(Enum.Parse<MatchType>).ToArray().CopyTo(bottles, 0);
    }

    protected override void ShowState() => Bottles?.Show(bottles);

    protected override void Hit(ExplodeData data)
    {
        var isMatch = data.ExplodeType == ExplodeType.Simple;
        List<int> open = [];
        for (var i = 0; i < bottles.Length; i++)
            if (bottles[i] != MatchType.None && (!isMatch || bottles[i] == data.MatchType)) open.Add(i);
        if (open.Count == 0)
        {
            ItemObj.ItemState = ItemState.Normal;
            Anim?.ShowTapAniByLevel(0);
            return;
        }
        struck = Dice.Pick(open);
        base.Hit(data);
    }

    protected override void LoseLayer(int level)
    {
        Break(struck);
        Anim?.PlayAniByName("Shake");
    }

    // A drill leaves more than one for the last hit.
    protected override void End()
    {
        for (var i = 0; i < bottles.Length; i++)
            if (bottles[i] != MatchType.None) Break(i);
    }

    private void Break(int bottle)
    {
        var colour = bottles[bottle];
        bottles[bottle] = MatchType.None;
        if (Bottles is not { } view) return;
        PlayBreak(colour, GameManager.Instance.FXParent.ToLocal(view.Bottles[bottle].Object.Position));
        view.Show(bottles);
    }
}
