namespace Game;

/// <summary>What a step of the tutorial wants to be tapped. Where that lies in a window or panel, the way there comes first.</summary>
public enum GuideTarget
{
    None,

    /// <summary>The button of the next level.</summary>
    Play,

    /// <summary>The price of a step of the town's restoration.</summary>
    Restoration,

    RipeBed, EmptyBed, Seed,

    /// <summary>The button that leads to the orders, and that of one that can be delivered.</summary>
    Orders, Delivery,

    /// <summary>The button that leads to the farm's buildings, and the prices there of the hens' yard and of the mill for their feed.</summary>
    Buildings, HenYard, FeedMill,

    /// <summary>The yard of the hens, and the buttons by which they are bought and fed.</summary>
    Pen, Animal, Feed,

    /// <summary>The feed mill, and the button of what it can make.</summary>
    Mill, Product,

    /// <summary>The tab that leads to the team.</summary>
    Team,

    /// <summary>The tab of the pets, and there the egg, the button that sends out the best, and that of the guide.</summary>
    Pets, Egg, BestPets, PetGuide
}
