namespace Game;

/// <summary>What players do that the tutorial may wait for.</summary>
public enum DoEventsKey
{
    /// <summary>The button of the next level was pressed.</summary>
    Play,

    /// <summary>A talk is over.</summary>
    EndTalk,

    /// <summary>A step of the town's restoration was paid.</summary>
    Restore,

    Harvest,

    /// <summary>The seeds are shown, and one was bought.</summary>
    OpenSeeds, Sow,

    /// <summary>The orders are shown, and one was delivered.</summary>
    OpenOrders, Deliver,

    /// <summary>The farm's buildings are shown, and one was bought.</summary>
    OpenBuildings, Build,

    /// <summary>A building stands on the map. The value is its id.</summary>
    Built,

    /// <summary>A pen was tapped, an animal bought, and the hungry ones fed.</summary>
    OpenPen, BuyAnimal, Feed,

    /// <summary>A building shows what it can make, and makes something.</summary>
    OpenProduction, Produce,

    /// <summary>The page of the team is shown.</summary>
    OpenTeam,

    /// <summary>The pets are shown, an egg was opened, the best were sent out, and the player reads how it all works.</summary>
    OpenPets, HatchPet, DeployPets, OpenPetGuide
}
