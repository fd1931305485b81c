using System.Globalization;

namespace Game;

/// <summary>
/// What the player's building has learnt and works on. It makes one good after another, also while the game is closed: each begins when the
/// one before it is ready. Goods stay in the queue until they are collected.
/// </summary>
public sealed class UserBuildingObj
{
    private readonly List<BuildingGoodObj> goodsList = [];
    private readonly List<BuildingGoodObj> harvests = [];

    /// <param name="text">"Building_300|2|540|Good_1300#-100#1": level, seconds worked towards the next, queue.</param>
    public UserBuildingObj(BuildingListsRow row, string text)
    {
        Row = row;
        if (text.Split('|') is not [_, var level, var totalTime, var goods]) return;
        Level = Math.Clamp(StaticFuns.StrToInt(level), 0, LevelMax);
        TotalTime = Math.Max(0, StaticFuns.StrToInt(totalTime));
        foreach (var good in goods.Split(',', StringSplitOptions.RemoveEmptyEntries)) Read(good);
    }

    public BuildingListsRow Row { get; }

    /// <summary>Saves what has changed. Nobody does for the farms of others.</summary>
    public Action<UserBuildingObj>? Changed { private get; init; }

    public int Level { get; private set; }

    /// <summary>Seconds of work since the last level.</summary>
    public int TotalTime { get; private set; }

    /// <summary>In the order in which they are made.</summary>
    public IReadOnlyList<BuildingGoodObj> GoodsList => goodsList;

    public int LevelMax => Row.LvUP?.Length ?? 0;

    /// <summary>Seconds of work that lead to the next level, or led to the last one.</summary>
    public int LevelUpTime => Row.LvUP is [_, ..] minutes ? minutes[Math.Min(Level, minutes.Length - 1)] * 60 : 0;

    public bool CheckBuildingIsProducing()
    {
        foreach (var good in goodsList)
            if (!good.IsWaiting && good.GetLeftTime() > 0) return true;
        return false;
    }

    /// <summary>Lets the work go on to this moment. Answers what is ready; the list holds until the next call.</summary>
    public IReadOnlyList<BuildingGoodObj> GetBuildingHarvests()
    {
        harvests.Clear();
        var now = TimeServices.Instance.GetTimeStampSeconds();
        var (start, isAtWork, hasChanged) = (now, false, false);
        for (var i = 0; i < goodsList.Count; i++)
        {
            var (good, before) = (goodsList[i], goodsList[i].TimeStamp);
            if (isAtWork) good.Wait();
            else if (good.IsWaiting) good.TimeStamp = start;
            // The clock was set back. What the next one didn't wait for any more was ready; the rest doesn't wait until the clock has caught up.
            else if (before > now) good.TimeStamp = i + 1 < goodsList.Count && !goodsList[i + 1].IsWaiting ? TimeServices.LongAgo : start;
            hasChanged |= good.TimeStamp != before;

            isAtWork |= good.GetLeftTime() > 0;
            if (isAtWork) continue;
            harvests.Add(good);
            start = good.TimeStamp == TimeServices.LongAgo ? now : good.TimeStamp + good.GetNeedTime();
        }
        if (hasChanged) Save();
        return harvests;
    }

    /// <summary>Puts a good at the end of the queue. Where nothing is made, work on it begins at once.</summary>
    /// <param name="petLv">Of a pet in the hatchery.</param>
    public BuildingGoodObj AddGoodObj(string goodID, int petLv = 1)
    {
        // Whatever waits goes first, and mustn't begin together with this one.
        GetBuildingHarvests();
        var good = new BuildingGoodObj(Level, goodID, petLv);
        if (!CheckBuildingIsProducing()) good.TimeStamp = TimeServices.Instance.GetTimeStampSeconds();
        goodsList.Add(good);
        Save();
        return good;
    }

    public void ReduceGoodObj(BuildingGoodObj good)
    {
        goodsList.Remove(good);
        Save();
    }

    /// <summary>Makes what is being made ready now.</summary>
    public void Finish(BuildingGoodObj good)
    {
        good.TimeStamp = TimeServices.LongAgo;
        Save();
        // The next one begins now.
        GetBuildingHarvests();
    }

    /// <summary>What one good of the queue yields.</summary>
    public GoodCountObj YieldOf(BuildingGoodObj good) => Array.Find(Row.OutPut ?? [], made => made.GoodId == good.GoodID) ?? new GoodCountObj(good.GoodID, 1);

    /// <summary>
    /// Brings a ready good to the warehouse, which has to have room, and adds the work to what the building has learnt.
    /// True when that gave it a new level.
    /// </summary>
    public bool Collect(BuildingGoodObj good)
    {
        var made = YieldOf(good);
        StoreManager.Instance.AddGood(made.GoodId, made.Count);
        TotalTime += good.GetNeedTime();
        var isNewLevel = Level < LevelMax && TotalTime >= LevelUpTime;
        if (isNewLevel)
        {
            TotalTime -= LevelUpTime;
            Level++;
        }
        ReduceGoodObj(good);
        return isNewLevel;
    }

    public override string ToString() => $"{Row.ID}|{Level}|{TotalTime}|{string.Join(',', goodsList)}";

    private void Read(string good)
    {
        if (good.Split('#') is [var id, var start, .. var rest] && (GoodListsRow.Find(id) is not null || Hatchery.Pets.Find(id, 1) is not null) && int.TryParse(start, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var timeStamp))
            goodsList.Add(new BuildingGoodObj(Level, id, timeStamp, rest is [var petLv] ? Math.Max(1, StaticFuns.StrToInt(petLv)) : 1));
        else EngineLog.Warning($"{Row.ID} works on \"{good}\", which nobody knows.");
    }

    private void Save() => Changed?.Invoke(this);
}
