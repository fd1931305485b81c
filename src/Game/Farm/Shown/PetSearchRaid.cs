namespace Game;

/// <summary>
/// The player's pets have won against an opponent: they run onto the ripe beds, each takes a part of one harvest, and that flies into a bag.
/// The warehouse has it from the beginning.
/// </summary>
public static class PetSearchRaid
{
    /// <summary>Units beside a bed at which a pet comes into the picture, and at which it stops.</summary>
    private const float From = 12, Beside = 1;

    private const float AttackTime = 0.3f, AfterLast = 0.2f;

    /// <summary>Pets run in front of what stands near the beds.</summary>
    private const int InFront = 350;

    private static readonly Vector2 Above = new(0, 1);

    private static readonly List<SceneObject> PetsView = [];

    static PetSearchRaid() => Statics.OnReset(PetsView.Clear);

    private static GameMapManager Map => GameMapManager.Instance!;

    /// <summary>What a pet takes from a ripe bed.</summary>
    public sealed record Theft(LandView Land, GoodCountObj Good);

    /// <summary>Takes a part of the dearest harvests, one for each pet. The warehouse has it when this returns.</summary>
    public static IReadOnlyList<Theft> Steal(int pets)
    {
        List<Theft> thefts = [.. LandView.All.Where(static land => land.IsRipe).OrderByDescending(static land => land.Seed!.Price).Take(pets)
            .Select(static land => new Theft(land, new GoodCountObj(land.Seed!.OutPut.GoodId, Dice.Range(1, Math.Max(2, land.Seed.OutPut.Count)))))];
        StoreManager.Instance.AddGoodByList(thefts.Select(static theft => theft.Good));
        return thefts;
    }

    /// <summary>Shows how the pets do it.</summary>
    /// <param name="pets">Each makes the figure of a pet that looks to the left, with the animations "run" and "attack".</param>
    /// <param name="bag">On the page above the map.</param>
    /// <param name="callBack">When the last good is in the bag.</param>
    public static void CheckPetSearchGetGood(IReadOnlyList<Theft> thefts, IEnumerable<Func<SceneObject, Skeleton>> pets, SceneObject bag, Action callBack)
    {
        List<Func<SceneObject, Skeleton>> left = [.. pets];
        Map.SetMapMoveByVec(GetPetSearchVec([.. thefts.Select(static theft => Map.PointOf(theft.Land.Object))]));
        Map.Run(ShowThefts());

        Steps ShowThefts()
        {
            List<Routine> running = [];
            foreach (var (land, good) in thefts)
            {
                var pet = Dice.Pick(left);
                left.Remove(pet);
                running.Add(Map.Run(ShowPetAttackLand(pet, land, good, bag)));
            }
            foreach (var theft in running) yield return Wait.For(theft);
            if (running.Count > 0) yield return AfterLast;
            callBack();
        }
    }

    /// <summary>Takes the pets off the map.</summary>
    public static void CleanPetAttackViews()
    {
        foreach (var pet in PetsView)
            if (pet.Exists()) pet.Destroy();
        PetsView.Clear();
    }

    /// <summary>The middle of the robbed beds, a little to the left, from where the pets come; without any the first bed.</summary>
    private static Vector2 GetPetSearchVec(List<Vector2> points) => points.Count == 0
        ? Map.PointOf(LandView.All.First().Object)
        : (points.Aggregate(Vector2.Min) + points.Aggregate(Vector2.Max)) / 2 - new Vector2(100, 0);

    private static Steps ShowPetAttackLand(Func<SceneObject, Skeleton> makePet, LandView land, GoodCountObj good, SceneObject bag)
    {
        // The map moves meanwhile, so pets find their way on it, and not on the screen.
        var end = Map.FxNodes.ToLocal(land.Object.Position);
        var runner = new SceneObject("pet", Map.FxNodes) { LocalPosition = end - new Vector2(From, 0), LocalScale = new Vector2(-1, 1) };
        PetsView.Add(runner);
        runner.Add<SortingGroup>().Order = Map.OrderAt(land.Object.Position) + InFront;
        var pet = makePet(runner);
        pet.Play("run", loop: true);
        yield return Wait.For(runner.MoveLocalTo(end - new Vector2(Beside, 0), Dice.Range(0.8f, 1.5f)));

        pet.Play("attack", loop: false);
        var flight = FlyingGood.ShowInto(bag, land.Object.Position + Above, good);
        yield return AttackTime;
        AudioPlayManager.PlaySFX2D(AudioKey.Pets_Attack);
        yield return Wait.For(flight);
    }
}
