namespace Game;

/// <summary>Plants that only please the eye. They come up one after another.</summary>
public sealed class GoodCropGroup : AreaGoodView
{
    private const float CropEvery = 0.05f, CropTime = 0.3f;

    public override Steps ShowBuildAni()
    {
        foreach (var crop in Object.Children) crop.SetActive(false);
        SetIsShow(true);
        foreach (var crop in Object.Children)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.Farm_Plant);
            crop.SetActive(true);
            crop.PopFrom(0, CropTime);
            yield return CropEvery;
        }
        yield return CropTime;
    }
}
