/*
 * Draws a pet on offer and keeps it in PetObj, which HatcheryWindow hands to Hatchery.Begin after
 * a tap.
 */
namespace Game;

/// <summary>A pet that the hatchery offers.</summary>
public sealed class HatcheryListCell : Component
{
    public Text TxtTitle = null!, TxtTime = null!, TxtPrice = null!;
    public Image IconQuality = null!, IconPet = null!;

    public Hatchling PetObj { get; private set; } = null!;

    public void InitData(Hatchling pet, int tickets)
    {
        PetObj = pet;
        IconPet.Sprite = pet.Icon;
        IconQuality.Sprite = pet.Badge;
        TxtTitle.Value = $"{Texts.Get(pet.PetID)} {pet.LevelText}";
        TxtTime.Value = TimeServices.Instance.GetTimeStrType1(pet.Seconds);
        // Just marks the price: one of 10 is marked with 9 tickets, but not with 10.
        // Hatchery.Begin does the refusing.
        TxtPrice.Value = tickets < pet.Tickets ? Lacking.Mark($"{pet.Tickets}") : $"{pet.Tickets}";
    }
}
