namespace Game;

/// <summary>Who is in an egg.</summary>
public static class PetDraw
{
    private static readonly Saved<string>
        PetChanceNormal = new("PetData", "PetChanceNormal", "2,10,28,60") { Setting = "farmConfig.PetChanceNormal" },
        PetChanceVIP = new("PetData", "PetChanceVIP", "7,15,30,48") { Setting = "farmConfig.PetChanceVIP" };

    private static readonly Parsed<float[]> Normal = ChancesIn(PetChanceNormal), Vip = ChancesIn(PetChanceVIP);

    /// <summary>The chance of each quality, the best first. Together they are 100.</summary>
    public static IReadOnlyList<float> ChancesOf(bool isVip) => (isVip ? Vip : Normal).Value;

    /// <param name="ownerLevel">Of another player, whose pet it will be; 0 for this one.</param>
    public static PetObj GetRandomPetObj(bool isVip, int ownerLevel = 0) => PetObj.Born(GetRandomKind(isVip, ownerLevel > 0 ? ownerLevel : Progress.SelectLevel.Value), ownerLevel: ownerLevel);

    /// <param name="level">Of the player whose egg it is.</param>
    public static PetsListRow GetRandomKind(bool isVip, int level)
    {
        var quality = GetRandomByWeight(ChancesOf(isVip));
        PetsListRow[] kinds = [.. PetsListRow.Rows.Where(kind => kind.Quality == quality && kind.Level <= level)];
        return kinds.Length > 0 ? Dice.Pick(kinds) : PetsListRow.Rows[0];
    }

    private static PetQuality GetRandomByWeight(IReadOnlyList<float> chances)
    {
        var place = Dice.Range(0, chances.Sum());
        for (var quality = PetQuality.S; quality < PetQuality.C; quality++)
            if ((place -= chances[(int)quality]) < 0) return quality;
        return PetQuality.C;
    }

    private static Parsed<float[]> ChancesIn(Saved<string> saved) => new(saved, static text =>
    {
        var parts = text.Split(',');
        return [.. Enum.GetValues<PetQuality>().Select(quality => Math.Max(0, StaticFuns.StrToFloat(parts.ElementAtOrDefault((int)quality))))];
    }, static _ => "");
}
