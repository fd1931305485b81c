namespace Game;

/// <summary>The event buttons at one side of the home page, one below the other, and smaller where they would reach what lies below.</summary>
public sealed class EventColumn : Component
{
    /// <summary>A button with the sign below it, and the room up to the next.</summary>
    private const float Height = 161, Gap = 21;

    /// <summary>From here the button can't be seen.</summary>
    private const float Outside = 260;

    private List<EventButton> buttons = [];

    /// <summary>-1 at the left side, 1 at the right.</summary>
    public float Side { get; set; }

    public IReadOnlyList<EventButton> Buttons => buttons;

    /// <summary>Lets buttons come and go, and the others close up.</summary>
    /// <param name="wanted">The first stands on top.</param>
    public void Show(List<EventButton> wanted, bool atOnce)
    {
        foreach (var button in buttons.Except(wanted))
            if (button.Object.Parent == Object) button.SlideOut(PlaceOf(buttons.IndexOf(button), Outside));
        buttons = wanted;
        Object.LocalScale = new Vector2(MathF.Min(1, (Object.Rect!.Size.Y + Gap) / (wanted.Count * (Height + Gap))));
        for (var i = 0; i < wanted.Count; i++)
        {
            if (wanted[i].Object.Parent != Object) wanted[i].Enter(Object);
            wanted[i].Slide(PlaceOf(i, Outside), PlaceOf(i, 0), atOnce);
        }
    }

    private Vector2 PlaceOf(int row, float away) => new(Side * away, -(Height - Gap) / 2 - row * (Height + Gap));
}
