namespace Game;

/// <summary>
/// Whose farm the map shows. While that is an opponent's, nothing on it can be tapped and nobody visits. Whoever shows one also leads the
/// player home again; leaving the screen does so by itself.
/// </summary>
public sealed partial class GameMapManager
{
    private static readonly IFarm Own = new OwnFarm();

    static GameMapManager() => Statics.OnReset(static () => Farm = Own);

    /// <summary>The farm that is shown.</summary>
    public static IFarm Farm { get; private set; } = Own;

    public static bool IsPetSearchMode => Farm != Own;

    /// <summary>The map shows another farm. Who walks and drives there comes or goes.</summary>
    public static Moment FarmChanged { get; } = new();

    /// <summary>Shows the farm of an opponent. It is made up for their level.</summary>
    public void InitPetSearchFarmData(UserInfo owner) => LoadScene(new PetSearchFarm(owner));

    /// <summary>Shows the player's own farm again.</summary>
    public void CleanPetSearchFarmData()
    {
        if (IsPetSearchMode) LoadScene(Own);
    }

    private void LoadScene(IFarm farm)
    {
        Arrive();
        Farm = farm;
        PetSearchRaid.CleanPetAttackViews();
        foreach (var good in goods) good.ShowFarm();
        List<TouchArea> touched = [];
        GoodNodes.CollectInChildren(touched, hiddenToo: true);
        foreach (var area in touched) area.CatchesPointer = !IsPetSearchMode;
        FxArrow.SetActive(false);
        // All of it is refreshed in the next frame.
        frames = 0;
        FarmChanged.Happen();
    }
}
