namespace Game;

/// <summary>The stall where orders hang out. It is decked out while the farm is a member.</summary>
public sealed class BuildOrderView : BuildBaseView
{
    private bool isVIP;

    public SpriteRenderer BuidImg = null!;

    public override void RefreshState()
    {
        if (isVIP == GameMapManager.Farm.IsVIP) return;
        isVIP = !isVIP;
        BuidImg.Sprite = Sprites.Find(isVIP ? $"{BuildingID}_big_vip" : $"{BuildingID}_big");
    }
}
