/*
 * Stores the progress in the town pass and the end times of the pass and the memberships, all in
 * Event. Pass puts the pass's id into the key of the progress values, so a new id starts at level
 * 1 with nothing got, and earlier passes keep theirs. Those savers write to the running pass, so
 * ActivitiesTownPass.activitieID has to be right before they are called.
 */
namespace Game;

/// <summary>The town pass, whose values are kept apart for each pass, and the two memberships. End times are in seconds since 1970.</summary>
public sealed partial class UserData
{
    public int GetFarmPassEndtime() => Event.Int("TownPass");
    /// <summary>
    /// GetFarmPassEndtime reads this same key. An earlier end overwrites a later one here;
    /// TakeRecord therefore passes the larger of the two.
    /// </summary>
    public void SetTownPassEndtime(int seconds) => Event.Save("TownPass", seconds);

    public int GetFarmVIPEndtime() => Event.Int("FarmVIPEnd");
    public void SetFarmVIPEndtime(int seconds) => Event.Save("FarmVIPEnd", seconds);
    public bool GetIsAutoShowFarmVIP() => Event.Flag("AutoShowFarmVIP");
    public void SetIsAutoShowFarmVIP(bool isShown) => Event.Save("AutoShowFarmVIP", isShown);

    /// <summary>
    /// UseUpPetTries takes the player for a member only while this is greater than the present
    /// second.
    /// </summary>
    public int GetPetVIPEndtime() => Event.Int("PetVIPEnd");
    public void SetPetVIPEndtime(int seconds) => Event.Save("PetVIPEnd", seconds);

    public string GetLastTownPassID() => Event.Text("LastTownPassID");
    public void SaveLastTownPassID(string id) => Event.Save("LastTownPassID", id);
    public int GetTownPassAdTimes() => Event.Int("TownPassAdTimes");
    /// <summary>
    /// The key has no pass id, so the count runs on into the next pass until a call with clean.
    /// </summary>
    public void AddTownPassAdTimes(bool clean) => Event.Count("TownPassAdTimes", clean);

    // Of the running pass, where no other is asked for
    public int GetTownPassCurLevel() => Event.Int(Pass("TownPassCurLevel"), 1);
    public void SaveTownPassCurLevel(int level) => Event.Save(Pass("TownPassCurLevel"), level);
    public int GetTownPassCurCount() => Event.Int(Pass("TownPassLevelCount"));
    public void SaveTownPassLevelCount(int count) => Event.Save(Pass("TownPassLevelCount"), count);
    public int GetTownPassTotalCount(string? passId = null) => Event.Int(Pass("TownPassTotalCount", passId));
    /// <summary>
    /// Reads and writes the running pass's total: 40 and a count of 15 give 55.
    /// </summary>
    public void AddTownPassTotalCount(int count) => Event.Save(Pass("TownPassTotalCount"), GetTownPassTotalCount() + count);

    // What the home page has not shown yet
    public int GetTownPassNewLevel() => Event.Int(Pass("TownPassNewLevel"));
    public void SaveTownPassNewLevel(int level) => Event.Save(Pass("TownPassNewLevel"), level);
    /// <summary>
    /// The -1 tells "nothing saved yet" from a saved 0.
    /// </summary>
    public int GetTownPassNewCount() => Event.Int(Pass("TownPassNewCount"), -1);
    public void SaveTownPassNewCount(int count) => Event.Save(Pass("TownPassNewCount"), count);

    /// <summary>The levels whose rewards the player has got, joined by commas.</summary>
    public string GetTownPassGotLevel(string? passId = null) => Event.Text(Pass("TownPassGotLevel", passId));
    public void AddTownPassGotLevel(string level) => Event.Append(Pass("TownPassGotLevel"), level);
    public bool GetTownPassFreeGot() => Event.Flag(Pass("TownPassFreeGot"));
    public void SetTownPassFreeGot() => Event.Save(Pass("TownPassFreeGot"), true);

    // The piggy bank
    public int GetTownPassCoinCount() => Event.Int(Pass("TownPassCoinCount"));
    public void SaveTownPassCoinCount(int count) => Event.Save(Pass("TownPassCoinCount"), count);
    public int GetTownPassClaimCoinTimes(string? passId = null) => Event.Int(Pass("TownPassClaimCoinTimes", passId));
    public void AddTownPassClaimCoinTimes() => Event.Count(Pass("TownPassClaimCoinTimes"));

    /// <summary>
    /// Only null means the running pass. Id "12" turns "TownPassCurLevel" into
    /// "TownPassCurLevel12"; an empty id leaves the key bare.
    /// </summary>
    private static string Pass(string key, string? id = null) => key + (id ?? ActivitiesTownPass.activitieID);
}
