/*
 * Answers IFarm from the player's live state by passing each question on to Progress, Memberships,
 * StoreManager or the farm's own classes; it keeps no copy, so a change there shows at the next
 * call.
 */
namespace Game;

/// <summary>The farm of the one who plays.</summary>
public sealed class OwnFarm : IFarm
{
    public int Level => Progress.SelectLevel.Value;
    public bool IsVIP => Memberships.GetFarmIsVIP();
    public int StoreLevel => StoreManager.Instance.GetStoreLevelCurr();

    public bool CheckIsBuiltByID(string buildingId) => FarmBuildings.CheckIsBuiltByID(buildingId);
    public UserBuildingObj GetBuildingData(string buildingId) => FarmBuildings.GetBuildingData(buildingId);
    public UserLandObj? FindLandObjById(int landId) => FarmLands.Instance.FindLandObjById(landId);
    public UserPoulObj FindPoulObjById(string buildingId) => FarmPouls.Instance.FindPoulObjById(buildingId);
}
