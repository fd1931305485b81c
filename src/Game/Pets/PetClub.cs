namespace Game;

/// <summary>Tells a player that something is used up, and offers the club that has more of it.</summary>
internal static class PetClub
{
    public static void Offer(string tip)
    {
        if (!PetVip.IsVip) UIManager.OpenUIWindow<PetVipBuyWindow>();
        UIManager.ShowTipsFloat(tip);
    }
}
