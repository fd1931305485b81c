namespace Game;

/// <summary>The five carts of a winning streak above a bar: as many shine as levels were won in a row.</summary>
public sealed class ComboWinRewardView : Component
{
    private const float Delay = 0.9f, StepTime = 0.5f;
    private const float Small = 0.52f, Large = 0.68f;

    public ProgressBar BarView = null!;
    public List<Image> Carts = [];

    /// <summary>Stars around a cart that has just been won.</summary>
    public SceneObject Burst = null!;

    /// <summary>Shows a streak as it is.</summary>
    public void InitData(int times)
    {
        StopRoutines();
        Burst.SetActive(false);
        BarView.SetMaxValue(Streaks.ComboWinMaxTimes, isReset: false);
        BarView.SetValue(times, isAni: false);
        for (var cart = 1; cart <= Carts.Count; cart++) Light(cart, times);
    }

    /// <summary>Shows what a level has made of the streak, cart by cart.</summary>
    public void InitData(int lastTimes, int times)
    {
        InitData(lastTimes);
        if (times != lastTimes) Run(Change(lastTimes, times));
    }

    private Steps Change(int from, int to)
    {
        yield return Delay;
        if (to < from) AudioPlayManager.PlaySFX2D(AudioKey.Streak_lost);
        for (var times = from; times != to;)
        {
            times += Math.Sign(to - from);
            BarView.SetValue(times, isAni: true);
            if (to > from) Welcome(Carts[times - 1]);
            for (var cart = 1; cart <= Carts.Count; cart++) Light(cart, times);
            yield return StepTime;
        }
    }

    private void Welcome(Image cart)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Streak_cart);
        Burst.Position = cart.Object.Position;
        Burst.SetActive(true);
        cart.Object.LocalScale = Vector2.Zero;
    }

    // The cart that comes next is the greatest; those that are not won yet, or lost, are grey.
    private void Light(int cart, int times)
    {
        var image = Carts[cart - 1];
        image.Grey = cart > times;
        image.Alpha = cart > times ? 0.55f : 1;
        image.Object.ScaleTo(cart == times ? Large : Small, StepTime / 2).Ease(Ease.OutBack);
    }
}
