namespace Game;

/// <summary>Tells that new levels have ended the champion's dive, and that all chests on the way have been given.</summary>
public sealed class ChampionOverWindow : UIWindowBase
{
    public override void OnOpen() => ActivitiesChampionAward.ChampionOver.Value = false;
}
