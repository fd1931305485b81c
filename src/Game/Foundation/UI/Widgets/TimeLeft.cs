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
        if (left > 0) TxtTime.Value = TimeServices.Instance.GetCurrTimeDHMS(left);
        else TxtTime.SetKey("txt_over");
    }
}
