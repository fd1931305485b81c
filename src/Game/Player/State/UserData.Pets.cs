/*
 * Stores the pets' sites, tries, fight counts and settings in a record of their own. Structured
 * texts pass through unread, so their format is a matter between those who save and those who read
 * them. Many reads carry a first value that holds until something is saved, which lets the pets
 * work before the server has sent its settings. No saver checks a range or compares a count with
 * its maximum; that is up to the callers.
 */
namespace Game;

/// <summary>The pets. Their texts are written by those who keep them.</summary>
public sealed partial class UserData
{
    /// <summary>
    /// Both the read and the append of the unlocked sites must start from this value, or the first
    /// site would be lost with the first unlock.
    /// </summary>
    private const string FirstSite = "1";

    private static readonly PlayerRecord Pet = new("PetData");

    public string? GetPetSiteData() => Pet.Find("PetSiteData");
    public void SavePetSiteData(string? data) => Pet.Save("PetSiteData", data);
    public int GetPetSiteOpenCount() => Pet.Int("PetSiteOpenCount", 4);
    public void SavePetSiteOpenCount(int count) => Pet.Save("PetSiteOpenCount", count);

    /// <summary>Pets that were given and have no site yet, as a reward text.</summary>
    public string GetWaitingPets() => Pet.Text("PetsWaiting");
    /// <summary>
    /// Replaces the whole text, while AddWaitingPet puts one more behind it. Both must use "|"
    /// between pets, or the joined text could no longer be split evenly.
    /// </summary>
    public void SaveWaitingPets(string pets) => Pet.Save("PetsWaiting", pets);
    public void AddWaitingPet(string pet) => Pet.Append("PetsWaiting", pet, separator: '|');

    public string? GetPetDeployData() => Pet.Find("PetDeployData");
    public void SavePetDeployData(string? data) => Pet.Save("PetDeployData", data);
    public string GetPetDeployUnlockData() => Pet.Text("PetDeployUnlock", FirstSite);
    /// <summary>
    /// Passes FirstSite because it is not stored until now: unlocking "3" first saves "1,3", where
    /// an empty start would save just "3". A site unlocked twice is listed twice.
    /// </summary>
    public void AddPetDeployUnlockData(string site) => Pet.Append("PetDeployUnlock", site, FirstSite);

    /// <summary>
    /// Runs the other way from the tries below: UseUpPetTries saves 0 here to leave nothing, but
    /// saves the maximum for the others.
    /// </summary>
    public int GetPetEggCurrCount() => Pet.Int("PetEggCurrCount", 3);
    public void SavePetEggCurrCount(int count) => Pet.Save("PetEggCurrCount", count);

    // Tries used today
    public int GetPetFireCurrTimes() => Pet.Int("PetFireCurrTimes");
    /// <summary>
    /// Counts upwards, so the tries are used up when it reaches the maximum. UseUpPetTries saves
    /// that maximum, by default 3, or 5 for members.
    /// </summary>
    public void SavePetFireCurrTimes(int count) => Pet.Save("PetFireCurrTimes", count);
    public int GetPetRevengeTimesToday() => Pet.Int("PetRevengeTimesToday");
    /// <summary>
    /// Separate from PetRevengeTimes, the count over all time. Raising one does not raise the
    /// other.
    /// </summary>
    public void SavePetRevengeTimesToday(int count) => Pet.Save("PetRevengeTimesToday", count);
    public int GetPetNextOneTimes() => Pet.Int("PetWrestRefreshTimes");
    /// <summary>
    /// GetPetNextOneTimes reads this same key under another name, and so it is with the two
    /// maximums further down.
    /// </summary>
    public void SavePetWrestRefreshTimes(int count) => Pet.Save("PetWrestRefreshTimes", count);

    // Fights
    public string? GetPetRevengeData() => Pet.Find("PetRevengeData");
    public void SavePetRevengeData(string? data) => Pet.Save("PetRevengeData", data);
    public int GetPetSearchTotalTimes() => Pet.Int("PetSearchTotalTimes");
    /// <summary>
    /// Sets the number outright, where the Add method beside it counts one more.
    /// </summary>
    public void SavePetSearchTotalTimes(int count) => Pet.Save("PetSearchTotalTimes", count);
    public void AddPetSearchTotalTimes() => Pet.Count("PetSearchTotalTimes");
    public int GetPetSearchWinTimes() => Pet.Int("PetSearchWinTimes");
    /// <summary>
    /// TakeRecord puts the server's number here, in place of what was counted on this side.
    /// </summary>
    public void SavePetSearchWinTimes(int count) => Pet.Save("PetSearchWinTimes", count);
    public void AddPetSearchWinTimes() => Pet.Count("PetSearchWinTimes");
    public int GetPetDefenseTotalTimes() => Pet.Int("PetDefenseTotalTimes");
    public void SavePetDefenseTotalTimes(int count) => Pet.Save("PetDefenseTotalTimes", count);
    /// <summary>
    /// Takes a number, as several defenses can be added at once: 7 and 3 give 10. The other Add
    /// methods for fights count one per call.
    /// </summary>
    public void AddPetDefenseTotalTimes(int count) => SavePetDefenseTotalTimes(GetPetDefenseTotalTimes() + count);
    public int GetPetDefenseWinTimes() => Pet.Int("PetDefenseWinTimes");
    public void SavePetDefenseWinTimes(int count) => Pet.Save("PetDefenseWinTimes", count);
    public void AddPetDefenseWinTimes() => Pet.Count("PetDefenseWinTimes");
    public int GetPetRevengeTotalTimes() => Pet.Int("PetRevengeTimes");
    public void SavePetRevengeTotalTimes(int count) => Pet.Save("PetRevengeTimes", count);
    public void AddPetRevengeTotalTimes() => Pet.Count("PetRevengeTimes");
    public int GetPetRevengeWinTimes() => Pet.Int("PetRevengeWinTimes");
    public void SavePetRevengeWinTimes(int count) => Pet.Save("PetRevengeWinTimes", count);
    public void AddPetRevengeWinTimes() => Pet.Count("PetRevengeWinTimes");

    // Set by the server, some of it apart for members
    public int GetPetEggTime() => Pet.Int("PetEggTime", 3600);
    /// <summary>
    /// In seconds, so the first value of 3600 is one hour.
    /// </summary>
    public void SavePetEggTime(int seconds) => Pet.Save("PetEggTime", seconds);
    /// <summary>
    /// Members have their own key and first value, 5 instead of 3. The getters don't look at the
    /// membership; the caller picks one by the end time, as UseUpPetTries does for the other tries.
    /// </summary>
    public int GetPetEggMaxCountNormal() => Pet.Int("PetEggMaxCountNormal", 3);
    public void SavePetEggMaxCountNormal(int count) => Pet.Save("PetEggMaxCountNormal", count);
    public int GetPetEggMaxCountVIP() => Pet.Int("PetEggMaxCountVIP", 5);
    public void SavePetEggMaxCountVIP(int count) => Pet.Save("PetEggMaxCountVIP", count);
    public int GetPetFireMaxTimesNormal() => Pet.Int("PetFireMaxTimesNormal", 3);
    public void SavePetFireMaxTimesNormal(int count) => Pet.Save("PetFireMaxTimesNormal", count);
    public int GetPetFireMaxTimesVIP() => Pet.Int("PetFireMaxTimesVIP", 5);
    public void SavePetFireMaxTimesVIP(int count) => Pet.Save("PetFireMaxTimesVIP", count);
    public int GetPetRevengeMaxCountNormal() => Pet.Int("PetRevengeMaxCountNormal", 3);
    public void SavePetRevengeMaxCountNormal(int count) => Pet.Save("PetRevengeMaxCountNormal", count);
    public int GetPetRevengeMaxCountVIP() => Pet.Int("PetRevengeMaxCountVIP", 5);
    public void SavePetRevengeMaxCountVIP(int count) => Pet.Save("PetRevengeMaxCountVIP", count);
    public int GetPetNextOneMaxTimesNormal() => Pet.Int("PetWrestRefreshMaxTimesNormal", 3);
    public void SavePetWrestRefreshMaxTimesNormal(int count) => Pet.Save("PetWrestRefreshMaxTimesNormal", count);
    public int GetPetNextOneMaxTimesVIP() => Pet.Int("PetWrestRefreshMaxTimesVIP", 5);
    public void SavePetWrestRefreshMaxTimesVIP(int count) => Pet.Save("PetWrestRefreshMaxTimesVIP", count);
    public int GetPetFireSpeedLevel() => Pet.Int("PetFireSpeedLevel", 100);
    public void SavePetFireSpeedLevel(int level) => Pet.Save("PetFireSpeedLevel", level);
    /// <summary>
    /// Four numbers joined by commas that add up to 100, as the members' do: 7 + 15 + 30 + 48.
    /// Nothing here checks that a saved text keeps to this.
    /// </summary>
    public string GetPetChanceNormal() => Pet.Text("PetChanceNormal", "2,10,28,60");
    public void SavePetChanceNormal(string chances) => Pet.Save("PetChanceNormal", chances);
    public string GetPetChanceVIP() => Pet.Text("PetChanceVIP", "7,15,30,48");
    public void SavePetChanceVIP(string chances) => Pet.Save("PetChanceVIP", chances);
    /// <summary>
    /// Five values parted by "#", unlike the commas of the chances and the "|" of the deploy locks.
    /// A text saved here has to keep the separator and the order its reader expects.
    /// </summary>
    public string GetPetPowerBonus() => Pet.Text("PetPowerBonus", "100#0.01#25#4#1.33");
    public void SavePetPowerBonus(string bonus) => Pet.Save("PetPowerBonus", bonus);
    /// <summary>
    /// Joined by "|", while the unlocked sites are joined by commas, so the two texts can't be
    /// split the same way.
    /// </summary>
    public string GetPetDeployLockData() => Pet.Text("PetDeployLock", "30|50|100|200|500");
    public void SavePetDeployLockData(string levels) => Pet.Save("PetDeployLock", levels);
}
