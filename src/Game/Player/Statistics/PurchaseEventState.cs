namespace Game;

/// <summary>How far a purchase is.</summary>
public enum PurchaseEventState { Click, Failure, Success }
