namespace Game;

/// <summary>The animals that walk the lanes of the town. The player collects them.</summary>
public sealed class AnimalManager : SingletonComponent<AnimalManager>
{
    /// <summary>Between the map's arrival and what happens there.</summary>
    private const float Pause = 0.2f;

    /// <summary>The player's level at the last look at the seeds. Animals that opened until then are no news.</summary>
    public static readonly Saved<int> AnimalLastLevel = new("MapData", "AnimalLastLevel");

    /// <summary>How many of each kind the player has, as "1:2#4:1".</summary>
    private static readonly Saved<string> AnimalCollect = new("MapData", "AnimalCollect");

    private readonly List<AnimalBaseView> animals = [];
    private readonly List<PathNode> places = [];

    private static GameMapManager Map => GameMapManager.Instance!;

    public IReadOnlyList<AnimalBaseView> Animals => animals;

    public static int CountOf(int id) => Read().GetValueOrDefault(id);

    /// <summary>The kinds that can be had, in the order in which they open.</summary>
    public static List<AnimalsRow> GetAnimalsList() => [.. AnimalsRow.Rows.Where(static row => row.Level > 0).OrderBy(static row => row.Level)];

    public static bool GetHaveNewAnimal() => GetAnimalsList().Exists(static row => row.Level > AnimalLastLevel.Value && row.Level <= Progress.SelectLevel.Value);

    /// <summary>One for each animal that the player has, but for those who live on an earlier map.</summary>
    public static List<AnimalsRow> GetUserAnimalsList() =>
        [.. AnimalsRow.Rows.Where(static row => row.Scene >= GameMapManager.SceneID).SelectMany(static row => Enumerable.Repeat(row, Math.Max(0, CountOf(row.ID))))];

    /// <summary>The player's animals aren't seen on the farms of others.</summary>
    public static void InitAnimalView()
    {
        foreach (var animal in Instance?.animals ?? []) animal.Object.SetActive(!GameMapManager.IsPetSearchMode);
    }

    /// <summary>A new animal comes to live in the town. False when there is no place for it.</summary>
    public bool AddBuyAnimal(AnimalsRow row)
    {
        if (FindRandomMoveByAniaml(row) is not { } place) return false;
        Change(row.ID, 1);
        Map.SetMapMoveTo(place.Object, callBack: () => Run(Arrive(row, place)));
        return true;
    }

    /// <summary>One of a kind leaves the town. False when there is none.</summary>
    public bool RemoveAnimalByID(int id)
    {
        if (animals.Find(animal => animal.Animal.ID == id) is not { } leaving) return false;
        animals.Remove(leaving);
        Change(id, -1);
        Map.SetMapMoveTo(leaving.Object, callBack: () => Run(Leave(leaving)));
        return true;
    }

    /// <summary>Leads to one of a kind. Without one nothing happens.</summary>
    public void FindAnimalInMap(AnimalsRow row, Action? callBack = null)
    {
        if (animals.FindAll(animal => animal.Animal.ID == row.ID) is { Count: > 0 } some) Map.SetMapMoveTo(Dice.Pick(some).Object, callBack: callBack);
    }

    /// <summary>Somewhere in its areas where it may stay, or anywhere when none of them is open or they lie on another map.</summary>
    public PathNode? FindRandomMoveByAniaml(AnimalsRow row)
    {
        Collect(row.Scene == GameMapManager.SceneID ? row.Areas : null);
        if (places.Count == 0) Collect(null);
        return places.Count > 0 ? Dice.Pick(places) : null;
    }

    protected override void Started()
    {
        places.Capacity = Map.Lanes.Length;
        foreach (var row in GetUserAnimalsList())
            if (FindRandomMoveByAniaml(row) is { } place) AddAnimalView(row, place);
    }

    private void Collect(int[]? areas)
    {
        places.Clear();
        foreach (var node in Map.Lanes)
            if (node.IsStay && node.IsForAll && (areas is null || Array.IndexOf(areas, node.Area?.AreaID ?? 1) >= 0)) places.Add(node);
    }

    private Steps Arrive(AnimalsRow row, PathNode place)
    {
        yield return Pause;
        AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_spend);
        Map.ShowFx("Map/Fx/fx_good_new", place.Object.Position);
        AddAnimalView(row, place).Object.PopFrom(0, 0.3f);
    }

    private static Steps Leave(AnimalBaseView animal)
    {
        yield return Pause;
        Audio.Play("Map/map_monster_death");
        Map.ShowFx("Map/Fx/fx_scene_clean", animal.Object.Position);
        animal.Object.Destroy();
    }

    private AnimalBaseView AddAnimalView(AnimalsRow row, PathNode place)
    {
        var animal = SceneObjectPool.CreateObject(row.Figure, Object).Get<AnimalBaseView>()!;
        animal.InitData(row, place);
        animals.Add(animal);
        InitAnimalView();
        return animal;
    }

    private static void Change(int id, int by)
    {
        var counts = Read();
        counts[id] = Math.Max(0, counts.GetValueOrDefault(id) + by);
        AnimalCollect.Value = string.Join('#', counts.Select(static kind => $"{kind.Key}:{kind.Value}"));
    }

    private static Dictionary<int, int> Read()
    {
        var counts = new Dictionary<int, int>();
        foreach (var entry in AnimalCollect.Value.Split('#'))
            if (entry.Split(':') is [var id, var count]) counts[StaticFuns.StrToInt(id)] = StaticFuns.StrToInt(count);
        return counts;
    }
}
