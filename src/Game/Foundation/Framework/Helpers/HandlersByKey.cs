namespace Game;

/// <summary>Keeps handlers in a dictionary as an event keeps them: any number under a key, in the order in which they came.</summary>
internal static class HandlersByKey
{
    public static void AddHandler<TKey, THandler>(this Dictionary<TKey, THandler> table, TKey key, THandler handler) where TKey : notnull where THandler : Delegate =>
        table[key] = (THandler)Delegate.Combine(table.GetValueOrDefault(key), handler);

    /// <summary>Of one that was added twice, the later goes.</summary>
    public static void RemoveHandler<TKey, THandler>(this Dictionary<TKey, THandler> table, TKey key, THandler handler) where TKey : notnull where THandler : Delegate
    {
        if (Delegate.Remove(table.GetValueOrDefault(key), handler) is THandler left) table[key] = left;
        else table.Remove(key);
    }
}
