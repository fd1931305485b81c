namespace Game;

/// <summary>Explains super light balls.</summary>
public sealed class LightballSuperInfoWindow : UIWindowBase;
