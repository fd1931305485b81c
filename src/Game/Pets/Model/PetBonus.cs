namespace Game;

/// <summary>What the level of their owner gives to all pets, and what their strength is worth.</summary>
public static class PetBonus
{
    /// <summary>Levels of a step, attack and hit points that each step adds, what a point of attack and a hit point count: "100#0.01#25#4#1.33".</summary>
    public static readonly Saved<string> PetPowerBonus = new("PetData", "PetPowerBonus", "100#0.01#25#4#1.33") { Setting = "farmConfig.PetPowerBonus" };

    private sealed record Numbers(int Base, float Attack, int HP, float AttackValue, float HPValue);

    private static readonly Parsed<Numbers> Known = new(PetPowerBonus, Read, static _ => PetPowerBonus.Value);

    /// <summary>The levels that make a step.</summary>
    public static int Base => Known.Value.Base;

    public static int StepsAt(int level) => level / Base;

    /// <summary>The share of its attack that a pet gets in addition.</summary>
    public static float AttackAt(int level) => Known.Value.Attack * StepsAt(level);

    public static int HPAt(int level) => Known.Value.HP * StepsAt(level);

    public static int PowerOf(int attack, int hp) => (int)(Known.Value.AttackValue * attack + Known.Value.HPValue * hp);

    public static int PowerOf(IEnumerable<PetObj> pets) => pets.Sum(static pet => pet.Power);

    private static Numbers Read(string text)
    {
        var parts = text.Split('#');
        return new(Math.Max(1, StaticFuns.StrToInt(Part(0))), StaticFuns.StrToFloat(Part(1)), StaticFuns.StrToInt(Part(2)), StaticFuns.StrToFloat(Part(3)), StaticFuns.StrToFloat(Part(4)));

        string Part(int index) => parts.ElementAtOrDefault(index) ?? "";
    }
}
