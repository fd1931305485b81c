/*
 * Shows over a townsperson a face or the wanted good: each call of Show sets the two marks anew,
 * while the picture and its pop-up animation start only when the face differs from the last one.
 */
namespace Game;

/// <summary>The bubble above one of the townspeople.</summary>
public sealed class RoleBubble : Component
{
    public Image Icon = null!;

    /// <summary>The warehouse has what is wanted.</summary>
    public SceneObject Submit = null!;

    /// <summary>A rich customer.</summary>
    public SceneObject Vip = null!;

    private FaceType shown;

    public void Show(FaceType face, RoleNeedGoodObj? need = null)
    {
        Submit.SetActive(need is not null && StoreManager.Instance.CountOf(need.GoodId) >= need.Count);
        Vip.SetActive(need?.IsVIP == true);
        if (face == shown) return;
        shown = face;
        Object.SetActive(face != FaceType.None);
        if (face == FaceType.None) return;
        // Any other face shows the wanted good itself, so need must not be null then.
        Icon.Sprite = Sprites.Find(face switch { FaceType.Happy => "face_happy", FaceType.Gloomy => "face_gloomy", _ => need!.GoodId });
        Object.LocalScale = Vector2.Zero;
        Object.ScaleTo(0.01f, 0.3f).Ease(Ease.OutBack);
    }
}
