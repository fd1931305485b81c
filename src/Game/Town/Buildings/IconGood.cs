namespace Game;

/// <summary>The picture of a good, and how many of it.</summary>
public sealed class IconGood : Component
{
    public Image icon = null!;
    public Text txtCount = null!;

    public void InitData(GoodCountObj countObj)
    {
        icon.Sprite = Sprites.Find(countObj.goodId);
        txtCount.Set($"x{countObj.count}");
    }
}
