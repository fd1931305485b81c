namespace Game;

/// <summary>Keeps the nodes of pieces clean between two uses.</summary>
public sealed class ItemPool : PoolObject
{
    protected internal override void OnCreate() => Clean();
    protected internal override void OnFetch() => Clean();
    protected internal override void OnRecycle() => Get<ItemObj>()?.EndPulse();

    /// <summary>Takes away all that the last kind had put on the piece.</summary>
    public void Clean()
    {
        if (Get<ItemObj>() is not { } item) return;
        item.EndPulse();
        item.Object.LocalScale = item.AniParent.LocalScale = Vector2.One;
        item.ItemImg.Sprite = item.ItemShadowImg.Sprite = null;
        var extras = item.ItemChildObjParent.Children;
        while (extras.Count > 0) extras[^1].DestroyNow();
    }
}
