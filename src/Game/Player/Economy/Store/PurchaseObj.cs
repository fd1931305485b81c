namespace Game;

/// <summary>A product as the store knows it.</summary>
public sealed record PurchaseObj(string id, decimal price, string goodName);
