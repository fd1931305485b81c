namespace Game;

/// <summary>Honey that looks like a cloud, as most of it does.</summary>
public sealed class CloudItem() : HoneyCover("CloudItem/FX/fx_cloud_")
{
    public override void OnTapItem()
    {
        Get<Animator>()!.Play("Click");
        base.OnTapItem();
    }
}
