namespace Engine;

/// <summary>Whatever shows one sprite that animations and skins can exchange.</summary>
public interface IPicture
{
    Sprite? Sprite { get; set; }
}
