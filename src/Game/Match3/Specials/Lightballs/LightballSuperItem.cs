namespace Game;

/// <summary>The light ball of those who win again and again: it takes a second colour after the first.</summary>
public sealed class LightballSuperItem : LightballItem
{
    private const float FirstBlast = 0.2f, SecondBlast = 0.6f;

    static LightballSuperItem() => Statics.OnReset(static () => IsEarned = static () => false);

    /// <summary>Tells whether the player won often enough. The event that counts this sets it.</summary>
    public static Func<bool> IsEarned { get; set; } = static () => false;

    /// <summary>All light balls are super.</summary>
    public static bool IsLightballSuper => IsEarned();

    private int findTimes;
    private int comboIndex;
    private int blastIndex;

    protected override string View => "LightballSuperItem/LightballISuperItemObj";
    protected override string BallFX => "LightballSuperItem/FX/fx_special_lightball_super";
    protected override string CollectFX => "LightballSuperItem/FX/fx_special_lightball_collect_super";
    protected override string EndFX => "LightballSuperItem/FX/fx_special_lightball_explode_super";
    protected override string LineFX => "LightballSuperItem/FX/fx_special_lightball_line_" + $"{FindMatchType}".ToLowerInvariant();
    protected override MatchType SideColour => MatchType.None;
    protected override float DelayMax => 0;

    protected override bool IsNextSweep()
    {
        ReleaseColour();
        if (++findTimes > 1 || ItemList.Count == 0) return false;
        SetFindMatchType(MatchType.None);
        StartFindMatchItem();
        return true;
    }

    // Each sweep has released its own colour.
    protected override void BeforeRemoval() => blastIndex = DataManage.Instance.GetExplodeIndex();

    /// <summary>Not that of the partner: its blast comes on top of theirs.</summary>
    protected override int GetComboIndex()
    {
        if (CreatePatternType != PatternType.LShaped) return base.GetComboIndex();
        return comboIndex == 0 ? comboIndex = DataManage.Instance.GetExplodeIndex() : comboIndex;
    }

    protected override void HitItem(ItemObj item, float delay)
    {
        if (CreatePatternType == PatternType.LShaped) GameManager.Instance.Run(TntComboExplode(item));
        else base.HitItem(item, delay);
    }

    /// <summary>Each piece blasts twice: once around it, then with itself.</summary>
    private Steps TntComboExplode(ItemObj item)
    {
        yield return FirstBlast;
        TntExplodeManager.Instance.CreateTnt(item.Point, 2, blastIndex, ignoreCenter: true, IsHaveWater);
        yield return SecondBlast;
        base.HitItem(item, 0);
    }
}
