namespace Game;

/// <summary>
/// A pet. It never changes: one that moves, or has grown, is a new one. So whoever holds a pet, or a list of some, can do no harm to those
/// of the player.
/// </summary>
/// <param name="LogicID">Tells pets apart that are otherwise the same.</param>
/// <param name="Site">Its place among those that are stored, or among those that are deployed; 0 when it has none.</param>
/// <param name="OwnerLevel">The level of another player, to whom it belongs; 0 for those of this one.</param>
/// <param name="Logged">What it had when it was written into the log of attacks. It keeps that, whatever the tables say since.</param>
public sealed record PetObj(PetsListRow Kind, int Level, string LogicID, int Site = 0, int OwnerLevel = 0, (int Attack, int HP)? Logged = null)
{
    public static PetObj Born(PetsListRow kind, int level = 1, int ownerLevel = 0) => new(kind, Math.Clamp(level, 1, kind.LevelMax), StaticFuns.GetRandomId(5), OwnerLevel: ownerLevel);

    /// <summary>Reads "2#Pet_1004#3#Qa7Zk". Null when this version knows no such pet.</summary>
    public static PetObj? Read(string text) =>
        text.Split('#') is [var site, var kind, var level, var logicID] && PetsListRow.Find(kind) is { } row && StaticFuns.StrToInt(level) is > 0 and var known && known <= row.LevelMax
            ? new PetObj(row, known, logicID, StaticFuns.StrToInt(site)) : null;

    public string Name => Texts.Get(Kind.ID);
    public PetQuality Quality => Kind.Quality;
    public bool IsGrown => Level >= Kind.LevelMax;

    public int Attack => Math.Max(1, Logged?.Attack ?? (int)((PetBonus.AttackAt(Owner) + 1) * Kind.Attack[Level - 1]));
    public int HP => Math.Max(1, Logged?.HP ?? Kind.HP[Level - 1] + PetBonus.HPAt(Owner));
    public int Power => PetBonus.PowerOf(Attack, HP);

    /// <summary>What it would be worth without what its owner's level adds.</summary>
    public int OwnPower => PetBonus.PowerOf(Kind.Attack[Level - 1], Kind.HP[Level - 1]);

    public int TicketHatchery => Kind.Tickets[Level - 1];

    /// <summary>The seconds that the hatchery takes.</summary>
    public int TimeHatch => Kind.Hatch[Level - 1] * 60;

    public int SellPrice => Kind.Sell[Level - 1];

    private int Owner => OwnerLevel > 0 ? OwnerLevel : Progress.SelectLevel.Value;

    public bool IsLike(PetObj other) => (Kind, Level) == (other.Kind, other.Level);

    public override string ToString() => $"{Site}#{Kind.ID}#{Level}#{LogicID}";
}
