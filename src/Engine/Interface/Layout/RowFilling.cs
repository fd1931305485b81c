namespace Engine;

/// <summary>Fills lists from data.</summary>
public static class RowFilling
{
    /// <summary>
    /// Shows each item in a row of its own: this one, and copies of it beside it. Rows are used again, and surplus ones wait hidden.
    /// In a long list only the items in view get rows.
    /// </summary>
    public static void Fill<TRow, TItem>(this TRow first, IReadOnlyList<TItem> items, Action<TRow, TItem> show) where TRow : Component
    {
        if (first.Object.GetInParents<LongList>() is { } list && list.Row == first.Object)
        {
            list.Show(items.Count, (row, index) => show(row.Get<TRow>()!, items[index]));
            return;
        }
        var rows = first.Object.Parent!.Children.Where(child => child.Source == first.Object.Source).ToList();
        while (rows.Count < items.Count) rows.Add(first.Object.Copy());
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].SetActive(i < items.Count);
            if (i < items.Count) show(rows[i].Get<TRow>()!, items[i]);
        }
    }
}
