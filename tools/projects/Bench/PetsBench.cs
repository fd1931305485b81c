using Gallery;
using SkiaSharp;

namespace Bench;

/// <summary>The page of the pets, with somebody on every stand and in every basket.</summary>
internal static class PetsBench
{
    private const int Runs = 200;

    /// <summary>It may cost what the town costs; a tenth more or less is chance.</summary>
    public static Result InMemory(string data)
    {
        var stage = RestoredTown.Open(Path.Combine(data, Path.GetRandomFileName()), static () => Shortcut.ToLevel(500));
        for (var i = 0; i < 180; i++) stage.Step();
        using var surface = SKSurface.Create(FrameBench.Size);
        var town = Measure();
        Fill();
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetsPage, init: true);
        for (var i = 0; i < 60; i++) stage.Step();
        var pets = Measure();
        return new Result("a frame of all pets, against one of the town", pets / town, 1.1, "times", $"{pets:0.0} ms against {town:0.0} ms");

        double Measure() => Timing.Median(Runs, () => FrameBench.Frame(stage, surface));
    }

    internal static void Fill()
    {
        var pets = PetsManager.Instance;
        PetsManager.PetSiteOpenCount.Value = PetsManager.StoredTotal;
        for (var number = 0; number < PetsManager.StoredTotal + PetsManager.DeployTotal; number++)
        {
            pets.Stored[pets.FindEmptySiteIndex()] = PetObj.Born(PetsListRow.Rows[number % PetsListRow.Rows.Count], 1 + number % 8);
            if (number < PetsManager.DeployTotal) pets.AutoDeployPets();
        }
    }
}
