/*
 * Remembers what the timed events, the offers and the weekly ranking need, each value under a key
 * of its own. Getters and savers go to the record on each call and hold no copy here, so a read
 * follows the last save. Event takes nearly all of it, but MaxLevel lies in Player and the weekly
 * list in Cache. Saving the id of a new event clears nothing else: resetting the counts, indexes
 * and flags beside it is left to the callers. Lists are kept as joined text that grows through
 * Append or AppendOrClean.
 */
namespace Game;

/// <summary>What the timed events keep.</summary>
public sealed partial class UserData
{
    /// <summary>
    /// The town pass and the memberships keep their values in this record too, so a new key must
    /// differ from theirs as well. Saved values are found by this name and their key, odd spelling
    /// included; after a change to either, reads would fall back to their first values.
    /// </summary>
    private static readonly PlayerRecord Event = new("ActivitieData");

    // Airship race
    public string? GetAirshipRaceLastCount() => Event.Find("AirshipRaceLastCount");
    /// <summary>
    /// The getter goes through Find, so counts saved as an empty text come back as null, just as
    /// before the first save.
    /// </summary>
    public void SaveAirshipRaceLastCount(string? counts) => Event.Save("AirshipRaceLastCount", counts);
    public bool GetIsAutoShowAirshipRace() => Event.Flag("AutoShowAirshipRace");
    public void SetIsAutoShowAirshipRace(bool isShown) => Event.Save("AutoShowAirshipRace", isShown);

    // Boat race
    public string? GetBoatRaceLastCount() => Event.Find("BoatRaceLastCount");
    public void SaveBoatRaceLastCount(string? counts) => Event.Save("BoatRaceLastCount", counts);
    public bool GetIsAutoShowBoatRace() => Event.Flag("AutoShowBoatRace");
    public void SetIsAutoShowBoatRace(bool isShown) => Event.Save("AutoShowBoatRace", isShown);

    // Team battle
    public string GetNowTeamBattleID() => Event.Text("NowTeamBattleID");
    /// <summary>
    /// Changes the id alone. The time text and the auto-show flag stay as they are until their own
    /// savers are called.
    /// </summary>
    public void SetNowTeamBattleID(string? id) => Event.Save("NowTeamBattleID", id);
    public string GetTeamBattleTimeObj() => Event.Text("TeamBattleTimeObj");
    public void SetTeamBattleTimeObj(string? time) => Event.Save("TeamBattleTimeObj", time);
    public bool GetInTeamBattle(string battleId) => Event.Flag("IsInTeamBattle" + battleId);
    /// <summary>
    /// The battle's id is part of the key, so joining "7" sets IsInTeamBattle7 while battle "8"
    /// still reads false. A new battle thus needs no reset, as long as its id was not used before.
    /// </summary>
    public void SetInTeamBattle(string battleId) => Event.Save("IsInTeamBattle" + battleId, true);
    public bool GetIsAutoShowBattleTeam() => Event.Flag("AutoShowBattleTeam");
    public void SetIsAutoShowBattleTeam(bool isShown) => Event.Save("AutoShowBattleTeam", isShown);

    // Gold cup
    public string GetNowGoldCupID() => Event.Text("NowGoldCupID");
    public void SetNowGoldCupID(string? id) => Event.Save("NowGoldCupID", id);
    public string GetGoldCupTimeObj() => Event.Text("GoldCupTimeObj");
    public void SetGoldCupTimeObj(string? time) => Event.Save("GoldCupTimeObj", time);
    public bool GetIsAutoShowGoldCup() => Event.Flag("AutoShowGoldCup");
    public void SetIsAutoShowGoldCup(bool isShown) => Event.Save("AutoShowGoldCup", isShown);

    /// <summary>The opened chests, joined by "|".</summary>
    public string GetGoldCupBoxOpenID() => Event.Text("GoldCupBoxIDs");

    /// <param name="id">An empty one closes all chests again.</param>
    public void SaveGoldCupBoxOpenID(string id)
    {
        // Append would not clear the list on an empty id but put a bare separator behind it,
        // turning "1|3" into "1|3|", so this case saves the empty text itself.
        if (id == "") Event.Save("GoldCupBoxIDs", "");
        else Event.Append("GoldCupBoxIDs", id, separator: '|');
    }

    // Champion
    public bool GetChampionIsBegin() => Event.Flag("ChampionBegin");
    public void SaveChampionBegin(bool isBegin) => Event.Save("ChampionBegin", isBegin);
    public int GetChampionCount() => Event.Int("ChampionCount");
    /// <summary>
    /// Replaces the count and adds nothing to it, so the caller passes the new total.
    /// </summary>
    public void SaveChampionCount(int count) => Event.Save("ChampionCount", count);
    public int GetChampionShowCount() => Event.Int("ChampionShowCount");
    public void SaveChampionShowCount(int count) => Event.Save("ChampionShowCount", count);
    public string GetChampionAwardGotStr() => Event.Text("ChampionAwardStr");

    /// <param name="level">0 forgets all that were got.</param>
    public void SaveChampionAwardGot(int level) => AppendOrClean(Event, "ChampionAwardStr", level);

    /// <summary>The last level of the game when the champion's data last began anew.</summary>
    public int GetMaxLevel() => Player.Int("MaxLevel");
    /// <summary>
    /// Kept in Player and not in Event, although it serves the champion event.
    /// </summary>
    public void SetMaxLevel(int level) => Player.Save("MaxLevel", level);

    // Endless treasure
    public string GetEndlessTreasureID() => Event.Text("EndlessTreasureID");
    public void SaveEndlessTreasureID(string id) => Event.Save("EndlessTreasureID", id);
    public int GetEndlessTreasureIndex() => Event.Int("EndlessTreasureIndex");
    public void SaveEndlessTreasureIndex(int index) => Event.Save("EndlessTreasureIndex", index);

    // Town treasure
    public string GetTownTreasureID() => Event.Text("TownTreasureID");
    public void SaveTownTreasureID(string id) => Event.Save("TownTreasureID", id);
    public int GetTownTreasureIndex() => Event.Int("TownTreasureIndex");
    public void SaveTownTreasureIndex(int index) => Event.Save("TownTreasureIndex", index);
    public int GetTownTreasureAdTimes() => Event.Int("TownTreasureAdTimes");
    /// <summary>
    /// With clean the count becomes 0 and the call itself is not counted: from 2, false gives 3 and
    /// true gives 0.
    /// </summary>
    public void AddTownTreasureAdTimes(bool clean) => Event.Count("TownTreasureAdTimes", clean);

    // Fishing day
    public string GetFishingDayID() => Event.Text("FishingDayID");
    public void SaveFishingDayID(string id) => Event.Save("FishingDayID", id);
    public int GetFishingDayCount() => Event.Int("FishingDayCount");
    public void SaveFishingDayCount(int count) => Event.Save("FishingDayCount", count);
    public int GetFishingDayRewardLevel() => Event.Int("FishingDayRewardLevel");
    public void SaveFishingDayRewardLevel(int level) => Event.Save("FishingDayRewardLevel", level);
    public bool GetFishingIsGivenLife() => Event.Flag("FishingIsGivenLife");
    public void SaveFishingIsGivenLife(bool isGiven) => Event.Save("FishingIsGivenLife", isGiven);
    public bool GetFishingIsOpened() => Event.Flag("FishingIsOpened");
    public void SaveFishingIsOpened(bool isOpened) => Event.Save("FishingIsOpened", isOpened);

    // Offers
    public string GetLevelGiftGotStr() => Event.Text("LevelGiftGot");
    /// <summary>
    /// Adds one level behind a comma: 10 and then 20 give "10,20". Doubles are not dropped, so a
    /// caller that may come twice has to look into GetLevelGiftGotStr first.
    /// </summary>
    public void SaveLevelGiftGotLevel(int level) => Event.Append("LevelGiftGot", $"{level}");
    public string GetLevelGiftShowedStr() => Event.Text("LevelGiftShowed");
    /// <summary>
    /// Replaces the whole list, unlike the one of gifts got. To keep the earlier levels, the caller
    /// must pass them along.
    /// </summary>
    public void SaveLevelGiftShowedLevel(string levels) => Event.Save("LevelGiftShowed", levels);
    public bool GetIsShowInsterAd() => Event.Flag("IsShowInsterAd");
    /// <summary>
    /// Can only be switched on, as no method here sets it back to false.
    /// </summary>
    public void SaveShowInsterAd() => Event.Save("IsShowInsterAd", true);
    public bool GetIsShowRemoveAd() => Event.Flag("IsShowRemoveAd");
    public void SaveShowRemoveAd() => Event.Save("IsShowRemoveAd", true);
    public string? GetShowRemoveAdTimeStamp() => Event.Find("RemoveAdID");
    /// <summary>
    /// What is stored is an id, whatever the method's name says, and an empty one is read back as
    /// null.
    /// </summary>
    public void SaveShowRemoveAdTimeStamp(string? id) => Event.Save("RemoveAdID", id);
    public bool GetIsShowLightballSuper() => Event.Flag("IsShowLightballSuper");
    public void SaveShowLightballSuper() => Event.Save("IsShowLightballSuper", true);

    // Weekly ranking
    public int GetWeeklyIndex() => Event.Int("WeeklyIndex");
    public void SaveWeeklyIndex(int index) => Event.Save("WeeklyIndex", index);
    public string GetLocalWeeklyID() => Event.Text("LocalWeeklyID");
    public void SetLocalWeeklyID(string id) => Event.Save("LocalWeeklyID", id);
    public string GetLocalWeeklyTimes() => Event.Text("LocalWeeklyTimes");
    public void SetLocalWeeklyTimes(string times) => Event.Save("LocalWeeklyTimes", times);
    public string GetLocalWeeklyEndTime() => Event.Text("LocalWeeklyEndTime");
    public void SetLocalWeeklyEndTime(string time) => Event.Save("LocalWeeklyEndTime", time);
    public string GetLocalWeeklyList() => Cache.Text("LocalWeeklyList");
    /// <summary>
    /// Goes to Cache while the ranking's id, times and end time go to Event, so one can be there
    /// without the others.
    /// </summary>
    public void SetLocalWeeklyList(string list) => Cache.Save("LocalWeeklyList", list);

    /// <summary>
    /// Adds a number behind a comma or begins the list anew: 2 and then 5 give "2,5", and a 0 after
    /// that gives "". The record is passed by value, but it holds only a name, so the save reaches
    /// the same stored values.
    /// </summary>
    private static void AppendOrClean(PlayerRecord record, string key, int id)
    {
        // Negative numbers clean as well, so this method never puts an id below 1 into a list.
        if (id <= 0) record.Save(key, "");
        else record.Append(key, $"{id}");
    }
}
