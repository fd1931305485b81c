namespace Game;

/// <summary>The gold cup on the home page.</summary>
public sealed class BtnGoldcup : ContestButton
{
    protected override Contest Contest => ActivitiesGoldCup.Instance;
}
