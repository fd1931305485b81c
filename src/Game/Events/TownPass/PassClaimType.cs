namespace Game;

/// <summary>The two sides of the town pass: what every player gets, and what comes on top for whoever has bought the pass.</summary>
public enum PassClaimType { Free, Pass }
