/*
 * Holds the written value and a selection given by two indexes into it, which are equal when there
 * is only a caret. What the player types, pastes or deletes ends in Replace, which alone raises
 * Edited. Refresh then carries the state to the text, slides it until the caret is in view and
 * moves the caret. Before Created has found or made a text, Refresh does nothing, so values may be
 * set earlier and are shown once it runs.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A line that the player writes in. It uses the text below it, or makes one.</summary>
public sealed class InputField : Component, ITakesText, IPointerDown, IPointerDrag
{
    private const float Margin = 24;
    private const float PlaceholderAlpha = 0.5f;

    private Text? text;
    private Caret? caret;
    private string value = "";
    private string? placeholder;
    private float textAlpha;

    /// <summary>The end of the selection that moves, and the one that stays.</summary>
    private int at;
    private int anchor;

    /// <summary>Takes out of what is typed what nobody should write. Secrets stay as they are.</summary>
    public Func<string, string>? Clean { get; set; }

    /// <summary>After each change by the player.</summary>
    public event Action<string>? Edited;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    /// <summary>
    /// Setting it cuts line breaks and length but skips Clean, puts the caret at the end and
    /// doesn't raise Edited.
    /// </summary>
    public string Value
    {
        get => value;
        set
        {
            this.value = Cut(value);
            at = anchor = this.value.Length;
            Refresh();
        }
    }

    /// <summary>Most letters that fit in; 0 is no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Key of a text that is shown while there is nothing else.</summary>
    public string? Placeholder
    {
        get => placeholder;
        set
        {
            if (value is not null && !Texts.Has(value)) throw new ArgumentException($"there is no text \"{value}\"");
            placeholder = value;
            Refresh();
        }
    }

    /// <summary>Shows dots, and lets nobody copy what they stand for.</summary>
    public bool Secret { get; set; }

    public bool HasFocus => Pointers.Focus == this;

    internal int SelectionStart => Math.Min(at, anchor);
    internal int SelectionEnd => Math.Max(at, anchor);

    public void Focus()
    {
        Pointers.Focus = this;
        Refresh();
    }

    public void Type(string typed)
    {
        if (!Secret) typed = FontFace.Showable(Clean?.Invoke(typed) ?? typed);
        // When cleaning leaves nothing, the selection stays instead of being deleted.
        if (typed.Length > 0) Replace(typed);
    }

    public void Press(Key key)
    {
        switch (key)
        {
            case Key.Enter:
                // Focus goes first, so a handler of Submitted can take it back.
                Pointers.Focus = null;
                Submitted?.Invoke(value);
                break;
            // Without a selection the neighbouring sign is selected and deleted; at the edge Step
            // stays put and nothing is removed.
            case Key.Backspace when at == anchor: Remove(Step(at, -1), at); break;
            case Key.Delete when at == anchor: Remove(at, Step(at, 1)); break;
            case Key.Backspace or Key.Delete: Replace(""); break;
            // With a selection, an arrow only collapses it to the end on that side.
            case Key.Left: Select(at == anchor ? Step(at, -1) : SelectionStart); break;
            case Key.Right: Select(at == anchor ? Step(at, 1) : SelectionEnd); break;
            case Key.Home: Select(0); break;
            case Key.End: Select(value.Length); break;
            case Key.SelectAll: Select(0, value.Length); break;
            case Key.Copy or Key.Cut when at != anchor && !Secret:
                Outside.Current.Clipboard = value[SelectionStart..SelectionEnd];
                if (key == Key.Cut) Replace("");
                break;
            case Key.Paste: Type(Outside.Current.Clipboard); break;
        }
    }

    public void FocusLost()
    {
        anchor = at;
        Refresh();
    }

    public void PointerDown(Pointer pointer)
    {
        Focus();
        Select(IndexAt(pointer));
    }

    /// <summary>
    /// The anchor stays where the finger came down, and the moving end follows it.
    /// </summary>
    public void Drag(Pointer pointer) => Select(anchor, IndexAt(pointer));

    protected internal override void Created()
    {
        text = Object.GetInChildren<Text>() ?? MakeText();
        text.Tags = false;
        text.Align = Align.Left;
        // Kept because Refresh overwrites the text's alpha, dimming it for an empty value.
        textAlpha = text.Alpha;

        // Long lines slide within an area of their own, which takes the text's place.
        var area = new SceneObject("area", Object);
        // The area copies the text's placement before the text is stretched within it; the other
        // way round that placement would be lost.
        var (outer, inner) = (area.AddRect(), text.Object.Rect!);
        (outer.Pivot, outer.AnchorMin, outer.AnchorMax) = (inner.Pivot, inner.AnchorMin, inner.AnchorMax);
        (outer.SizeDelta, outer.AnchoredPosition) = (inner.SizeDelta, inner.AnchoredPosition);
        area.Add<ClipArea>();
        text.Object.SetParent(area, keepWorld: false);
        inner.Stretch();

        // As a child of the text, the caret slides along with it.
        var line = new SceneObject("caret", text.Object);
        line.AddRect().Stretch();
        caret = line.Add<Caret>();
        caret.Field = this;
        caret.Text = text;
        Refresh();
    }

    protected internal override void Hidden()
    {
        if (HasFocus) Pointers.Focus = null;
    }

    private Text MakeText()
    {
        var made = new SceneObject("text", Object);
        made.AddRect().Stretch(Margin, 0, Margin, 0);
        var writing = made.Add<Text>();
        writing.Font = FontName.Fredoka;
        writing.Colour = new SKColor(0x5a, 0x35, 0x17);
        return writing;
    }

    /// <summary>
    /// An empty value gives 0, since an index into the placeholder would mean nothing in the value.
    /// </summary>
    private int IndexAt(Pointer pointer) =>
        value.Length == 0 || text is null ? 0 : text.IndexAt(text.Object.ToLocal(pointer.World));

    private void Select(int to) => Select(to, to);

    private void Select(int from, int to)
    {
        (anchor, at) = (from, to);
        Refresh();
    }

    private void Remove(int from, int to)
    {
        (anchor, at) = (from, to);
        if (from != to) Replace("");
    }

    /// <summary>
    /// With "hello", 1 to 4 selected and "XY" typed, the rest is "ho" and the result "hXYo", caret
    /// at 3. If MaxLength is 3, only "X" fits: "hXo", caret at 2.
    /// </summary>
    private void Replace(string typed)
    {
        var (start, end) = (SelectionStart, SelectionEnd);
        var rest = value.Remove(start, end - start);
        typed = OneLine(typed);
        if (MaxLength > 0) typed = Shorten(typed, MaxLength - rest.Length);
        var changed = rest.Insert(start, typed);
        at = anchor = start + typed.Length;
        var isNew = changed != value;
        value = changed;
        Refresh();
        // Comes last, so a handler finds value, caret and text up to date.
        if (isNew) Edited?.Invoke(value);
    }

    private string Cut(string whole) => MaxLength > 0 ? Shorten(OneLine(whole), MaxLength) : OneLine(whole);

    private static string OneLine(string typed) => typed.ReplaceLineEndings(" ");

    // Signs beyond the first plane take two places and must not be torn apart.
    private static string Shorten(string typed, int length)
    {
        length = Math.Clamp(length, 0, typed.Length);
        if (length > 0 && length < typed.Length && char.IsHighSurrogate(typed[length - 1])) length--;
        return typed[..length];
    }

    /// <summary>
    /// Steps over both halves of a surrogate pair: with a pair at 1 and 2, going back from 3 first
    /// gives 2, then 1.
    /// </summary>
    private int Step(int from, int way)
    {
        var to = Math.Clamp(from + way, 0, value.Length);
        return to > 0 && to < value.Length && char.IsLowSurrogate(value[to]) && char.IsHighSurrogate(value[to - 1]) ? to + way : to;
    }

    private void Refresh()
    {
        if (text is null) return;
        var isEmpty = value.Length == 0;
        // One dot for each char, not each visible sign, so indexes into the dots and into the
        // value agree.
        if (isEmpty && placeholder is not null) text.Key = placeholder;
        else text.Value = Secret ? new string('•', value.Length) : value;
        text.Alpha = isEmpty ? textAlpha * PlaceholderAlpha : textAlpha;
        KeepCaretInView();
        caret?.Follow(isEmpty ? 0 : at, isEmpty ? 0 : anchor);
    }

    /// <summary>
    /// Slides no further than needed. With room 100, the text's end at 296 and the caret at 150, a
    /// slide of 0 becomes 54; if the caret then goes to 20, it becomes 20. The text has to be set
    /// before, since its places are measured here.
    /// </summary>
    private void KeepCaretInView()
    {
        var room = text!.Object.Parent!.Rect!.Size.X;
        var rect = text.Object.Rect!;
        var (x, end) = value.Length == 0 ? (0, 0) : (text.PlaceOf(at).X - rect.Min.X, text.PlaceOf(value.Length).X - rect.Min.X);
        var longest = MathF.Max(0, end + Caret.Width - room);
        // The inner Max keeps the upper limit from falling below the lower one when the room is
        // narrower than the caret; Math.Clamp would throw.
        var slide = Math.Clamp(-rect.AnchoredPosition.X, x + Caret.Width - room, MathF.Max(x, x + Caret.Width - room));
        rect.AnchoredPosition = new Vector2(-Math.Clamp(slide, 0, longest), 0);
    }
}
