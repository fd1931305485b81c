namespace Game;

/// <summary>The flasks of a bomb, and the dial in their middle, whose hand goes on with each that breaks.</summary>
public sealed class TimeBombAni : BottlesAni
{
    private const float TurnTime = 0.35f;

    public SceneObject Hand = null!;

    public override void Show(IReadOnlyList<MatchType> colours)
    {
        base.Show(colours);
        Hand.TurnTo(-360f * colours.Count(static colour => colour == MatchType.None) / colours.Count, TurnTime).Ease(Ease.OutBack);
    }
}
