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

    /// <summary>Sends the pets to the beds with the dearest crops.</summary>
    /// <param name="pets">Each makes the figure of a pet that looks to the left, with the animations "run" and "attack".</param>
    /// <param name="bag">On the page above the map.</param>
    /// <param name="callBack">Gets the goods when the last one is in the bag.</param>
    public static void CheckPetSearchGetGood(IEnumerable<Func<SceneObject, Skeleton>> pets, SceneObject bag, Action<IReadOnlyList<GoodCountObj>> callBack)
    {
        List<Func<SceneObject, Skeleton>> left = [.. pets];
        List<(LandView Land, GoodCountObj Good)> stolen = [];
        foreach (var land in LandView.All.Where(static land => land.IsRipe).OrderByDescending(static land => land.Seed!.Price).Take(left.Count))
            stolen.Add((land, new GoodCountObj(land.Seed!.OutPut.GoodId, Dice.Range(1, Math.Max(2, land.Seed.OutPut.Count)))));
        List<GoodCountObj> goods = [.. stolen.Select(static theft => theft.Good)];
        StoreManager.Instance.AddGoodByList(goods);
        Map.SetMapMoveByVec(GetPetSearchVec([.. stolen.Select(static theft => Map.PointOf(theft.Land.Object))]));
        Map.Run(ShowThefts());

        Steps ShowThefts()
        {
            List<Routine> running = [];
            foreach (var (land, good) in stolen)
            {
                var pet = Dice.Pick(left);
                left.Remove(pet);
                running.Add(Map.Run(ShowPetAttackLand(pet, land, good, bag)));
            }
            foreach (var theft in running) yield return Wait.For(theft);
            if (running.Count > 0) yield return AfterLast;
            callBack(goods);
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
        var end = land.Object.Position;
        var runner = new SceneObject("pet", Map.FxNodes) { Position = end - new Vector2(From, 0), LocalScale = new Vector2(-1, 1) };
        PetsView.Add(runner);
        runner.Add<SortingGroup>().Order = Map.OrderAt(end) + InFront;
        var pet = makePet(runner);
        pet.Play("run", loop: true);
        yield return Wait.For(runner.MoveTo(end - new Vector2(Beside, 0), Dice.Range(0.8f, 1.5f)));

        pet.Play("attack", loop: false);
        var flight = FlyingGood.ShowInto(bag, end + Above, good);
        yield return AttackTime;
        AudioPlayManager.PlaySFX2D(AudioKey.Pets_Attack);
        yield return Wait.For(flight);
    }
}
