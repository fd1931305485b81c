namespace Game;

/// <summary>
/// A fight of two teams, from the first blow to the last. The pets in front hit each other at the same moment, until a side has none left;
/// when the last of both fall together, the player has lost. Whoever has this knows how it ends: the screen only shows it.
/// </summary>
public sealed class PetFight
{
    private readonly List<PetRound> rounds = [];

    /// <param name="mine">Those of the player. Sites say who fights first.</param>
    public PetFight(IEnumerable<PetObj> mine, IEnumerable<PetObj> theirs)
    {
        (Mine, Theirs) = ([.. mine.OrderBy(static pet => pet.Site)], [.. theirs.OrderBy(static pet => pet.Site)]);
        var (my, their) = (0, 0);
        var (myHP, theirHP) = (HPOf(Mine, my), HPOf(Theirs, their));
        while (my < Mine.Count && their < Theirs.Count)
        {
            var round = new PetRound(my, their, Math.Max(0, myHP - Theirs[their].Attack), Math.Max(0, theirHP - Mine[my].Attack));
            rounds.Add(round);
            (myHP, theirHP) = (round.MyHP, round.TheirHP);
            if (myHP == 0) myHP = HPOf(Mine, ++my);
            if (theirHP == 0) theirHP = HPOf(Theirs, ++their);
        }
        IsWon = my < Mine.Count;
        IsDraw = !IsWon && their == Theirs.Count;
    }

    /// <summary>In the order in which they fight.</summary>
    public IReadOnlyList<PetObj> Mine { get; }

    /// <inheritdoc cref="Mine"/>
    public IReadOnlyList<PetObj> Theirs { get; }

    public IReadOnlyList<PetRound> Rounds => rounds;
    public bool IsWon { get; }

    /// <summary>The last of both have fallen together: lost, but by a whisker.</summary>
    public bool IsDraw { get; }

    /// <summary>Who brought down most of the losers, and how many. Of two it's the one that stood longer.</summary>
    public (PetObj Pet, int Felled) Hero
    {
        get
        {
            var winners = IsWon ? Mine : Theirs;
            var felled = rounds.Where(round => (IsWon ? round.TheirHP : round.MyHP) == 0).CountBy(round => IsWon ? round.Mine : round.Theirs).Reverse().MaxBy(static felled => felled.Value);
            return (winners[felled.Key], felled.Value);
        }
    }

    private static int HPOf(IReadOnlyList<PetObj> pets, int index) => index < pets.Count ? pets[index].HP : 0;
}
