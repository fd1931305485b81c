namespace Game;

/// <summary>How often an egg holds a pet of each quality. Nobody reads it: the server tells the chances.</summary>
public sealed class DataPetsQuality : ConfigTable<DataPetsQuality, PetsQualityKey, PetsQualityType>;

public enum PetsQualityKey { Qual_1001, Qual_1002, Qual_1003, Qual_1004 }

public enum PetsQualityType { ID, Quality, Chance, ChanceVIP }
