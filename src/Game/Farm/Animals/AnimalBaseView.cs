namespace Game;

/// <summary>An animal that walks or runs along the lanes from one place to another, and eats there for a while.</summary>
public sealed class AnimalBaseView : MapStrollerView
{
    public AnimalsRow Animal { get; private set; } = null!;

    protected override float Stride => 0.5f;

    protected override string[] IdleAnis { get; } = [IdleAni, "feed"];

    public void InitData(AnimalsRow row, PathNode place)
    {
        Animal = row;
        InitSpeed = row.Speed / 100f;
        if (row.Idle > 0) IdleValue = row.Idle;
        PlaceAt(place);
        Run(RunWalkOrIdle(IdleAni));
    }

    protected override string GetRandomAniByNode(PathNode node)
    {
        var (canWalk, canRun) = (View.Has(WalkAni), View.Has(RunAni));
        if (!canWalk && !canRun || WantsToStay(node)) return node.PickAni(View) ?? IdleAni;
        return canRun && Dice.Range(0, 3) == 0 ? RunAni : canWalk ? WalkAni : IdleAni;
    }

    protected override PathNode? ChooseGoal() => AnimalManager.Instance!.FindRandomMoveByAniaml(Animal);
}
