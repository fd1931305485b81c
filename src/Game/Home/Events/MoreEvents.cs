namespace Game;

/// <summary>Leads to the events for which the sides of the home page have no room.</summary>
public sealed class MoreEvents : EventButton
{
    private const int InARow = 3;

    private static readonly Vector2 Cell = new(190, 196);

    private List<EventButton> folded = [];
    private bool wasOpen;

    /// <summary>Where they wait.</summary>
    public SceneObject Shelf = null!;

    public void Fold(List<EventButton> events)
    {
        folded = events;
        IsOpen = events.Count > 0;
        TxtTime.Value = $"+{events.Count}";
        if (!IsOpen) Shelf.SetActive(false);
        var rows = (events.Count + InARow - 1) / InARow;
        Shelf.Rect!.SizeDelta = new Vector2(InARow, rows) * Cell + new Vector2(70, 150);
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i].Object.Parent != Shelf) events[i].Enter(Shelf);
            var (row, inThisRow) = (i / InARow, Math.Min(InARow, events.Count - i / InARow * InARow));
            events[i].Slide(default, new Vector2(i % InARow - (inThisRow - 1) / 2f, -row) * Cell - new Vector2(0, 190), atOnce: true);
        }
    }

    public override void CheckData() => SuccIcon.SetActive(folded.Exists(static button => button.SuccIcon.ActiveSelf));

    /// <summary>The finger closes the shelf before it is known whether it meant this button.</summary>
    public void OnPress() => wasOpen = Shelf.ActiveSelf;

    public void OnClickBtn() => Shelf.SetActive(!wasOpen);
}
