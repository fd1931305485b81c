namespace Engine;

/// <summary>A list of any length in a scroll view. Only as many rows exist as are seen; they are filled anew as they come round.</summary>
public class LongList : Component
{
    private readonly List<(SceneObject Row, int Index)> rows = [];
    private ScrollView scroll = null!;
    private int count;

    /// <summary>Shows an item in a row.</summary>
    public event Action<SceneObject, int>? Fill;

    /// <summary>The row in the content that all others are copies of; it stays hidden.</summary>
    public SceneObject Row { get; set; } = null!;

    /// <summary>Room between two rows.</summary>
    public float Spacing { get; set; }

    /// <summary>Number of items. Rows already shown are kept; <see cref="Refresh"/> fills them again.</summary>
    public int Count
    {
        get => count;
        set
        {
            count = Math.Max(0, value);
            if (!WasCreated) return;
            Resize();
            Update();
        }
    }

    private float Pitch => Size(Row.Rect!.Size) + Spacing;
    private bool IsRow => scroll.Horizontal;

    /// <summary>Shows other items, each by means of <paramref name="fill"/>. What is in view stays there.</summary>
    public void Show(int items, Action<SceneObject, int> fill)
    {
        Fill = fill;
        Forget();
        Count = items;
    }

    /// <summary>Fills every row again, since the items have changed.</summary>
    public void Refresh()
    {
        Forget();
        if (WasCreated) Update();
    }

    /// <summary>Puts an item first in view, or as near to it as the list's end allows.</summary>
    public void ScrollTo(int index) => Place = PlaceOf(index);

    /// <summary>What is in view: 0 is the start of the list, 1 its end.</summary>
    public float Place
    {
        get => IsRow ? scroll.Place.X : 1 - scroll.Place.Y;
        set
        {
            scroll.Place = IsRow ? new Vector2(value, 0) : new Vector2(0, 1 - value);
            Update();
        }
    }

    /// <summary>The <see cref="Place"/> at which an item is first in view.</summary>
    public float PlaceOf(int index) => Beyond <= 0 ? 0 : Math.Clamp(index * Pitch / Beyond, 0, 1);

    /// <summary>Length of the items that lie outside of the view.</summary>
    public float Beyond => Math.Max(0, Size(scroll.Content!.Size) - Size(scroll.Object.Rect!.Size));

    /// <summary>The row that shows an item now, if any.</summary>
    public SceneObject? RowOf(int index)
    {
        foreach (var (row, shown) in rows)
            if (shown == index && index >= 0) return row;
        return null;
    }

    protected internal override void Created()
    {
        scroll = Object.Get<ScrollView>() ?? throw new InvalidOperationException($"The long list \"{Object}\" needs a scroll view");
        Row.SetActive(false);
    }

    // The first child of the scroll view is known once all its components are created.
    protected internal override void Started() => Count = count;

    protected internal override void LateFrame() => Update();

    private void Resize()
    {
        if (scroll.Content is not { } content) return;
        var length = MathF.Max(0, count * Pitch - Spacing);
        content.SetSize(IsRow ? content.Size with { X = length } : content.Size with { Y = length });
        foreach (var (row, index) in rows)
            if (index >= 0) Put(row, index, content);
        if (!scroll.IsDragged) scroll.Snap();
    }

    private void Update()
    {
        if (scroll.Content is not { } content || Object.Rect is not { } view) return;
        var place = content.Object.LocalPosition;
        var hidden = IsRow ? view.Min.X - (place.X + content.Min.X) : place.Y + content.Max.Y - view.Max.Y;
        var first = Math.Max(0, (int)MathF.Floor(hidden / Pitch));
        var end = Math.Min(count, (int)MathF.Ceiling((hidden + Size(view.Size)) / Pitch));
        MakeRows((int)MathF.Ceiling(Size(view.Size) / Pitch) + 1, end - first);

        for (var i = 0; i < rows.Count; i++)
        {
            var (row, index) = rows[i];
            if (index < first || index >= end) rows[i] = (row, -1);
        }
        for (var index = first; index < end; index++) ShowItem(index, content);
        foreach (var (row, index) in rows)
            if (index < 0) row.SetActive(false);
    }

    // Each item has its place in the round of rows, so one that stays in view keeps its row.
    private void ShowItem(int index, RectTransform content)
    {
        var slot = index % rows.Count;
        var (row, shown) = rows[slot];
        if (shown == index) return;
        rows[slot] = (row, index);
        Put(row, index, content);
        row.SetActive(true);
        Fill?.Invoke(row, index);
    }

    private void Put(SceneObject row, int index, RectTransform content)
    {
        var rect = row.Rect!;
        row.LocalPosition = IsRow
            ? new Vector2(content.Min.X + index * Pitch + rect.Size.X * rect.Pivot.X, row.LocalPosition.Y)
            : new Vector2(row.LocalPosition.X, content.Max.Y - index * Pitch - rect.Size.Y * (1 - rect.Pivot.Y));
    }

    private void MakeRows(int most, int wanted)
    {
        if (rows.Count >= wanted) return;
        while (rows.Count < Math.Min(most, count)) rows.Add((Row.Copy(), -1));
        // The round has grown, so every item gets a new place in it.
        Forget();
    }

    private void Forget()
    {
        for (var i = 0; i < rows.Count; i++) rows[i] = (rows[i].Row, -1);
    }

    private float Size(Vector2 size) => IsRow ? size.X : size.Y;
}
