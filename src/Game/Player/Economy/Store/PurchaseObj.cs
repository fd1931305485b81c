namespace Game;

/// <summary>A product as the store knows it.</summary>
public sealed record PurchaseObj(string Id, decimal Price, string GoodName);
