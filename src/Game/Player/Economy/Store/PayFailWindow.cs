namespace Game;

/// <summary>Says that a payment failed, and that nothing was taken.</summary>
public sealed class PayFailWindow : UIWindowBase;
