/*
 * Tests TimeServices by putting a clock that stands still behind Outside.Current, with an offset
 * that also serves as the player's time zone. At sets the moment, the test asks the service, and
 * often sets another moment to see what the service has remembered. Some answers follow UTC, such
 * as stamps and the beginning of a week, others the player's local day, and the cases lie close to
 * the borders where the two differ. The last tests cover timed events across a turn of the year
 * and the wording of durations.
 */
namespace Game.Tests;

/// <summary>The clock, at a moment and in a time zone that a test chooses.</summary>
public sealed class TimeServicesTests : GameTest
{
    private static TimeServices Time => TimeServices.Instance;

    [Fact]
    public void TheServersClockCounts()
    {
        // 09:00 at +02:00 is 07:00 UTC, which is 1799046000 seconds.
        At("2027-01-04T09:00:00+02:00");
        Assert.Equal(1799046000, Time.GetTimeStampSeconds());
        // Given in milliseconds, 1000 seconds ahead of the computer's clock. The repeated call
        // must set the same time again and not add the difference twice.
        Time.InitServerST(1799047000_000);
        Time.InitServerST(1799047000_000);
        Assert.Equal(1799047000, Time.GetTimeStampSeconds());
    }

    [Theory]
    [InlineData("2027-01-04T09:00:00+00:00")]
    [InlineData("2027-01-08T09:00:00+00:00")]
    [InlineData("2027-01-10T23:59:00+00:00")]
    [InlineData("2027-01-11T01:00:00+02:00")]
    public void AWeekBeginsOnMonday(string now)
    {
        // The rows reach from Monday morning to late Sunday. The last is already Monday in its own
        // zone, but 23:00 on Sunday 10 January in UTC, so it still belongs to the week that began
        // on the 4th.
        At(now);
        var friday = new ActivitiesTimeObj(StartDay: 1, EndDay: 5, StartHour: 0, EndHour: 23, StartMin: 0, EndMin: 59, Index: 1);
        Assert.Equal(new DateTime(2027, 1, 4), DateTime.UnixEpoch.AddMilliseconds(Time.GetStartTime(friday)));
        Assert.Equal(new DateTime(2027, 1, 8, 23, 59, 0), DateTime.UnixEpoch.AddMilliseconds(Time.GetEndTime(friday)));
    }

    [Fact]
    public void ThePlayersDayEndsAtTheirMidnight()
    {
        // 04:00 UTC on the 5th, while it is still the 4th for the player. Their day ends at
        // 04:59:59 UTC, which leaves 59 minutes and 59 seconds.
        At("2027-01-04T23:00:00-05:00");
        Assert.Equal(new DateTime(2027, 1, 5, 4, 59, 59), Time.GetDateByTimeStamp(Time.GetCurrDayEndTimeStamp()));
        Assert.Equal("00:59:59", Time.GetCurrDayEndStr());
        Assert.Equal(new DateTime(2027, 1, 4, 23, 0, 0), Time.GetLocalDateByTimeStamp(Time.GetTimeStampSeconds()));
        // The way back: a local date and time gives the stamp it came from.
        Assert.Equal(Time.GetTimeStampSeconds(), Time.GetTimeStampSecondByDateTime(new DateTime(2027, 1, 4, 23, 0, 0)));
        Assert.Equal(new DateTime(2027, 1, 31, 23, 59, 59), Time.GetLastDayCurrMonth());
    }

    [Fact]
    public void ANewDayIsNoticedOnce()
    {
        At("2027-01-04T09:00:00+00:00");
        // With no day remembered yet, the first question only records today and answers no.
        Assert.False(Time.CheckCurrIsNewDay());
        At("2027-01-04T23:59:59+00:00");
        Assert.False(Time.CheckCurrIsNewDay());
        // The last step skips two dates and lands in the evening: a new day needs neither midnight
        // nor the day just after the last one.
        foreach (var begin in (string[])["2027-01-05T00:00:00+00:00", "2027-01-06T00:00:00+00:00", "2027-01-09T18:00:00+00:00"])
        {
            At(begin);
            // The tuple is evaluated from left to right. The first call reports the day and
            // remembers it, so the second says no at the same moment.
            Assert.Equal((true, false), (Time.CheckCurrIsNewDay(), Time.CheckCurrIsNewDay()));
        }
    }

    /// <summary>A clock that is put right, the end of summer time, and travellers.</summary>
    [Theory]
    [InlineData("2027-01-05T00:00:01+00:00", "2027-01-04T23:59:59+00:00", "2027-01-05T00:00:00+00:00")]
    [InlineData("2027-10-31T01:30:00+02:00", "2027-10-31T04:00:00+01:00", "2027-10-31T23:30:00+01:00")]
    [InlineData("2027-01-05T08:00:00+09:00", "2027-01-04T18:00:00-05:00", "2027-01-05T00:00:00-05:00")]
    [InlineData("2027-01-05T08:00:00-05:00", "2027-01-05T22:00:00+09:00", "2027-01-05T23:59:00+09:00")]
    public void ADayThatIsReachedTwiceBeginsOnce(string begins, params string[] later)
    {
        At("2027-01-02T12:00:00+00:00");
        Assert.False(Time.CheckCurrIsNewDay());
        // From here the local date may fall back and be reached again. In the third row it is the
        // 5th at +09:00, the 4th at -05:00 an instant that is the same in UTC, and then the 5th
        // once more, which must not count again.
        At(begins);
        Assert.True(Time.CheckCurrIsNewDay());
        foreach (var time in later)
        {
            At(time);
            Assert.False(Time.CheckCurrIsNewDay());
        }
        // Midnight of the date after the one that began, at the offset of the last stop. For the
        // third row that is 2027-01-06T00:00:00-05:00. It shows that holding back a repeated day
        // doesn't hold back the next.
        At($"{DateTime.Parse(begins[..10]).AddDays(1):yyyy-MM-dd}T00:00:00{later[^1][^6..]}");
        Assert.True(Time.CheckCurrIsNewDay());
    }

    [Fact]
    public void ADayBeginsAlsoAfterTheClockWasSetBack()
    {
        At("2031-01-04T09:00:00+00:00");
        Assert.Equal("14:59:59", Time.GetCurrDayEndStr());
        Assert.False(Time.CheckCurrIsNewDay());
        // Four years back. This is no new day, but the day remembered from 2031 must not block the
        // days that follow until 2031 comes round again.
        At("2027-01-04T09:00:00+00:00");
        Assert.False(Time.CheckCurrIsNewDay());
        Assert.Equal("14:59:59", Time.GetCurrDayEndStr());
        // The yes below also shows that the remembered day outlives a new start, since without one
        // the first question would answer no.
        Start();
        At("2027-01-05T09:00:00+00:00");
        Assert.True(Time.CheckCurrIsNewDay());
    }

    [Theory]
    [InlineData("2027-01-01T00:00:00+00:00", 5, "1")]
    [InlineData("2027-01-01T00:00:00+00:00", 1, "53")]
    [InlineData("2027-01-04T00:00:00+00:00", 1, "2")]
    [InlineData("2023-01-01T00:00:00+00:00", 7, "0")]
    [InlineData("2023-01-02T00:00:00+00:00", 1, "1")]
    public void WeeksAreNumbered(string now, int day, string week)
    {
        At(now);
        // The argument matters as much as the date: 1 January 2027 gives 53 for 1, but 1 for 5.
        // These aren't ISO numbers, by which 4 January 2027 would be in week 1 and not 2, so a
        // library's ISO week can't take their place.
        Assert.Equal(week, Time.GetTheWeekNum(day));
        // A computer whose date was changed doesn't begin a new week.
        var server = Time.GetTimeStampMilliseconds();
        At("2031-08-08T08:00:00+00:00");
        // Gives the service the earlier time while the computer says 2031. The week must follow
        // the server.
        Time.InitServerST(server);
        Assert.Equal(week, Time.GetTheWeekNum(day));
    }

    [Fact]
    public void WhatRunsWhenStampsBeginAnewEndsInItsTime()
    {
        const int Day = 24 * 60 * 60;
        At("2036-12-31T12:00:00+00:00");
        Progress.SelectLevel.Value = 3001;
        var (pass, fishing, ads) = (ActivitiesTownPass.Instance, ActivitiesFishingDay.Instance, ActivitiesRemoveAds.Instance);
        foreach (var timed in new ITimedEvent[] { pass, fishing, ads }) timed.Begin();
        pass.Bought(ProductRow.Get(Memberships.TownPass));
        Memberships.Bought(ProductRow.Get(Memberships.FarmVip));
        Memberships.Bought(ProductRow.Get(Memberships.PetVip));
        // One day later, in the next year. The two memberships have 29 days left of 30.
        At("2037-01-01T12:00:00+00:00");
        Assert.Equal((29 * Day, 29 * Day, false), (Memberships.GetFarmVIPLeft(), PetVip.Left, Memberships.IsTownPassVip()));
        // From noon on 1 January to the end of that month is 30.5 days. The pass bought in
        // December no longer counts by then.
        Assert.InRange(pass.GetSecondsLeft(), 30 * Day, 31 * Day);
        Assert.All([fishing.GetSecondsLeft(), ads.GetSecondsLeft()], static left => Assert.InRange(left, -Day, Day));
    }

    [Fact]
    public void DurationsAreWrittenInTheirLargestUnits()
    {
        // 86399 is one second short of a day and is written as a clock. 90061 is 1 day, 1 hour, 1
        // minute and 1 second, of which only days and hours are kept.
        Assert.Equal(["23:59:59", Texts.Get("txt_time_d_h", 1, 1)], [Time.GetCurrTimeDHMS(86399), Time.GetCurrTimeDHMS(90061)]);
        // Less than a minute gives an empty text. 5400 seconds give hours and minutes, while the
        // full 7200 use another word for the hours and leave the minutes out.
        Assert.Equal(
            ["", $"30{Texts.Get("txt_time_m")}", $"1{Texts.Get("txt_time_h")} 30{Texts.Get("txt_time_m")}", $"2{Texts.Get("txt_time_hours")}"],
            new[] { 59, 1800, 5400, 7200 }.Select(Time.GetTimeStrType1));
        var now = Time.GetTimeStampSeconds();
        Assert.Equal(
            ["Just now", "1m ago", "1h ago", "1d ago"],
            new[] { 59, 60, 3600, 86400 }.Select(ago => Time.GetTimeAgoStrByST(now - ago)));
    }

    /// <summary>
    /// Replaces the whole Outside, not just the time, and the offset in the text becomes the local
    /// zone. Time stands still until the next call, so two questions in a row are asked at the same
    /// instant.
    /// </summary>
    private static void At(string now) => Outside.Current = new FixedClock(DateTimeOffset.Parse(now));

    private sealed class FixedClock(DateTimeOffset now) : Outside
    {
        public override DateTimeOffset Now => now;
    }
}
