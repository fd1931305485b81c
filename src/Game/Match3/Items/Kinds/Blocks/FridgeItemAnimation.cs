namespace Game;

/// <summary>A box with a door, and what stands behind it.</summary>
public sealed class FridgeItemAnimation : ItemAniBase
{
    public SceneObject Door = null!;

    /// <summary>In the order in which hits take them.</summary>
    public List<SceneObject> PlateList = null!;

    public void Show(int plates, bool isClosed)
    {
        Door.SetActive(isClosed);
        for (var i = 0; i < PlateList.Count; i++) PlateList[i].SetActive(i >= PlateList.Count - plates);
    }

    /// <summary>Where the next one stands when there are so many, in the world.</summary>
    public Vector2 PlaceOf(int plates) => PlateList[PlateList.Count - plates].Position;
}
