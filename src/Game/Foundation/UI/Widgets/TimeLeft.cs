namespace Game;

/// <summary>Counts down beside a clock.</summary>
public class TimeLeft : Component
{
    public Text TxtTime = null!;

    private int? shown;

    /// <summary>What it follows; set by the window around it.</summary>
    public Func<int>? Seconds { get; set; }

    protected override void Frame()
    {
        if (Seconds?.Invoke() is not { } left || left == shown) return;
        shown = left;
        TxtTime.Value = left > 0 ? TimeServices.Instance.GetCurrTimeDHMS(left) : Texts.Get("txt_over");
    }
}
