namespace Game;

/// <summary>Two light balls that turn around each other, along the way in which they were swapped.</summary>
public sealed class ComboFxLightball : PoolObject
{
    public void InitAni(SwapType swapType) => Play("CaiqiuCombo", swapType);
    public void InitSuperAni(SwapType swapType) => Play("CaiqiuCombo_Super", swapType);

    private void Play(string name, SwapType swapType) =>
        Get<Animator>()!.Play(name + (swapType is SwapType.RightToLeft or SwapType.LeftToRight ? "_LR" : "_UD"));
}
