namespace Game;

/// <summary>What is written of pets in many places.</summary>
public static class PetTexts
{
    /// <summary>The level in the colour of the quality.</summary>
    public static string LevelOf(PetObj pet) => RichText.Color(Texts.Get("txt_lv_pets") + pet.Level, ColourOf(pet.Quality));

    public static Sprite? IconOf(PetObj pet) => Sprites.Find($"icon_{pet.Kind.ID}_{pet.Level}".ToLowerInvariant());

    /// <summary>The badge of a quality.</summary>
    public static Sprite? BadgeOf(PetQuality quality) => Sprites.Find($"pet_quality_icon_{quality}".ToLowerInvariant());

    private static string ColourOf(PetQuality quality) => quality switch
    {
        PetQuality.S => "#E49A00",
        PetQuality.A => "#7B00B0",
        PetQuality.B => "#006AB0",
        _ => "#36B000"
    };
}
