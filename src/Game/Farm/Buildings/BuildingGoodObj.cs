namespace Game;

/// <summary>One good in the queue of a building, written as "Good_1300#1735689600#1".</summary>
public sealed class BuildingGoodObj
{
    /// <summary>In the place of the time at which work began.</summary>
    private const int NotBegun = -100;

    /// <summary>Percent of the time that each level of the building saves.</summary>
    public const int FasterPerLevel = 5;

    private readonly float needTime;

    /// <param name="bLevel">The building's level now: each makes all that follows a little faster.</param>
    /// <param name="petLv">Of a pet in the hatchery.</param>
    public BuildingGoodObj(int bLevel, string goodID, int petLv = 1)
    {
        (GoodID, PetLv) = (goodID, petLv);
        needTime = (1 - bLevel * FasterPerLevel / 100f) * (Pet?.Seconds ?? GoodListsRow.Get(goodID).Time * 60);
    }

    public BuildingGoodObj(int bLevel, string goodID, int timeStamp, int petLv) : this(bLevel, goodID, petLv) => TimeStamp = timeStamp;

    public string GoodID { get; }
    public int PetLv { get; }

    /// <summary>Who it is, when it comes out of an egg.</summary>
    public Hatchling? Pet => GoodListsRow.Find(GoodID) is null ? Hatchery.Pets.Find(GoodID, PetLv) : null;

    /// <summary>When work on it began, in seconds since 1970; what was paid for began long ago.</summary>
    public int TimeStamp { get; set; } = NotBegun;

    public bool IsWaiting => TimeStamp < 0;

    /// <summary>Gives way to another one that is at work.</summary>
    public void Wait() => TimeStamp = NotBegun;

    /// <summary>Seconds from beginning to end.</summary>
    public int GetNeedTime() => (int)needTime;

    /// <summary>Seconds until it is ready, once work on it has begun.</summary>
    public int GetLeftTime() => TimeStamp + GetNeedTime() - TimeServices.Instance.GetTimeStampSeconds();

    public override string ToString() => $"{GoodID}#{TimeStamp}#{PetLv}";
}
