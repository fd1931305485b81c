namespace Game;

/// <summary>A long list whose rows know by themselves how to show an item. It belongs on a template's "list".</summary>
public sealed class DynamicScrollView : Component
{
    private const float GlideTime = 0.55f;

    private LongList? list;
    private Tween? glide;
    private int count;
    private int first;
    private bool isFilling;

    /// <summary>Fills the list anew, with one item first in view.</summary>
    public void InitMap(int maxCount, int itemIndex)
    {
        (count, first) = (Math.Max(0, maxCount), itemIndex);
        // One that was never shown fills itself when it is.
        if (list is null) return;
        glide?.Kill();
        isFilling = true;
        list.Count = 0;
        list.Count = count;
        list.ScrollTo(itemIndex);
        isFilling = false;
    }

    /// <summary>Puts an item first in view, or as near to it as the list's end allows.</summary>
    public void ScrollByItemIndex(int itemIndex, bool isAni)
    {
        if (list is null) return;
        glide?.Kill();
        if (isAni) glide = this.CountTo(list.Place, list.PlaceOf(itemIndex), GlideTime, place => list.Place = place).Ease(Ease.OutQuart);
        else list.ScrollTo(itemIndex);
    }

    public bool GetIsTop() => list is null || list.Beyond * list.Place < 1;

    /// <summary>True as soon as half of the last row is seen.</summary>
    public bool GetIsBottom() => list is null || list.Beyond * (1 - list.Place) < list.Row.Rect!.Size.Y / 2;

    protected override void Created()
    {
        list = Get<LongList>() ?? throw new InvalidOperationException($"\"{Object}\" is no list");
        Get<ScrollView>()!.DragBegun += () => glide?.Kill();
        list.Fill += Fill;
        InitMap(count, first);
    }

    private void Fill(SceneObject row, int index)
    {
        if (row.Get<IDynamicScrollViewItem>() is not { } item) return;
        item.SetMaxNum(count - 1);
        item.OnUpdateItem(index, isFilling);
    }
}
