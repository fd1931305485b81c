namespace Game;

/// <summary>A row of a <see cref="DynamicScrollView"/>.</summary>
public interface IDynamicScrollViewItem
{
    /// <summary>Shows an item.</summary>
    /// <param name="isInitScrollView">True while the list is being filled, false when the row came into view by scrolling.</param>
    void OnUpdateItem(int index, bool isInitScrollView);

    /// <summary>Tells the number of the last item.</summary>
    void SetMaxNum(int num) { }
}
