using System.Globalization;

namespace Game;

/// <summary>The one clock by which countdowns, days and events run, also while the game is closed. It follows the server's clock.</summary>
public sealed class TimeServices : Singleton<TimeServices>
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    /// <summary>A stamp of something that is over, whatever becomes of the clock.</summary>
    public const int LongAgo = 1;

    /// <summary>Stamps have 32 bits and end soon after this.</summary>
    private const int LastYear = 2036;

    /// <summary>After so many days the calendar repeats, and stamps can begin anew: for whoever keeps them the clock was set back.</summary>
    private const int CalendarCycle = 28 * 365 + 7;

    /// <summary>When the day ends in which the player was last seen, in seconds since 1970.</summary>
    private static readonly Saved<int> DayEndTimeStamp = new("UserData", "DayEndTimeStamp");

    private double timeOffset;

    private static TimeSpan Zone => Outside.Current.Now.Offset;

    /// <summary>Today may have begun since the server last heard of the player, and doesn't begin twice.</summary>
    public static void Restored(string record)
    {
        if (record == DayEndTimeStamp.Record) DayEndTimeStamp.Value = Instance.GetCurrDayEndTimeStamp();
    }

    /// <param name="serverST">The server's time now, in milliseconds since 1970.</param>
    public void InitServerST(double serverST)
    {
        timeOffset = serverST - (Outside.Current.Now.UtcDateTime - DateTime.UnixEpoch).TotalMilliseconds;
        EngineLog.Info(string.Create(CultureInfo.InvariantCulture, $"timeOffset:{timeOffset}"));
    }

    /// <summary>Now, in UTC.</summary>
    public DateTime GetCurrDateTime()
    {
        var now = Outside.Current.Now.UtcDateTime.AddMilliseconds(timeOffset);
        while (now.Year > LastYear) now = now.AddDays(-CalendarCycle);
        return now;
    }

    /// <summary>Milliseconds since 1970.</summary>
    public double GetTimeStampMilliseconds() => (GetCurrDateTime() - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>Seconds since 1970.</summary>
    public int GetTimeStampSeconds() => SecondsOf(GetCurrDateTime());

    /// <summary>Seconds until a stamp, which may have been made before stamps began anew; below zero when it is over.</summary>
    public int GetSecondsUntil(int stamp) => GetTimeStampSecondsOf(1000.0 * stamp) - GetTimeStampSeconds();

    /// <summary>What this clock shows at a time of the server, whose stamps never begin anew. Both are milliseconds since 1970.</summary>
    public double GetTimeStampMillisecondsOf(double serverTime)
    {
        const double Cycle = 1000.0 * Day * CalendarCycle;
        return serverTime - Cycle * Math.Max(0, Math.Round((serverTime - GetTimeStampMilliseconds()) / Cycle));
    }

    /// <summary>The same in seconds since 1970.</summary>
    public int GetTimeStampSecondsOf(double serverTime) => (int)(GetTimeStampMillisecondsOf(serverTime) / 1000);

    /// <param name="dateTime">Counts as the player's own time unless it is marked as UTC.</param>
    public int GetTimeStampSecondByDateTime(DateTime dateTime) => SecondsOf(ToUtc(dateTime));

    public DateTime GetDateByTimeStamp(int seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    /// <summary>A moment as the player's own clock shows it.</summary>
    public DateTime GetLocalDateByTimeStamp(int seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).ToOffset(Zone).DateTime;

    /// <summary>The last second of the player's day.</summary>
    public int GetCurrDayEndTimeStamp() => SecondsOf((GetCurrDateTime() + Zone).Date.AddSeconds(Day - 1) - Zone);

    /// <summary>The last second of the day in UTC, by which events run.</summary>
    public int GetUtcDayEndTimeStamp() => SecondsOf(GetCurrDateTime().Date.AddSeconds(Day - 1));

    /// <summary>How long the player's day still lasts.</summary>
    public string GetCurrDayEndStr() => GetCurrTimeDHMS(GetCurrDayEndTimeStamp() - GetTimeStampSeconds());

    /// <summary>True once a day: when a new one has begun for the player since the last time.</summary>
    public bool CheckCurrIsNewDay()
    {
        var (known, today) = (DayEndTimeStamp.Value, GetCurrDayEndTimeStamp());
        if (known == today) return false;
        var days = known > 0 ? DateOf(today) - DateOf(known) : 0;
        // A clock that was put right may have begun tomorrow already. But whoever set it back by more begins a new day tomorrow, not when it has caught up.
        if (days != -1) DayEndTimeStamp.Value = today;
        return days > 0;
    }

    /// <summary>True when a moment lies on another calendar day than now, in UTC.</summary>
    public bool CheckIsNewDay(int seconds) => GetDateByTimeStamp(seconds).Date != GetCurrDateTime().Date;

    /// <summary>The Monday of the week, at the same time of day.</summary>
    public DateTime GetMondayDate(DateTime dateTime)
    {
        var date = ToUtc(dateTime);
        return date.AddDays(date.DayOfWeek == DayOfWeek.Sunday ? -6 : 1 - (int)date.DayOfWeek);
    }

    /// <summary>When an event begins this week, in milliseconds since 1970.</summary>
    public double GetStartTime(ActivitiesTimeObj timeObj) => 1000.0 * GetTimeStampByActivities(timeObj.StartDay, timeObj.StartHour, timeObj.StartMin, 0);

    /// <summary>When an event ends this week, in milliseconds since 1970.</summary>
    public double GetEndTime(ActivitiesTimeObj timeObj) => 1000.0 * GetTimeStampByActivities(timeObj.EndDay, timeObj.EndHour, timeObj.EndMin, 0);

    /// <summary>A moment of this week in seconds since 1970.</summary>
    /// <param name="dayOfWeek">1 is Monday.</param>
    public int GetTimeStampByActivities(int dayOfWeek, int hour, int minute, int second) =>
        SecondsOf(GetMondayDate(GetCurrDateTime().Date).AddDays(dayOfWeek - 1) + new TimeSpan(hour, minute, second));

    /// <summary>The last second of the month.</summary>
    public DateTime GetLastDayCurrMonth()
    {
        var now = GetCurrDateTime();
        return new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1).AddSeconds(-1);
    }

    /// <summary>The number of the week in its year. A year that begins on a Sunday begins with week 0.</summary>
    /// <param name="dayOfWeek">Asks for this day of the present week, 1 being Monday: the week of New Year has two numbers.</param>
    public string GetTheWeekNum(int dayOfWeek)
    {
        var day = GetMondayDate(GetCurrDateTime()).AddDays(dayOfWeek - 1);
        var newYear = new DateTime(day.Year, 1, 1);
        return ((day.DayOfYear - 1 + (int)newYear.DayOfWeek + 6) / 7).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>"01:02:05". Hours go on beyond a day.</summary>
    public string GetCurrentTimeHMS(int seconds) => $"{seconds / Hour:D2}:{seconds / Minute % 60:D2}:{seconds % 60:D2}";

    /// <summary>From a day on in days and hours.</summary>
    public string GetCurrTimeDHMS(int seconds) =>
        seconds < Day ? GetCurrentTimeHMS(seconds) : Texts.Get("txt_time_d_h", seconds / Day, seconds / Hour % 24);

    /// <summary>In hours and minutes, without those that are none.</summary>
    public string GetTimeStrType1(int seconds) => (seconds / Hour, seconds / Minute % 60) switch
    {
        (> 0 and var hours, > 0 and var minutes) => $"{hours}{Texts.Get("txt_time_h")} {minutes}{Texts.Get("txt_time_m")}",
        (> 0 and var hours, _) => $"{hours}{Texts.Get("txt_time_hours")}",
        (_, > 0 and var minutes) => $"{minutes}{Texts.Get("txt_time_m")}",
        _ => "",
    };

    /// <summary>How long ago a moment was, in its largest unit.</summary>
    public string GetTimeAgoStrByST(int seconds) => (GetTimeStampSeconds() - seconds) switch
    {
        >= Day and var passed => Ago(passed / Day, "txt_time_days"),
        >= Hour and var passed => Ago(passed / Hour, "txt_time_hours"),
        >= Minute and var passed => Ago(passed / Minute, "txt_time_minutes"),
        _ => Texts.Get("txt_time_just_now")
    };

    private static string Ago(int count, string unit) => Texts.Get("txt_time_ago", $"{count}{Texts.Get(unit)}");

    /// <summary>The number of a day that ended at a stamp, in whichever time zone the player was: they lie from 14 hours before UTC to 10 behind.</summary>
    private static int DateOf(int dayEnd) => (dayEnd + 14 * Hour) / Day;

    private static int SecondsOf(DateTime utc) => (int)(utc - DateTime.UnixEpoch).TotalSeconds;

    private static DateTime ToUtc(DateTime dateTime) =>
        dateTime.Kind == DateTimeKind.Utc ? dateTime : DateTime.SpecifyKind(dateTime - Zone, DateTimeKind.Utc);
}
