namespace Game;

/// <summary>The picture of a good, and how many of it.</summary>
public sealed class IconGood : Component
{
    public Image Icon = null!;
    public Text TxtCount = null!;

    public void InitData(GoodCountObj countObj)
    {
        Icon.Sprite = Sprites.Find(countObj.GoodId);
        TxtCount.Set($"x{countObj.Count}");
    }
}
