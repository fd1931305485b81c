namespace Economy;

/// <summary>Something that stars can buy.</summary>
internal sealed record Purchase(string Id, int Stars, Func<bool> Buy)
{
    /// <summary>Restores the town.</summary>
    public bool IsStep => AreaBuildingRow.Find(Id) is not null;
}
