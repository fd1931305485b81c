namespace Game;

/// <summary>What a building of the farm is for.</summary>
public enum FarmBuildingType { Land, Base, Poul, Building, Trim = 100 }
