namespace Bench;

/// <summary>Whole game steps, without drawing, on a full board.</summary>
internal static class BoardBench
{
    public static Result Quiet(string data)
    {
        var stage = Open(data);
        return new Result("a step of a quiet board", Timing.Median(600, stage.Step), 0.1, "ms");
    }

    /// <summary>All pieces leave at once, and a new board falls in and cascades.</summary>
    public static Result Cascade(string data)
    {
        var stage = Open(data);
        List<double> times = [];
        for (var fall = 0; fall < 20; fall++)
        {
            foreach (var item in GameManager.Instance.ItemObjs) item?.TryExplode(new ExplodeData(ExplodeType.TNT, item.Point));
            for (var i = 0; i < 60; i++) times.Add(Timing.Median(1, stage.Step));
        }
        return new Result("a step while the whole board falls", Timing.Median([.. times]), 1, "ms", $"at worst {times.Max():0.0} ms");
    }

    private static Stage Open(string data)
    {
        var stage = GameStart.Open(data, scene: "Game");
        for (var i = 0; i < 300; i++) stage.Step();
        return stage;
    }
}
