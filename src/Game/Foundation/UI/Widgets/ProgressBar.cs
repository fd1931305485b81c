namespace Game;

/// <summary>A bar that grows to its value, with the value as text if there is one.</summary>
public sealed class ProgressBar : Component
{
    private float initWidth;
    private float maxValue;
    private float currValue;
    private float showValue;
    private bool isPerTxt;
    private Action? callBack;
    private Tween? tween;

    /// <summary>As wide as the full bar.</summary>
    public RectTransform Bar = null!;
    public Text? PerTxtTMP;

    /// <summary>Seconds in which a new value is reached.</summary>
    public float ChangeDuration { get; set; } = 0.5f;

    /// <param name="isPerTxt">The text is a percentage instead of the value and its maximum.</param>
    /// <param name="callBack">Called each time the bar has reached a new value.</param>
    public void InitData(bool isPerTxt, Action? callBack = null)
    {
        this.isPerTxt = isPerTxt;
        this.callBack = callBack;
    }

    /// <param name="isReset">The bar begins empty.</param>
    public void SetMaxValue(float value, bool isReset)
    {
        maxValue = value;
        if (isReset) showValue = 0;
    }

    public void SetValue(float value, bool isAni)
    {
        currValue = Math.Min(maxValue, value);
        tween?.Kill();
        if (!isAni)
        {
            Show(currValue);
            return;
        }
        tween = this.CountTo(showValue, currValue, ChangeDuration, Show).Ease(isPerTxt ? Ease.OutQuart : Ease.Linear).OnComplete(() => callBack?.Invoke());
    }

    /// <summary>The value is as large as it can be.</summary>
    public bool GetIsCom() => currValue == maxValue;

    protected override void Created()
    {
        initWidth = Bar.Size.X;
        Show(showValue);
    }

    private void Show(float value)
    {
        showValue = value;
        // Values may come before the bar was ever seen.
        if (initWidth == 0) return;
        var ratio = maxValue > 0 ? Math.Clamp(value / maxValue, 0, 1) : 0;
        Bar.SetSize(Bar.Size with { X = initWidth * ratio });
        if (isPerTxt) PerTxtTMP?.Set($"{MathF.Round(ratio * 100)}%");
        else PerTxtTMP?.Set($"{MathF.Ceiling(value)}/{maxValue}");
    }
}
