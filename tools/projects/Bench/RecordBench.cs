namespace Bench;

internal static class RecordBench
{
    /// <summary>Saves a board in play, the largest value of the game, as happens after every move.</summary>
    public static Result SavingTheBoard(string dataFolder)
    {
        Statics.Reset();
        DataFolder.Open(dataFolder);
        var board = string.Concat(Enumerable.Repeat("{\"row\":8,\"col\":3,\"key\":\"CBA\",\"level\":2},", 1000));
        var moves = 0;
        return new Result("saving a board of 40 KB", Timing.Median(200, () => RecordManager.SaveRecord("Cache", "GameAllItemData", ++moves + board)), 5, "ms");
    }
}
