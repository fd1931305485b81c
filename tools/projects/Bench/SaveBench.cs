namespace Bench;

internal static class SaveBench
{
    /// <summary>More than any step of the game changes at once: the board, and a value in each of eight records.</summary>
    public static Result LargeStep(string data)
    {
        var stage = GameStart.Open(data, scene: "Game");
        for (var i = 0; i < 300; i++) stage.Step();
        var times = new double[300];
        for (var i = 0; i < times.Length; i++)
        {
            times[i] = Timing.Median(1, () =>
            {
                for (var record = 0; record < 8; record++) RecordManager.SaveRecord($"Bench{record}", "Count", i);
                GameUI.Instance.AddMove(1);
                LevelDataManage.Instance.SaveBoardData();
                stage.Step();
            });
        }
        return new Result("a step that saves the board and eight records", Timing.Median(times), 5, "ms", $"at worst {times[^1]:0.0} ms");
    }
}
