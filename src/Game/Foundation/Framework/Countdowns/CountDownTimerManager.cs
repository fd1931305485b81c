namespace Game;

/// <summary>Periods by name that go on while the game is closed.</summary>
public sealed class CountDownTimerManager : Singleton<CountDownTimerManager>
{
    private const string Record = "CountDownTimer";

    private readonly Dictionary<string, CountDown> countDowns = [];

    /// <summary>Null until a countdown of that name was started.</summary>
    public CountDown? GetCountDownTimer(string name)
    {
        if (countDowns.TryGetValue(name, out var countDown)) return countDown;
        var startTime = RecordManager.GetIntRecord(Record, GetStartName(name), -1);
        if (startTime == -1) return null;
        return countDowns[name] = new CountDown(name, startTime, RecordManager.GetIntRecord(Record, GetCoolDownName(name), -1));
    }

    /// <summary>Starts a countdown from now, whether or not it runs.</summary>
    public void AddCountDownTimer(string name, int coolDownTime)
    {
        SaveCoolDownTime(name, coolDownTime);
        SaveStartTime(name, TimeServices.Instance.GetTimeStampSeconds());
        countDowns.Remove(name);
    }

    /// <summary>Whoever has the countdown at hand keeps its old start until <see cref="ClearAllCountDown"/>.</summary>
    public void SaveStartTime(string name, int time) => RecordManager.SaveRecord(Record, GetStartName(name), time);

    public void SaveCoolDownTime(string name, int time) => RecordManager.SaveRecord(Record, GetCoolDownName(name), time);

    /// <summary>Has all countdowns read from their record again.</summary>
    public void ClearAllCountDown() => countDowns.Clear();

    private static string GetStartName(string name) => "StartTime_" + name;
    private static string GetCoolDownName(string name) => "CoolDownTime_" + name;
}
