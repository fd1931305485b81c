namespace Game;

/// <summary>A nest behind its wall, then with one more egg after each hit. Now and then something stirs in one of them.</summary>
public sealed class BirdnestAni : ItemAniBase
{
    /// <summary>The one that the last hit uncovers comes first: it lies behind the others.</summary>
    public List<Animator> Eggs = null!;

    private double next = Clock.Now + Dice.Range(0.05f, 5);

    public override void ShowPicture(int level)
    {
        base.ShowPicture(Math.Max(level, Eggs.Count));
        for (var i = 0; i < Eggs.Count; i++) Eggs[i].Object.SetActiveOptimize(level <= i);
    }

    protected override void Frame()
    {
        if (Clock.Now < next) return;
        next = Clock.Now + Dice.Range(2.5f, 5);
        var egg = Dice.Pick(Eggs);
        if (egg.Object.IsActive) egg.Play("Idle");
    }
}
