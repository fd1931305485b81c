namespace Economy;

/// <summary>A won level, and what came of everything else after it.</summary>
internal sealed class Day(int level)
{
    /// <summary>The one that is next now.</summary>
    public int Level => level;

    public double Minute { get; set; }

    /// <summary>How often it was lost before.</summary>
    public int Lost { get; set; }

    /// <summary>How often only a few moves were lacking, and the player had the coins for them or rather kept what there was.</summary>
    public int OffersTaken { get; set; }

    /// <inheritdoc cref="OffersTaken"/>
    public int OffersDeclined { get; set; }

    /// <summary>How often there was no life left for another try, and how often nothing but waiting helped.</summary>
    public int OutOfLives { get; set; }

    /// <inheritdoc cref="OutOfLives"/>
    public int WaitsForLife { get; set; }

    public Books Books { get; } = new();

    /// <summary>What the player owns in the end.</summary>
    public Purse Has { get; set; }

    /// <summary>Something that stars buy for good isn't the player's yet.</summary>
    public bool HasWishForStars { get; set; }

    /// <summary>The same for coins.</summary>
    public bool HasWishForCoins { get; set; }

    public int Room { get; set; }
    public float Fullness { get; set; }

    /// <summary>Eggs that were opened.</summary>
    public int Eggs { get; set; }

    /// <summary>What pets have brought home from raids.</summary>
    public int Loot { get; set; }

    /// <summary>The pets that go out and those that are as old as the oldest from the hatchery, with their levels, and what those that go out are worth together.</summary>
    public string Pets { get; set; } = "";

    /// <inheritdoc cref="Pets"/>
    public int PetPower { get; set; }

    /// <summary>What stars have paid for, and stands or lives on for good.</summary>
    public List<Purchase> Bought { get; } = [];

    /// <summary>The same for coins.</summary>
    public int Upgrades { get; set; }

    /// <summary>The minutes that delivered orders had to wait.</summary>
    public List<double> Waits { get; } = [];

    public List<OrdersRow> GivenUp { get; } = [];
}
