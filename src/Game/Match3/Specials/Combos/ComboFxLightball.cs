namespace Game;

/// <summary>Two light balls that turn around each other, along the way in which they were swapped.</summary>
public sealed class ComboFxLightball : PoolObject
{
    /// <summary>How far from the edge of the screen they need to be, to stay in the picture as they whirl.</summary>
    private const float Reach = 2.2f;

    /// <summary>Where they move apart, where they are close together again, and where they have become one: parts of the animation.</summary>
    private const float Apart = 0.12f, Closing = 0.62f, Melted = 0.75f;

    public void InitAni(SwapType swapType) => Play("CaiqiuCombo", swapType, 2.05f);
    public void InitSuperAni(SwapType swapType) => Play("CaiqiuCombo_Super", swapType, 2.28f);

    private void Play(string name, SwapType swapType, float seconds)
    {
        Get<Animator>()!.Play(name + (swapType is SwapType.RightToLeft or SwapType.LeftToRight ? "_LR" : "_UD"));
        StayInPicture(seconds);
    }

    /// <summary>At the edge of the board they come in a little, and go back to where the wave begins.</summary>
    private void StayInPicture(float seconds)
    {
        const float Room = Screen.DesignWidth / Screen.PixelsPerUnit / 2 - Reach;
        var home = Object.Position;
        if (MathF.Abs(home.X) <= Room) return;
        new Sequence(Object)
            .Append(Object.MoveTo(home with { X = Math.Clamp(home.X, -Room, Room) }, seconds * Apart).Ease(Ease.OutQuad))
            .Interval(seconds * (Closing - Apart))
            .Append(Object.MoveTo(home, seconds * (Melted - Closing)).Ease(Ease.InQuad));
    }
}
