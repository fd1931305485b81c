namespace Game;

/// <summary>A pet in a list: its picture on the colour of its quality, and its level.</summary>
public sealed class IconPet : Component
{
    public Image Icon = null!;
    public Text TxtLevel = null!;

    /// <summary>A cross over those that are out of a fight.</summary>
    public SceneObject Down = null!;

    public void InitData(PetObj pet)
    {
        Get<Image>()!.Sprite = Sprites.Find($"pet_quality_bg_{pet.Quality}".ToLowerInvariant());
        Icon.Sprite = PetTexts.IconOf(pet);
        TxtLevel.Value = $"{Texts.Get("txt_lv_pets")}{pet.Level}";
        SetIsDown(false);
    }

    public void SetIsDown(bool isDown)
    {
        Down.SetActive(isDown);
        Icon.Grey = Get<Image>()!.Grey = isDown;
        if (isDown) Down.PopFrom(2.4f, 0.25f);
    }
}
