namespace Game;

/// <summary>The airship race on the home page, with the stage of the player.</summary>
public sealed class BtnAirshipRace : ContestButton
{
    public Image Icon = null!, AddIcon = null!;

    protected override Contest Contest => ActivitiesAirshipRace.Instance;

    protected override void Show(ActivitieState state)
    {
        base.Show(state);
        Icon.Sprite = AddIcon.Sprite = Sprites.Find($"icon-airship-race-{ActivitiesAirshipRace.Instance.Stage}");
    }
}
