namespace Game;

/// <summary>When the two memberships end, in seconds since 1970.</summary>
public static class Memberships
{
    public const int FARM_VIP_LEVEL = 20;
    public const int PETS_OPEN_LEVEL = 31;

    public static readonly Saved<int> FarmVIPEnd = new("ActivitieData", "FarmVIPEnd") { Wire = "FarmVIPEndTime", Merge = Merge.Latest };
    public static readonly Saved<int> PetVIPEnd = new("ActivitieData", "PetVIPEnd") { Wire = "PetVIPEndTime", Merge = Merge.Latest };
}
