namespace Game;

/// <summary>A stage of the airship race: how many ships race for which chest.</summary>
public sealed class AirshipRaceStage : Component
{
    public Text TxtStage = null!;
    public Image Ship = null!;
    public Image IconReward = null!;

    /// <summary>Lies behind the stage that the player is in.</summary>
    public SceneObject BgMine = null!;

    public void InitData(int stage)
    {
        TxtStage.Value = new string('I', stage);
        BgMine.SetActive(stage == ActivitiesAirshipRace.Instance.Stage);
        IconReward.Sprite = Sprites.Find($"chest_{ContestPrizeRow.Get($"Airship_{stage}").Reward.BoxReward.BoxType}_1");
        Ship.Fill([.. Enumerable.Range(0, ActivitiesAirshipRace.GetShips(stage))], static (_, _) => { });
    }
}
