namespace Game;

/// <summary>The picture of a good, and how many of it. As a button it leads to where the good comes from.</summary>
public sealed class IconGood : Component
{
    public Image Icon = null!;
    public Text TxtCount = null!;

    /// <summary>Ticks off what the player has enough of.</summary>
    public SceneObject? OkIcon;

    private GoodCountObj? countObj;

    public void InitData(GoodCountObj good)
    {
        Show(good);
        TxtCount.Set($"x{good.Count:N0}");
    }

    /// <summary>Shows how many the player has of how many that are needed.</summary>
    public void ShowNeed(GoodCountObj good)
    {
        Show(good);
        var held = StoreManager.Instance.CountOf(good.GoodId);
        TxtCount.Value = held < good.Count ? $"{Lacking.Mark($"{held}")}/{good.Count}" : $"{held}/{good.Count}";
        OkIcon?.SetActive(held >= good.Count);
    }

    /// <summary>Shows how many of those that there are.</summary>
    public void ShowPart(GoodCountObj good, int part)
    {
        Show(good);
        TxtCount.Set($"{part:N0}/{good.Count:N0}");
    }

    public void OnClickGood() => FarmBuildings.FindFarmBuilding(countObj!.GoodId);

    private void Show(GoodCountObj good)
    {
        countObj = good;
        Icon.Sprite = Sprites.Find(good.GoodId);
    }
}
