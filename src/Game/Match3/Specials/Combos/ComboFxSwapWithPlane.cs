namespace Game;

/// <summary>The piece that a paper plane carries, and how it gets hold of it.</summary>
public sealed class ComboFxSwapWithPlane : Component
{
    public Animator Swap = null!;
    public SpriteRenderer Partner = null!;
    public SpriteRenderer PartnerShadow = null!;

    public void InitComboData(ComboData combo)
    {
        var (plane, other) = combo.Split(ItemType.Plane);
        ComboFxRocketTnt.Dress(other, Partner, PartnerShadow);
        var isToLeft = combo.SwapType == SwapType.RightToLeft;
        if (plane == combo.SelectItem) Swap.Play(isToLeft ? "Special_with_plane_top_left" : "Special_with_plane_top_right");
        else Swap.Play(isToLeft ? "Special_with_plane_bottom_right" : "Special_with_plane_bottom_left");
    }
}
