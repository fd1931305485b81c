namespace Game;

/// <summary>What a record holds now, and what of it is not saved yet.</summary>
internal sealed record Record(string Name, RecordTable Table, bool WasMissing)
{
    public RecordTable Changes { get; } = new();

    public void Set(string key, SingleField field)
    {
        Table.Set(key, field);
        Changes.Set(key, field);
    }
}
