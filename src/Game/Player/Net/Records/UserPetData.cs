/*
 * Carries the pet values between the player's data on this computer and a record that can be sent
 * or received. One method fills the properties from UserData, the other hands them back to it, so
 * an instance must be filled, by the first or from a record, before the second is called.
 */
namespace Game;

/// <summary>The part of a player's record with the pets.</summary>
public sealed class UserPetData
{
    public string? PetSitData { get; set; }
    public string? PetDeployData { get; set; }
    public int PetSiteOpenCount { get; set; }
    public int PetSearchTotalTimes { get; set; }
    public int PetSearchWinTimes { get; set; }
    public int PetDefenseTotalTimes { get; set; }
    public int PetDefenseWinTimes { get; set; }
    public int PetRevengeTotalTimes { get; set; }
    public int PetRevengeWinTimes { get; set; }

    public void InitLocalData()
    {
        var user = UserData.Instance;
        PetSitData = user.GetPetSiteData();
        PetDeployData = user.GetPetDeployData();
        PetSiteOpenCount = user.GetPetSiteOpenCount();
        PetSearchTotalTimes = user.GetPetSearchTotalTimes();
        PetSearchWinTimes = user.GetPetSearchWinTimes();
        PetDefenseTotalTimes = user.GetPetDefenseTotalTimes();
        PetDefenseWinTimes = user.GetPetDefenseWinTimes();
        PetRevengeTotalTimes = user.GetPetRevengeTotalTimes();
        PetRevengeWinTimes = user.GetPetRevengeWinTimes();
    }

    public void InitRemoteData()
    {
        var user = UserData.Instance;
        // Unlike the farm's texts, nothing is tested here: a member that was never filled is
        // handed over as null or 0, in place of what the player had.
        user.SavePetSiteData(PetSitData);
        user.SavePetDeployData(PetDeployData);
        user.SavePetSiteOpenCount(PetSiteOpenCount);
        user.SavePetSearchTotalTimes(PetSearchTotalTimes);
        user.SavePetSearchWinTimes(PetSearchWinTimes);
        user.SavePetDefenseTotalTimes(PetDefenseTotalTimes);
        user.SavePetDefenseWinTimes(PetDefenseWinTimes);
        user.SavePetRevengeTotalTimes(PetRevengeTotalTimes);
        user.SavePetRevengeWinTimes(PetRevengeWinTimes);
    }
}
