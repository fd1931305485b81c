namespace Game;

/// <summary>What the cells of a field name. A <see cref="DataTable"/> only keeps it, for those who edit the file.</summary>
public enum DataFieldAssetType { Data, LocalizedLanguage, Prefab, TableKey, Texture }
