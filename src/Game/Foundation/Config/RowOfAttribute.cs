namespace Game;

/// <summary>The key of a row in another table, or in the same one.</summary>
public sealed class RowOfAttribute<TRow>() : NamesAttribute($"row in {new TableColumns(typeof(TRow)).Table}") where TRow : TableRow<TRow>
{
    public override bool IsThere(string name) => TableRow<TRow>.Find(name) is not null;
}
