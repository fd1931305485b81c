namespace Game;

/// <summary>A farm as the map shows it. Buildings, beds and pens read all of themselves from here, so they show other players' farms as well.</summary>
public interface IFarm
{
    /// <summary>The level of the player to whom it belongs.</summary>
    int Level { get; }

    bool IsVIP { get; }

    /// <summary>The warehouse's.</summary>
    int StoreLevel { get; }

    bool CheckIsBuiltByID(string buildingId);

    /// <summary>What a building works on.</summary>
    UserBuildingObj GetBuildingData(string buildingId);

    /// <summary>What grows on a bed, or null.</summary>
    UserLandObj? FindLandObjById(int landId);

    /// <summary>The animals of a pen.</summary>
    UserPoulObj FindPoulObjById(string buildingId);
}
