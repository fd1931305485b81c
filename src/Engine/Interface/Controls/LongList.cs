namespace Engine;

/// <summary>
/// A list of any length in a scroll view. Only as many rows exist as are seen; they are filled anew as they come round. What the
/// player looks at stays in its place when items come or go elsewhere.
/// </summary>
public sealed partial class LongList : Component
{
    private readonly List<(SceneObject Row, int Index, bool IsFilled)> rows = [];
    private readonly ListPlaces places = new();
    private ScrollView scroll = null!;
    private SceneObject? ruler;
    private Vector2 laidOutFor;
    private bool isEndSeen;
    private int count;

    /// <summary>Shows an item in a row.</summary>
    public event Action<SceneObject, int>? Fill;

    /// <summary>The row in the content that all others are copies of; it stays hidden.</summary>
    public SceneObject Row { get; set; } = null!;

    /// <summary>Room between two rows.</summary>
    public float Spacing { get; set; }

    /// <summary>Room before the first row, and after the last.</summary>
    public float Before { get; set; }
    public float After { get; set; }

    /// <summary>Begins at its last item and stays there while items are added, as a chat does. A short list lies at the end of the view.</summary>
    public bool FromEnd { get; set; }

    /// <summary>Each row is as long as its own layout makes it. All items are measured when they come.</summary>
    public bool Uneven { get; set; }

    /// <summary>Number of items. Rows already shown are kept; <see cref="Refresh"/> fills them again.</summary>
    public int Count
    {
        get => count;
        set
        {
            value = Math.Max(0, value);
            if (value > count) Insert(count, value - count);
            else Remove(value, count - value);
        }
    }

    private bool IsRow => scroll.Horizontal;

    /// <summary>Shows other items, each by means of <paramref name="fill"/>. The place in the list stays.</summary>
    public void Show(int items, Action<SceneObject, int> fill)
    {
        Fill = fill;
        count = Math.Max(0, items);
        Refresh();
    }

    /// <summary>Fills every row again, since the items have changed.</summary>
    public void Refresh()
    {
        for (var i = 0; i < rows.Count; i++) rows[i] = rows[i] with { IsFilled = false };
        if (!WasCreated || scroll.Content is null) return;
        var wasAtEnd = FromEnd && (places.Count == 0 || isEndSeen);
        laidOutFor = Object.Rect!.Size;
        catchUp?.Kill();
        lag = 0;
        places.Clear();
        Measure(0, count);
        Resize();
        if (wasAtEnd) Place = 1;
        else Update();
    }

    /// <summary>Tells that items have come, before the one that had this index until now.</summary>
    public void Insert(int index, int items = 1) => Change(index, items, 0);

    /// <summary>Tells that items have gone.</summary>
    public void Remove(int index, int items = 1) => Change(index, 0, items);

    /// <summary>The row that shows an item now, if any.</summary>
    public SceneObject? RowOf(int index) => index >= 0 && SlotOf(index) is >= 0 and var slot ? rows[slot].Row : null;

    protected internal override void Created()
    {
        scroll = Object.Get<ScrollView>() ?? throw new InvalidOperationException($"The long list \"{Object}\" needs a scroll view");
        if (Row is null) throw new InvalidOperationException($"The long list \"{Object}\" needs a row to copy");
        scroll.DragBegun += () => glide?.Kill();
        Row.SetActive(false);
    }

    // The first child of the scroll view is known once all its components are created.
    protected internal override void Started()
    {
        if (places.Count != count) Refresh();
        isReady = true;
        whenReady?.Invoke();
        whenReady = null;
    }

    protected internal override void LateFrame()
    {
        // In a window of another size lines break elsewhere, and a chat ends elsewhere.
        if ((Uneven || FromEnd) && Object.Rect!.Size != laidOutFor) Refresh();
        else Update();
    }

    private void Change(int index, int come, int gone)
    {
        if (come == 0 && gone == 0) return;
        count += come - gone;
        if (!WasCreated || scroll.Content is null) return;
        var wasAtEnd = FromEnd && (places.Count == 0 || isEndSeen);
        var (first, isEmpty) = (FirstInView, places.Count == 0);
        var before = Start + places.StartOf(first);
        var seenAt = index > 0 ? SeenAt(index - 1) : 0;
        places.Remove(index, gone);
        Measure(index, come);
        // Whoever presses a button in a row means the item that it shows.
        for (var i = 0; i < rows.Count; i++)
        {
            var (row, shown, _) = rows[i];
            if (shown >= index) rows[i] = (row, shown < index + gone ? -1 : shown + come - gone, false);
        }
        Resize();

        if (index <= first && !isEmpty)
        {
            var now = come > 0 ? first + come : Math.Max(index, first - gone);
            var shift = Start + places.StartOf(now) - before;
            scroll.Shift(IsRow ? new Vector2(-shift, 0) : new Vector2(0, shift));
        }
        var place = scroll.Content.Object.LocalPosition;
        if (!scroll.IsDragged && scroll.Nearest(place) != place) scroll.Snap();
        Update();
        if (!wasAtEnd || scroll.IsDragged) return;
        glide?.Kill();
        Place = 1;
        if (index > 0 && !isEmpty) CatchUp(seenAt, index, come > 0);
    }

    private void Measure(int index, int items)
    {
        if (!Uneven)
        {
            places.Insert(index, items, Size(Row.Rect!.Size) + Spacing);
            return;
        }
        if (items == 0) return;
        // Nobody sees it: it goes before anything is drawn.
        ruler ??= Row.Copy();
        ruler.SetActive(true);
        for (var i = index; i < index + items; i++)
        {
            Fill?.Invoke(ruler, i);
            ruler.Get<LayoutGroup>()?.Rebuild();
            places.Insert(i, 1, Size(ruler.Rect!.Size) + Spacing);
        }
        ruler.SetActive(false);
    }

    private void Resize()
    {
        var content = scroll.Content!;
        // The upper left corner stays where it is.
        var length = Start + Math.Max(0, places.Total - Spacing) + After;
        content.SetSize(IsRow ? content.Size with { X = length } : content.Size with { Y = length });
    }

    private void Update()
    {
        if (scroll.Content is not { } content || count != places.Count) return;
        var hidden = Passed - Start;
        var last = places.ItemAt(hidden + Size(Object.Rect!.Size) - MathF.Min(lag, 0) - 0.01f);
        var (first, end) = (places.ItemAt(hidden - MathF.Max(lag, 0)), count == 0 ? 0 : last + 1);
        MakeRows(end - first);

        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Index < first || rows[i].Index >= end) rows[i] = (rows[i].Row, -1, false);
        for (var index = first; index < end; index++) ShowItem(index, content);
        foreach (var (row, index, _) in rows)
            if (index < 0) row.SetActive(false);
        isEndSeen = IsAtEnd;
    }

    // An item that stays in view keeps its row.
    private void ShowItem(int index, RectTransform content)
    {
        var slot = SlotOf(index) is >= 0 and var kept ? kept : SlotOf(-1);
        var (row, _, isFilled) = rows[slot];
        if (!isFilled)
        {
            rows[slot] = (row, index, true);
            row.SetActive(true);
            Fill?.Invoke(row, index);
        }
        Put(row, index, content);
    }

    private void Put(SceneObject row, int index, RectTransform content)
    {
        var (rect, start) = (row.Rect!, Start + places.StartOf(index) + LagOf(index));
        if (Uneven) rect.SetSize(IsRow ? rect.Size with { X = places.LengthOf(index) - Spacing } : rect.Size with { Y = places.LengthOf(index) - Spacing });
        row.LocalPosition = IsRow
            ? new Vector2(content.Min.X + start + rect.Size.X * rect.Pivot.X, row.LocalPosition.Y)
            : new Vector2(row.LocalPosition.X, content.Max.Y - start - rect.Size.Y * (1 - rect.Pivot.Y));
    }

    private void MakeRows(int wanted)
    {
        if (rows.Count >= wanted) return;
        // One more is seen while two are cut.
        while (rows.Count < Math.Min(wanted + 1, count)) rows.Add((Row.Copy(), -1, false));
    }

    /// <summary>Where the row of an item stands in the list of rows, or, for -1, one that shows none; -1 when there is no such row.</summary>
    private int SlotOf(int index)
    {
        for (var slot = 0; slot < rows.Count; slot++)
            if (rows[slot].Index == index) return slot;
        return -1;
    }

    private float Size(Vector2 size) => IsRow ? size.X : size.Y;
}
