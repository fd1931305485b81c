/*
 * Answers questions about pets by asking PetsManager, PetEggs and the pet table anew on each call,
 * and keeps nothing itself. Pets leave here only as Hatchling values, which Of builds.
 */
namespace Game;

/// <summary>Tells the town about the pets, who live elsewhere.</summary>
internal sealed class Hatchlings : IHatchlings
{
    public bool HaveRoom => PetsManager.Instance.FindEmptySiteIndex() > 0;

    public bool AreHere => PetsManager.IsUnlocked;
    /// <summary>
    /// While pets are locked, the first test ends this before PetsManager.Instance is touched.
    /// </summary>
    public bool HaveEgg => AreHere && HaveRoom && PetEggs.Count > 0;
    public bool HaveBetter => AreHere && PetsManager.Instance.CheckIsAutoDeploy();

    public IEnumerable<Hatchling> Offers(int tickets) => PetsManager.Instance.GetHatcheryList(tickets).Select(Of);

    /// <summary>
    /// An unknown petID gives null. Otherwise the pet is made from its table row, not looked up
    /// among the offers.
    /// </summary>
    public Hatchling? Find(string petID, int level) => PetsListRow.Find(petID) is { } kind ? Of(PetObj.Born(kind, level)) : null;

    public void Show(Hatchling pet, SceneObject parent) => PetCellView.Show(pet.PetID, pet.Level, parent).ShowAniByName("sleep");

    private static Hatchling Of(PetObj pet) =>
        new(pet.Kind.ID, pet.Level, pet.TicketHatchery, pet.TimeHatch, PetTexts.LevelOf(pet), PetTexts.IconOf(pet), PetTexts.BadgeOf(pet.Quality));
}
