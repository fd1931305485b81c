namespace Game;

/// <summary>An animal that walks along the lanes from one place to another, and eats there for a while.</summary>
public sealed class AnimalBaseView : MapMoveBaseView
{
    /// <summary>Units that the feet cover in a second of the animation "walk".</summary>
    private const float Stride = 0.5f;

    public Skeleton View = null!;

    public AnimalsRow Animal { get; private set; } = null!;

    public void InitData(AnimalsRow row, PathNode place)
    {
        Animal = row;
        Speed = row.Speed / 100f;
        PlaceAt(place);
        Run(Live());
    }

    // The pictures look to the left.
    protected override void Face(float direction) => View.Object.LocalScale = new Vector2(MathF.Abs(View.Object.LocalScale.X) * (direction < 0 ? 1 : -1), View.Object.LocalScale.Y);

    // One story without nested ones, as that of the people.
    private Steps Live()
    {
        while (true)
        {
            if (CurrNode.IsStay && Dice.Range(0, 100) < Animal.Idle)
            {
                View.Speed = 1;
                View.Play("feed", true);
                yield return Dice.Range(3f, 9f);
            }
            if (AnimalManager.Instance!.FindRandomMoveByAniaml(Animal) is not { } goal || !SetViewMoveTo(goal))
            {
                yield return 1;
                continue;
            }
            View.Speed = Speed / Stride;
            View.Play("walk", true);
            while (!Walk()) yield return Wait.Frame;
        }
    }
}
