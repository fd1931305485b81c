/*
 * Keeps the state of town and farm in two records: Map holds building steps, buildings, visitors,
 * map events and animals, while Farm holds land, pens, stock, orders and the chances for members.
 * Structured values are stored as text with separators, so a plain setter replaces the whole value
 * and its caller must hand over the complete text. The append methods extend a stored list
 * instead, starting from the same text that the matching getter falls back on. Finishing a
 * building or a building step also calls UserService, after the records are written. Animals are
 * the one list taken apart here: it is read into a dictionary, changed there and written back
 * whole.
 */
namespace Game;

/// <summary>The town and its farm. Their texts are written by those who build them.</summary>
public sealed partial class UserData
{
    /// <summary>
    /// Getters and append methods share these starting lists. If the two used different ones, the
    /// first addition could lose or gain entries that the getter had shown until then.
    /// </summary>
    private const string FirstAreas = "100,101,102,103,104", FirstVisitor = "1001", FirstLand = "1";
    /// <summary>
    /// Names the same five numbers as FirstAreas, 100 to 104, but with the prefix that building
    /// entries carry.
    /// </summary>
    private const string FirstBuildings = "Building_100,Building_101,Building_102,Building_103,Building_104";

    private static readonly PlayerRecord Map = new("MapData"), Farm = new("FarmData");

    // Building steps and buildings that are done, joined by commas
    public string GetAreaBuildComStr() => Map.Text("AreaComStr", FirstAreas);
    /// <summary>
    /// Replaces the whole list and leaves UserService alone, unlike SaveAreaBuildIndex, which adds
    /// one step and then calls it.
    /// </summary>
    public void SetAreaBuildComStr(string areas) => Map.Save("AreaComStr", areas);
    public string GetFarmBuildingComStr() => Map.Text("FarmBuildingComStr", FirstBuildings);
    public void SetFarmBuildingComStr(string buildings) => Map.Save("FarmBuildingComStr", buildings);

    /// <summary>
    /// The id is the full entry, such as Building_105 and not 105, because it joins a list of such
    /// names.
    /// </summary>
    public void SaveFarmBuildingID(string id)
    {
        Map.Append("FarmBuildingComStr", id, FirstBuildings);
        UserService.Instance?.UpdateFarmData();
    }

    /// <summary>The building step that was done last.</summary>
    public int GetCurrAreaBuildIndex() => Map.Int("AreaBuildIndex");
    /// <summary>
    /// Changes the last step only; the list of finished steps stays as it is. SaveAreaBuildIndex
    /// changes both.
    /// </summary>
    public void SetCurrAreaBuildIndex(int index) => Map.Save("AreaBuildIndex", index);

    public void SaveAreaBuildIndex(int index)
    {
        SetCurrAreaBuildIndex(index);
        Map.Append("AreaComStr", $"{index}", FirstAreas);
        // Comes last so that both the index and the list are already saved when UserService is
        // called. Without an instance the values are still kept in the record.
        UserService.Instance?.UpdateFarmData();
    }

    /// <summary>The area whose reward is still to be shown, or 0.</summary>
    public int GetAreaReward() => Map.Int("AreaReward");
    public void SaveAreaReward(int areaId) => Map.Save("AreaReward", areaId);
    public string GetSceneUnlockStr() => Map.Text("SceneUnlock");
    public void SaveSceneUnlock(string scenes) => Map.Save("SceneUnlock", scenes);

    // Visitors and what they tell
    public string GetRoleCollectStr() => Map.Text("RoleCollect", FirstVisitor);
    public void SaveRoleCollectStr(string roles) => Map.Save("RoleCollect", roles);
    public void AddRoleCollectID(string role) => Map.Append("RoleCollect", role, FirstVisitor);
    public string GetMapEventListStr() => Map.Text("MapEventListStr");
    public void SaveMapEventListStr(string events) => Map.Save("MapEventListStr", events);
    public string GetTodayShowEventStr() => Map.Text("TodayShowEvent");
    /// <summary>
    /// Replaces the whole text, whereas SaveTodayShowEvent works with a single id.
    /// </summary>
    public void SaveTodayShowEventIDs(string events) => Map.Save("TodayShowEvent", events);

    /// <param name="id">0 forgets all that were shown.</param>
    public void SaveTodayShowEvent(int id) => AppendOrClean(Map, "TodayShowEvent", id);

    public int GetEventDebugID() => Map.Int("EventDebugID");
    public void SaveEventDebugID(int id) => Map.Save("EventDebugID", id);
    public string? GetFarmRoleData() => Farm.Find("FarmRoleData");
    public void SaveFarmRoleData(string? data) => Farm.Save("FarmRoleData", data);

    /// <summary>How many animals of each kind the player has.</summary>
    public Dictionary<int, int> GetAnimalCountDic()
    {
        var counts = new Dictionary<int, int>();
        // Entries are parted by # and id from count by a colon: 3:2#7:1 gives two animals of kind
        // 3 and one of kind 7. An entry without a colon is skipped, parts after the second are
        // ignored, and for a repeated id the last count stays. An empty text gives an empty
        // dictionary.
        foreach (var animal in Map.Text("AnimalCollect").Split('#', StringSplitOptions.RemoveEmptyEntries))
            if (animal.Split(':') is [var id, var count, ..]) counts[StaticFuns.StrToInt(id)] = StaticFuns.StrToInt(count);
        return counts;
    }

    /// <summary>
    /// Writes the form that GetAnimalCountDic reads and replaces all that was stored, so a kind
    /// missing from the dictionary is forgotten. The dictionary from the getter is a fresh one, and
    /// changes to it last only when passed here.
    /// </summary>
    public void SaveAnimalStr(Dictionary<int, int> counts) =>
        Map.Save("AnimalCollect", string.Join('#', counts.Select(static animal => $"{animal.Key}:{animal.Value}")));

    public void RemoveAnimal(int id)
    {
        var counts = GetAnimalCountDic();
        // A kind that was never stored ends the call before anything is written.
        if (!counts.TryGetValue(id, out var count)) return;
        // The entry stays when its last animal goes: 3:1 becomes 3:0. A key alone therefore does
        // not mean that the player has such an animal.
        counts[id] = count - 1;
        SaveAnimalStr(counts);
    }

    public int GetAnimalLastLevel() => Map.Int("AnimalLastLevel");
    public void SaveAnimalLastLevel(int level) => Map.Save("AnimalLastLevel", level);

    /// <summary>What a building makes, by the building's id.</summary>
    public string? GetBuildingGoodData(string key) => Farm.Find(key);
    /// <summary>
    /// The key goes into the Farm record unchanged, beside fixed keys such as FarmLandData, so a
    /// building's id must differ from all of those.
    /// </summary>
    public void SaveBuildingGoodData(string key, string data) => Farm.Save(key, data);

    // Fields and pens
    public string GetUserLandData() => Farm.Text("FarmLandData", "1#crops_1#1547994955");
    public void SaveUserLandData(string data) => Farm.Save("FarmLandData", data);
    public string GetFarmLandUnlockData() => Farm.Text("FarmLandUnlock", FirstLand);
    public void SaveFarmLandUnlockData(string lands) => Farm.Save("FarmLandUnlock", lands);
    public void AddFarmLandUnlockIndex(string land) => Farm.Append("FarmLandUnlock", land, FirstLand);
    public string? GetUserPoulData() => Farm.Find("FarmPoulData");
    /// <summary>
    /// Takes null, and its getter can answer null, while the land data has a starting text to fall
    /// back on.
    /// </summary>
    public void SaveUserPoulData(string? data) => Farm.Save("FarmPoulData", data);
    public int GetSeedLastUnLevel() => Farm.Int("SeedLastUnLevel");
    public void SaveSeedLastUnLevel(int level) => Farm.Save("SeedLastUnLevel", level);

    // Warehouse and orders
    public string GetUserStoreData() => Farm.Text("FarmStoreData", "Good_1501#20");
    public void SaveUserStoreData(string goods) => Farm.Save("FarmStoreData", goods);
    public int GetStoreLevel() => Farm.Int("FarmStoreLevel", 1);
    public void SaveStoreLevel(int level) => Farm.Save("FarmStoreLevel", level);
    public string? GetOrderData() => Farm.Find("FarmOrderData");
    public void SaveOrderData(string? data) => Farm.Save("FarmOrderData", data);

    // Set by the server: chances in percent, and by what members get more
    public int GetFarmOrderVipChanceNormal() => Farm.Int("FarmOrderVipChanceNormal", 30);
    /// <summary>
    /// Whole percent, stored as given: 30 means 30, not 0.3. The range is left to the caller.
    /// </summary>
    public void SaveFarmOrderVipChanceNormal(int percent) => Farm.Save("FarmOrderVipChanceNormal", percent);
    public int GetFarmOrderVipChanceVIP() => Farm.Int("FarmOrderVipChanceVIP", 10);
    public void SaveFarmOrderVipChanceVIP(int percent) => Farm.Save("FarmOrderVipChanceVIP", percent);
    public float GetFarmOrderVipCoinSacle() => Farm.Float("FarmOrderVipCoinSacle", 1.5f);
    public void SaveFarmOrderVipCoinSacle(float scale) => Farm.Save("FarmOrderVipCoinSacle", scale);
    public float GetFarmOrderVipTicketSacle() => Farm.Float("FarmOrderVipTicketSacle", 2);
    public void SaveFarmOrderVipTicketSacle(float scale) => Farm.Save("FarmOrderVipTicketSacle", scale);
    public int GetFarmRoleVipChanceNormal() => Farm.Int("FarmRoleVipChanceNormal", 30);
    public void SaveFarmRoleVipChanceNormal(int percent) => Farm.Save("FarmRoleVipChanceNormal", percent);
    public int GetFarmRoleVipChanceVIP() => Farm.Int("FarmRoleVipChanceVIP", 10);
    public void SaveFarmRoleVipChanceVIP(int percent) => Farm.Save("FarmRoleVipChanceVIP", percent);
    public float GetFarmRoleVipPriceSacle() => Farm.Float("FarmRoleVipPriceSacle", 2);
    public void SaveFarmRoleVipPriceSacle(float scale) => Farm.Save("FarmRoleVipPriceSacle", scale);
    public int GetFarmStoreCapacityAddVIP() => Farm.Int("FarmStoreCapacityAddVIP", 50);
    public void SaveFarmStoreCapacityAddVIP(int count) => Farm.Save("FarmStoreCapacityAddVIP", count);
}
