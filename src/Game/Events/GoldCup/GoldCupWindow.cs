namespace Game;

/// <summary>The table of the gold cup, as it runs and when it is over.</summary>
public abstract class GoldCupWindow : ContestListWindow
{
    public StandingsTable Table = null!;

    protected static ActivitiesGoldCup Cup => ActivitiesGoldCup.Instance;

    protected override Contest Contest => Cup;

    protected Steps ShowTable()
    {
        Table.Object.SetActive(false);
        yield return Wait.For(FetchStandings());
        Table.Object.SetActive(true);
        Table.InitData(Cup.Users, Cup.LastCups);
    }
}
