namespace Game;

/// <summary>The kinds of goods; visitors have their tastes among them.</summary>
public enum GoodType { Crop = 1, Animal, AnimalProduct, Made, Feed, Ticket }
