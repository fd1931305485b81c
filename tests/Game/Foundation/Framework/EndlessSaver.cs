namespace Game.Tests;

/// <summary>The program that saves ever higher numbers, and tells each whose step is over, until somebody kills it.</summary>
internal static class EndlessSaver
{
    public const string Record = "UserData";
    public const string LargeRecord = "Cache";
    public const string Key = "Number";

    private static void Main(string[] args)
    {
        if (args is [var folder, var moment])
        {
            FatefulMoment.All[moment].PlayIn(folder, static () =>
            {
                Console.WriteLine("step");
                // Not faster than somebody can aim
                Thread.Sleep(1);
            });
            return;
        }
        DataFolder.Open(args[0]);
        for (var number = RecordManager.GetIntRecord(Record, Key, 0) + 1;; number++)
        {
            RecordManager.SaveRecord(Record, Key, number);
            RecordManager.SaveRecord(LargeRecord, Key, LargeText(number));
            Loop.Step();
            // The files of the records must stand a kill too.
            if (number % 4 == 0) RecordManager.CleanCache();
            Console.WriteLine(number);
        }
    }

    public static string LargeText(int number) => number + new string('"', number * 997 % 30_000);
}
