namespace Game;

/// <summary>Swims from one side of the sea to the other, waits out of sight, and comes back.</summary>
public sealed class ChampionFish : Component
{
    /// <summary>Out of sight, from the middle.</summary>
    private const float InitX = 800;

    protected override void Shown() => Run(Swim());

    protected override void Hidden()
    {
        StopRoutines();
        Tween.Kill(Object.Rect!);
    }

    private Steps Swim()
    {
        var rect = Object.Rect!;
        var side = Dice.Range(0, 2) * 2 - 1;
        // The first is on its way already.
        rect.AnchoredPosition = rect.AnchoredPosition with { X = Dice.Range(-InitX, InitX) };
        while (true)
        {
            side = -side;
            // They are drawn looking to the left.
            Object.LocalScale = new Vector2(-side, 1);
            yield return Wait.For(rect.MoveXTo(side * InitX, Dice.Range(9f, 15f)));
            yield return Dice.Range(1f, 3f);
        }
    }
}
