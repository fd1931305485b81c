namespace Game;

/// <summary>The boosters below the board. None of them can be taken up yet.</summary>
public sealed class BoosterManager : Singleton<BoosterManager>
{
    private BoosterType selected;

    public bool IsBoosterSelected() => selected != BoosterType.None;

    public void OnDeselectBooster() => selected = BoosterType.None;

    public void UseBooster(Point point) => OnDeselectBooster();
}
