namespace Game;

/// <summary>The sky with all airships of the player's stage, and the chest that waits above the clouds.</summary>
public sealed class AirshipRaceListWindow : RaceListWindow
{
    public Text TitleTxt = null!;

    /// <summary>From a meadow by day to above the clouds at night.</summary>
    public List<SceneObject> Skies = [];

    protected override Race Race => ActivitiesAirshipRace.Instance;

    public override void OnOpen()
    {
        var race = ActivitiesAirshipRace.Instance;
        TitleTxt.Value = race.Title;
        for (var i = 0; i < Skies.Count; i++) Skies[i].SetActive(i + 1 == race.Stage);
        base.OnOpen();
    }

    public void OnClickInfoBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<AirshipRaceInfoWindow>();
    }
}
