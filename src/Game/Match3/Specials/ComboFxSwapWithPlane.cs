namespace Game;

/// <summary>The piece that a paper plane carries, and how it gets hold of it.</summary>
public sealed class ComboFxSwapWithPlane : Component
{
    public Animator swap = null!;
    public SpriteRenderer partner = null!;
    public SpriteRenderer partnerShadow = null!;

    public void InitComboData(ComboData combo)
    {
        var (plane, other) = combo.Split(ItemType.Plane);
        ComboFxRocketTnt.Dress(other, partner, partnerShadow);
        var isToLeft = combo.swapType == SwapType.RightToLeft;
        if (plane == combo.selectItem) swap.Play(isToLeft ? "Special_with_plane_top_left" : "Special_with_plane_top_right");
        else swap.Play(isToLeft ? "Special_with_plane_bottom_right" : "Special_with_plane_bottom_left");
    }
}
