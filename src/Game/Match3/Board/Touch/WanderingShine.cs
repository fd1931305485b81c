namespace Game;

/// <summary>A narrow band of light that now and then runs over the plain pieces, from the lower left to the upper right.</summary>
public sealed class WanderingShine : Component
{
    private const float Every = 7, Duration = 1.5f;

    /// <summary>How bright its middle is, and how much of that is lost with each piece beside it.</summary>
    private const float Light = 0.45f, Loss = 0.22f;

    private double start;

    protected override void Started() => start = Clock.Now + Every;

    protected override void Frame()
    {
        var time = (float)(Clock.Now - start);
        if (time < 0) return;
        if (time > Duration) start = Clock.Now + Every;
        var front = time / Duration * (DataManage.GridHeight + DataManage.GridWidth + 4) - 2;
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (item is null or { IsLightballLock: true } || item.GetItemType() != ItemType.Match) continue;
            var distance = MathF.Abs(item.Point.Row + item.Point.Col - front);
            item.ItemShineImg.Alpha = time > Duration ? 0 : MathF.Max(0, Light - distance * Loss);
        }
    }
}
