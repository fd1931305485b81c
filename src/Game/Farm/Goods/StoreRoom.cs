using SkiaSharp;

namespace Game;

/// <summary>Writes how much of the warehouse's room is taken, in red when it holds more than it should.</summary>
public sealed class StoreRoom : Component
{
    private readonly EventHandle refresh;

    /// <summary>The red that can be read on its ground.</summary>
    public SKColor Red { get; set; } = Lacking.Colour;

    public StoreRoom() => refresh = _ => Refresh();

    protected override void Shown()
    {
        Refresh();
        GlobalEvent.AddEvent(GameEventEnum.StoreRefresh, refresh);
    }

    protected override void Hidden() => GlobalEvent.RemoveEvent(GameEventEnum.StoreRefresh, refresh);

    private void Refresh()
    {
        var (used, room) = (StoreManager.Instance.GetStoreCurrCount(), StoreManager.Instance.GetStoreTotalCount());
        Get<Text>()!.Value = used > room ? $"{RichText.Color($"{used:N0}", Red.ToHtmlColor())}/{room:N0}" : $"{used:N0}/{room:N0}";
    }
}
