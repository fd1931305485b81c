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
    public List<Purchase> Bought { get; } = [];

    /// <summary>The minutes that delivered orders had to wait.</summary>
    public List<double> Waits { get; } = [];

    public List<OrdersRow> GivenUp { get; } = [];
}
