namespace Engine;

/// <summary>Where each item of a list begins. Items of one length need no memory; others are kept one by one.</summary>
internal sealed class ListPlaces
{
    private readonly List<float> lengths = [];

    /// <summary>Where items begin, as far as that is known: what lies behind a change is added up again when it is asked for.</summary>
    private readonly List<float> starts = [0];

    private float each;

    public int Count { get; private set; }

    public float Total => StartOf(Count);

    public void Clear()
    {
        Count = 0;
        each = 0;
        lengths.Clear();
        Forget(0);
    }

    public void Insert(int index, int items, float length)
    {
        if (Count == 0) each = length;
        if (lengths.Count == 0 && length != each)
            for (var i = 0; i < Count; i++) lengths.Add(each);
        var isEven = lengths.Count == 0 && length == each;
        Count += items;
        if (isEven) return;
        for (var i = 0; i < items; i++) lengths.Insert(index, length);
        Forget(index);
    }

    public void Remove(int index, int items)
    {
        Count -= items;
        if (lengths.Count == 0) return;
        lengths.RemoveRange(index, items);
        Forget(index);
    }

    public float LengthOf(int index) => lengths.Count == 0 ? each : lengths[index];

    public float StartOf(int index)
    {
        if (lengths.Count == 0) return index * each;
        while (starts.Count <= index) starts.Add(starts[^1] + lengths[starts.Count - 1]);
        return starts[index];
    }

    /// <summary>The item at a distance from the first one's beginning, or the nearest.</summary>
    public int ItemAt(float distance)
    {
        if (Count == 0 || distance <= 0) return 0;
        if (lengths.Count == 0) return Math.Min(Count - 1, (int)(distance / each));
        var (low, high) = (0, Count - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (StartOf(middle) <= distance) low = middle;
            else high = middle - 1;
        }
        return low;
    }

    private void Forget(int from) => starts.RemoveRange(Math.Min(starts.Count, from + 1), Math.Max(0, starts.Count - from - 1));
}
