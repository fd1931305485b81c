namespace Game;

/// <summary>What kind of thing stands on the map.</summary>
public enum GoodViewType { None, Build, Role, Land, Poul, FarmGoods, Animal, Ruins, Tree, Grass }
