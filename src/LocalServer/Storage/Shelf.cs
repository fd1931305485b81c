using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace LocalServer;

/// <summary>
/// What a feature keeps, by the names of players or whatever else it tells apart. To keep something new, give it a shelf with a name of
/// its own and its type a line in <see cref="KeptJson"/>.
/// </summary>
internal sealed class Shelf<T>(Store store, string shelf, JsonTypeInfo<T> type) where T : class
{
    /// <summary>Null when there is nothing. What is read is a copy: changes to it count when it is put back.</summary>
    public T? this[string name]
    {
        get => store.Get(shelf, name) is { } text ? Read(text) : null;
        set
        {
            if (value is null) store.Remove(shelf, name);
            else store.Set(shelf, name, JsonSerializer.Serialize(value, type));
        }
    }

    public IEnumerable<(string Name, T Value)> All() => store.GetAll(shelf).Select(row => (row.Name, Read(row.Value)));

    private T Read(string text) => JsonSerializer.Deserialize(text, type)!;
}
