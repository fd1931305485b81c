namespace Game;

/// <summary>A box with a door, and what stands behind it.</summary>
public sealed class FridgeItemAnimation : ItemAniBase
{
    public SceneObject door = null!;

    /// <summary>In the order in which hits take them.</summary>
    public List<SceneObject> plateList = null!;

    public void Show(int plates, bool isClosed)
    {
        door.SetActive(isClosed);
        for (var i = 0; i < plateList.Count; i++) plateList[i].SetActive(i >= plateList.Count - plates);
    }

    /// <summary>Where the next one stands when there are so many, from the middle of the box.</summary>
    public Vector2 PlaceOf(int plates) => plateList[plateList.Count - plates].LocalPosition;
}
