namespace Game;

/// <summary>Shows one of the townspeople large, with the face for what they say.</summary>
public sealed class RolePortrait : Component
{
    public Image Bust = null!, Eyes = null!, Mouth = null!;

    public void InitData(int roleID, RoleFace face)
    {
        var number = Math.Max(0, (int)face);
        Bust.Sprite = Sprites.Find($"role_icon_{roleID}");
        Eyes.Sprite = Sprites.Find($"role_eyes_{number}");
        Mouth.Sprite = Sprites.Find($"role_mouth_{number}");
    }

    public void Talk() => Get<Animator>()!.Play("talk");
}
