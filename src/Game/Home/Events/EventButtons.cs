namespace Game;

/// <summary>
/// The buttons of all timed events. Those that are open stand in two columns at the sides of the home page, the most urgent on top;
/// what doesn't fit waits behind a button of its own.
/// </summary>
public sealed class EventButtons : Component
{
    /// <summary>In both columns together. More would crowd the town, or be too small to read.</summary>
    private const int Room = 8;

    /// <summary>Seconds from the start of the game in which the server's answers still bring buttons that stood there before.</summary>
    private const double Beginning = 10;

    /// <summary>Where each button was last seen, as <see cref="EventColumn.Side"/>; 0 before it came for the first time.</summary>
    private static readonly SavedEach<string, int> Sides = new("Home", "EventSide");

    private readonly List<EventButton> buttons = [];
    private List<EventButton> open = [];
    private int shownIn = -1;
    private bool areSidesKept;

    public EventColumn LeftSide = null!, RightSide = null!;
    public MoreEvents BtnMore = null!;

    /// <summary>Each event adds the template of its button.</summary>
    public static Guests All { get; } = new();

    /// <summary>Lets each running event show what the last level brought it, and calls back when all have.</summary>
    public void CheckActivityReward(Action callBack)
    {
        var longest = 0f;
        foreach (var button in buttons)
            if (button.Object.IsActive && button.GetWinCount() is > 0 and var count) longest = Math.Max(longest, button.ShowAddAni(count) + 0.6f);
        if (longest == 0) callBack();
        else this.CountTo(0, 1, longest, static _ => { }).OnComplete(callBack);
    }

    /// <summary>Now and then, so that the buttons come, go and count down.</summary>
    public void UpdateActivities()
    {
        foreach (var button in buttons) button.CheckData();
        if (HasChanged()) Arrange();
        if (!areSidesKept && Clock.RealNow > Beginning) KeepSides();
        BtnMore.CheckData();
    }

    protected override void Created() => buttons.AddRange(All.Invite<EventButton>(Object));

    private bool HasChanged()
    {
        if (shownIn != LeftSide.Object.Rect!.Version) return true;
        foreach (var button in buttons)
            if (button.IsOpen != open.Contains(button)) return true;
        return false;
    }

    private void Arrange()
    {
        var isFirst = shownIn < 0;
        shownIn = LeftSide.Object.Rect!.Version;
        open = [.. buttons.Where(static button => button.IsOpen).OrderByDescending(static button => button.SuccIcon.ActiveSelf).ThenBy(static button => button.SecondsLeft)];
        var shown = open;
        if (open.Count > Room)
        {
            // Whoever has news from the last level shows them.
            var first = open.OrderByDescending(static button => button.GetWinCount() > 0).Take(Room - 1).ToHashSet();
            shown = [.. open.Where(first.Contains), BtnMore];
        }
        BtnMore.Fold([.. open.Except(shown)]);
        Seat(shown, isFirst);
    }

    // Players find things by their place, also tomorrow. So each stays where it was last seen, whatever comes first or ends first.
    private void Seat(List<EventButton> shown, bool atOnce)
    {
        List<EventButton> left = [.. shown.Where(static button => SideOf(button).Value < 0)], right = [.. shown.Where(static button => SideOf(button).Value > 0)];
        foreach (var button in shown.Except(left).Except(right).ToList())
        {
            var isLeft = left.Count <= right.Count;
            SideOf(button).Value = isLeft ? -1 : 1;
            (isLeft ? left : right).Add(button);
        }
        Even(left, right);
        Even(right, left);
        LeftSide.Show([.. left.OrderBy(shown.IndexOf)], atOnce);
        RightSide.Show([.. right.OrderBy(shown.IndexOf)], atOnce);
        areSidesKept = false;
    }

    private static Saved<int> SideOf(EventButton button) => Sides[button.Object.Name];

    // Whoever made room stays there. Only at the beginning it stands in for those that are still on their way, and goes back when they come.
    private void KeepSides()
    {
        foreach (var column in (ReadOnlySpan<EventColumn>)[LeftSide, RightSide])
            for (var i = 0; i < column.Buttons.Count; i++) SideOf(column.Buttons[i]).Value = (int)column.Side;
        areSidesKept = true;
    }

    // It is always the same one that makes room.
    private void Even(List<EventButton> many, List<EventButton> few)
    {
        while (many.Count > few.Count + 1)
        {
            var guest = many.MinBy(buttons.IndexOf)!;
            many.Remove(guest);
            few.Add(guest);
        }
    }
}
