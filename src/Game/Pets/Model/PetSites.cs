namespace Game;

/// <summary>Pets on numbered sites, one on each, written as "1#Pet_1001#2#Qa7Zk|3#Pet_1003#1#k2LmQ".</summary>
public sealed class PetSites
{
    private readonly Parsed<Kept> kept;

    /// <param name="saved">Where they are kept.</param>
    /// <param name="count">How many sites there can be.</param>
    public PetSites(Saved<string> saved, int count)
    {
        Count = count;
        kept = new Parsed<Kept>(saved, Read, static kept => string.Join('|', [.. kept.Pets, .. kept.Homeless, .. kept.Unknown]));
    }

    /// <param name="Homeless">Older versions could leave several at one site, or none at any.</param>
    /// <param name="Unknown">Pets that this version doesn't know. They stay in the text.</param>
    private sealed record Kept(List<PetObj> Pets, List<PetObj> Homeless, List<string> Unknown);

    public int Count { get; }

    /// <summary>Those that have a site, in the order in which they came.</summary>
    public IReadOnlyList<PetObj> Pets => kept.Value.Pets;

    /// <summary>The pet of a site. Whoever sets one has taken care of the last.</summary>
    public PetObj? this[int site]
    {
        get
        {
            foreach (var pet in kept.Value.Pets)
                if (pet.Site == site) return pet;
            return null;
        }
        set
        {
            kept.Value.Pets.RemoveAll(pet => pet.Site == site);
            if (value is not null) kept.Value.Pets.Add(value with { Site = site });
            kept.Save();
        }
    }

    /// <summary>The strongest and the weakest; null when nobody is here. Both leave no garbage, since signs ask all the time.</summary>
    public PetObj? Strongest
    {
        get
        {
            PetObj? found = null;
            foreach (var pet in kept.Value.Pets)
                if (found is null || pet.Power > found.Power) found = pet;
            return found;
        }
    }

    /// <inheritdoc cref="Strongest"/>
    public PetObj? Weakest
    {
        get
        {
            PetObj? found = null;
            foreach (var pet in kept.Value.Pets)
                if (found is null || pet.Power < found.Power) found = pet;
            return found;
        }
    }

    /// <summary>The first site that is open and free; 0 when there is none.</summary>
    public int FindEmpty(int open)
    {
        for (var site = 1; site <= Math.Min(open, Count); site++)
            if (this[site] is null) return site;
        return 0;
    }

    /// <summary>Hands out one that has no site, or null.</summary>
    public PetObj? TakeHomeless()
    {
        if (kept.Value.Homeless is not [var pet, ..] homeless) return null;
        homeless.RemoveAt(0);
        kept.Save();
        return pet;
    }

    private Kept Read(string text)
    {
        var read = new Kept([], [], []);
        foreach (var entry in text.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (PetObj.Read(entry) is not { } pet) read.Unknown.Add(entry);
            else if (pet.Site < 1 || pet.Site > Count || read.Pets.Exists(other => other.Site == pet.Site)) read.Homeless.Add(pet);
            else read.Pets.Add(pet);
        }
        return read;
    }
}
