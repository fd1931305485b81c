namespace Game;

/// <summary>A good on its way through the air to the warehouse, which has it already.</summary>
public sealed class FlyingGood : PoolObject
{
    private const string Template = "Map/Fx/FarmGoodView";

    /// <summary>Units a second.</summary>
    private const float Speed = 20;

    private const float ShortestTime = 0.8f;

    /// <summary>How far below the warehouse the map is looked at, so that there is a way for tickets to fly.</summary>
    private const float BelowStore = 700;

    /// <summary>That many fly; each is worth its share.</summary>
    private const int MostTickets = 5;

    private const int AbovePages = 1510;

    private static int underWay;

    static FlyingGood() => Statics.OnReset(static () => underWay = 0);

    public IconGood Icon = null!;

    public static bool IsAnyUnderWay => underWay > 0;

    /// <param name="from">A place of the world.</param>
    /// <param name="index">Its number among those that start together: each pops up a little later.</param>
    public static void Show(Vector2 from, GoodCountObj good, int index = 0)
    {
        if (GameMapManager.Instance is not { } map || map.FindGood<BuildStoreView>(static _ => true) is not { } store) return;
        var view = Create(from, good);
        view.Run(view.Fly(store, index));
    }

    /// <summary>Lets a good fly into something on the page above the map.</summary>
    public static Routine ShowInto(SceneObject bag, Vector2 from, GoodCountObj good)
    {
        var view = Create(from, good);
        return view.Run(view.FlyInto(bag));
    }

    protected override void Shown() => underWay++;

    protected override void Hidden() => underWay--;

    private static FlyingGood Create(Vector2 from, GoodCountObj good)
    {
        var view = (FlyingGood)SceneObjectPool.GetPoolObject(Template, GameMapManager.Instance!.FxNodes);
        view.Object.Position = from + new Vector2(Dice.Range(-1f, 1f), Dice.Range(-1f, 1f));
        view.Icon.InitData(good);
        return view;
    }

    /// <summary>Brings speed tickets to the warehouse before the player's eyes.</summary>
    /// <param name="from">A place of the world.</param>
    public static Steps ShowTickets(int count, Vector2 from)
    {
        HomeSceneBottom.GoToTown();
        if (GameMapManager.Instance is not { } map || map.FindGood<BuildStoreView>(static _ => true) is not { } store) yield break;
        var isThere = false;
        map.SetMapMoveByVec(map.PointOf(store.Object) - new Vector2(0, BelowStore), callBack: () => isThere = true);
        yield return Wait.Until(() => isThere);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        var flying = Math.Min(count, MostTickets);
        for (var i = 0; i < flying; i++)
            Show(from, new GoodCountObj(StoreManager.SpeedTicket, (count + i) / flying), i);
        yield return ShortestTime + 0.3f + flying * 0.1f;
    }

    private Steps Fly(BuildStoreView store, int index)
    {
        yield return Wait.For(Run(PopUp(index * 0.1f)));

        var (start, end) = (Object.Position, store.Object.Position + new Vector2(Dice.Range(-1f, 1f), Dice.Range(1f, 3f)));
        var seconds = MathF.Max(ShortestTime, Vector2.Distance(start, end) / Speed);
        yield return Wait.For(RewardFlights.Swing(Object, end, seconds));

        store.ShowGetGoodAni();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_star_use, nowPlay: true);
        SceneObjectPool.DestroyPoolObject(this);
    }

    private Steps FlyInto(SceneObject bag)
    {
        var canvas = Get<Canvas>()!;
        var order = canvas.Order;
        canvas.Order = AbovePages;
        yield return Wait.For(Run(PopUp(0.2f)));
        yield return 0.1f;
        yield return Wait.For(Object.MoveTo(bag.Position, MathF.Max(0.3f, Vector2.Distance(Object.Position, bag.Position) / Speed)).Ease(Ease.InBack));

        Tween.Kill(bag);
        bag.PopFrom(1.1f, 0.2f);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_area_star_use, nowPlay: true);
        canvas.Order = order;
        SceneObjectPool.DestroyPoolObject(this);
    }

    private Steps PopUp(float delay)
    {
        Object.LocalScale = Vector2.Zero;
        yield return delay;
        yield return Wait.For(Object.ScaleTo(1, 0.2f).Ease(Ease.OutBack));
    }
}
