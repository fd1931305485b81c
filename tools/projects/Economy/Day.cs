namespace Economy;

/// <summary>What came of the farm after a level.</summary>
internal sealed class Day(int level, double minute)
{
    public int Level => level;
    public double Minute => minute;
    public int Won { get; init; }
    public int Stars { get; set; }
    public int Seeds { get; set; }
    public int Coins { get; set; }
    public int Savings { get; set; }
    public int Room { get; set; }
    public float Fullness { get; set; }
    /// <summary>Eggs that were opened, and coins for pets that had to go.</summary>
    public int Eggs { get; set; }

    /// <inheritdoc cref="Eggs"/>
    public int PetCoins { get; set; }

    /// <summary>The pets that go out, with their levels, and what they are worth together.</summary>
    public string Pets { get; set; } = "";

    /// <inheritdoc cref="Pets"/>
    public int PetPower { get; set; }

    public List<Purchase> Bought { get; } = [];

    /// <summary>The minutes that delivered orders had to wait.</summary>
    public List<double> Waits { get; } = [];

    public List<OrdersRow> GivenUp { get; } = [];
}
