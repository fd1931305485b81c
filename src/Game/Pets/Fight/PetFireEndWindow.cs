namespace Game;

/// <summary>How a fight has ended, and the pet that decided it. What comes next waits until the player has seen that.</summary>
public abstract class PetFireEndWindow : UIWindowBase
{
    private PetCellView? hero;

    public SceneObject PetParent = null!;

    public void OnClickContinueBtn() => OnClickClose();

    public override void OnClickNull() { }

    /// <param name="pet">Null when nobody fought.</param>
    /// <param name="scale">That of a young one. Those that have grown are shown no taller, as the title lies above. Negative for one that looks to the left.</param>
    protected PetCellView? Begin(AudioKey sound, PetObj? pet, float scale, Action whenSeen)
    {
        WhenClosed(whenSeen);
        AudioPlayManager.PlaySFX2D(sound);
        hero?.Object.Destroy();
        return hero = pet is null ? null : PetCellView.Show(pet, PetParent, scale * PetCellView.HeightAt(1) / PetCellView.HeightAt(pet.Level));
    }
}
