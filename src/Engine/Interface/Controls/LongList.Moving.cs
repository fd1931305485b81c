namespace Engine;

/// <summary>Where in the list the player is, and how it gets elsewhere.</summary>
public sealed partial class LongList
{
    /// <summary>Seconds between two rows that slide in, and that each takes.</summary>
    private const float SlideDelay = 0.03f, SlideTime = 0.35f;

    /// <summary>Seconds in which rows move up for a new one at the end, or close a gap.</summary>
    private const float CatchUpTime = 0.25f;

    private Tween? glide, catchUp;

    /// <summary>How far rows are still behind their place, up to the item before which they stand.</summary>
    private float lag;
    private int lagEnd;

    private bool isReady;

    /// <summary>What was asked of a list that has never been seen.</summary>
    private Action? whenReady;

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

    /// <summary>Nothing lies before what is in view.</summary>
    public bool IsAtStart => Passed < 1;

    /// <summary>True as soon as half of the last row is seen.</summary>
    public bool IsAtEnd => Beyond - Passed < Math.Max(1, Size(Row.Rect!.Size) / 2);

    /// <summary>Length of the items that lie outside of the view.</summary>
    private float Beyond => Math.Max(0, Size(scroll.Content!.Size) - Size(Object.Rect!.Size));

    /// <summary>Length of the content before the view.</summary>
    public float Passed
    {
        get
        {
            if (scroll.Content is not { } content || Object.Rect is not { } view) return 0;
            var place = content.Object.LocalPosition;
            return IsRow ? view.Min.X - (place.X + content.Min.X) : place.Y + content.Max.Y - view.Max.Y;
        }
    }

    /// <summary>Room before the first row: a short list that begins at its end lies there.</summary>
    private float Start => FromEnd ? Math.Max(Before, Size(Object.Rect!.Size) - After - Math.Max(0, places.Total - Spacing)) : Before;

    private float LagOf(int index) => index < lagEnd ? lag : 0;

    /// <summary>Distance of an item from the beginning of the view.</summary>
    private float SeenAt(int index) => Start + places.StartOf(index) + LagOf(index) - Passed;

    private int FirstInView => places.ItemAt(Passed - Start);

    /// <summary>Puts an item first in view, or as near to it as the list's end allows.</summary>
    /// <param name="seconds">Glides there instead.</param>
    public void ScrollTo(int index, float seconds = 0)
    {
        if (!isReady)
        {
            whenReady += () => ScrollTo(index);
            return;
        }
        glide?.Kill();
        if (count == 0) return;
        var place = Beyond <= 0 ? 0 : Math.Clamp(places.StartOf(Math.Clamp(index, 0, count - 1)) / Beyond, 0, 1);
        if (seconds <= 0) Place = place;
        else glide = this.CountTo(Place, place, seconds, at => Place = at).Ease(Ease.OutQuart);
    }

    /// <summary>Lets the rows in view come in from the right, one after another.</summary>
    public void SlideIn()
    {
        if (!isReady)
        {
            whenReady += SlideIn;
            return;
        }
        var (rest, width) = (Row.Rect!.AnchoredPosition.X, Object.Rect!.Size.X);
        for (var (index, delay) = (FirstInView, 0f); RowOf(index) is { Rect: { } row }; index++, delay += SlideDelay)
        {
            Tween.Kill(row);
            row.AnchoredPosition = row.AnchoredPosition with { X = rest + width };
            row.MoveXTo(rest, SlideTime).Delay(delay).Ease(Ease.OutBack);
        }
    }

    /// <summary>The view is at the list's end already. What was seen there gets to its new place by and by.</summary>
    /// <param name="seenAt">Where the item before the change was seen.</param>
    private void CatchUp(float seenAt, int index, bool hasCome)
    {
        catchUp?.Kill();
        lag = 0;
        var view = Size(Object.Rect!.Size);
        lag = Math.Clamp(seenAt - SeenAt(index - 1), -view, view);
        // New rows come in together with the others. Behind a gap all stay where they are.
        lagEnd = hasCome ? int.MaxValue : index;
        catchUp = this.CountTo(lag, 0, CatchUpTime, left => lag = left).Ease(Ease.OutQuart);
        Update();
    }
}
