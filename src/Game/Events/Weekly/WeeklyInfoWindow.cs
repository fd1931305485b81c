namespace Game;

/// <summary>Tells how the contest of the week works.</summary>
public sealed class WeeklyInfoWindow : UIWindowBase;
