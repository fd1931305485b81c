/*
 * Draws one good of the warehouse and keeps it in Good, from where StoreWindow reads it when the
 * cell is tapped.
 */
namespace Game;

/// <summary>A good in the warehouse.</summary>
public sealed class StoreCell : Component
{
    public Image Icon = null!;
    public Text TxtTitle = null!, TxtCount = null!;

    /// <summary>Says that it takes up no room.</summary>
    public SceneObject TxtClew = null!;

    public GoodCountObj Good { get; private set; } = null!;

    public void InitData(GoodCountObj good)
    {
        Good = good;
        Icon.Sprite = Sprites.Find(good.GoodId);
        Icon.Grey = good.Count == 0;
        TxtTitle.SetKey(good.GoodId);
        TxtCount.Set($"x{good.Count:N0}");
        // Get is enough here, since StoreWindow has already left out goods without a row.
        TxtClew.SetActive(!GoodListsRow.Get(good.GoodId).IsCapacity);
    }
}
