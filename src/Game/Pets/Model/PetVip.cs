namespace Game;

/// <summary>The club of the pets, in which a player can be a member for a while.</summary>
public static class PetVip
{
    public static bool IsVip => Left > 0;

    /// <summary>Seconds until it ends; 0 when it doesn't run.</summary>
    public static int Left => PetsManager.IsUnlocked ? Math.Max(0, TimeServices.Instance.GetSecondsUntil(Memberships.PetVIPEnd.Value)) : 0;

    /// <summary>Whoever joins can go on at once, with all that members have.</summary>
    public static void Bought(ProductRow product)
    {
        if (product.ID != Memberships.PetVip) return;
        PetTries.Renew();
        PetEggs.Fill();
    }
}
