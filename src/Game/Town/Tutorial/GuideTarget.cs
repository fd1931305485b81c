namespace Game;

/// <summary>What the tutorial can point at.</summary>
public enum GuideTarget
{
    /// <summary>The button of the next level.</summary>
    Play,

    /// <summary>The button that leads to the town's restoration, and the price of a step there.</summary>
    TaskButton, TaskStep,

    /// <summary>A bed to harvest, one to plant, and the price of the first seed.</summary>
    RipeBed, EmptyBed, Seed,

    /// <summary>The button that leads to the orders, and that of an order that can be delivered.</summary>
    OrderButton, Delivery,

    /// <summary>The button that leads to the farm's buildings, and the price there of the hens' yard or the feed mill.</summary>
    BuildButton, BuildingPrice,

    /// <summary>The yard of the hens, and the buttons by which hens are bought and fed.</summary>
    Pen, Animal, Feed,

    /// <summary>The feed mill, and the button of what it can make.</summary>
    Mill, Product
}
