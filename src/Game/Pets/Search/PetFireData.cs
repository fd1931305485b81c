namespace Game;

/// <summary>Another player, and the pets that they send into a fight.</summary>
public sealed record PetFireData(UserInfo PlayerInfo, IReadOnlyList<PetObj> PlayerPets)
{
    public int Power => PetBonus.PowerOf(PlayerPets);
}
