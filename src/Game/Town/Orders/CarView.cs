namespace Game;

/// <summary>The truck that takes a delivered order from the warehouse out of the town.</summary>
public sealed class CarView : MapMoveBaseView
{
    /// <summary>So far beyond the last waypoint it is out of sight.</summary>
    private const float OffTheMap = 2.4f;

    /// <summary>Seconds from a delivery on in which people watch it start and roll away.</summary>
    private const float Farewell = 3.4f;

    private static double watchedUntil;

    static CarView() => Statics.OnReset(static () => watchedUntil = 0);

    /// <summary>One is just leaving, and nothing should come before it.</summary>
    public static bool IsWatched => Clock.Now < watchedUntil;

    /// <summary>Shows the delivery of an order.</summary>
    /// <param name="tickets">They fly to the warehouse, which has them already.</param>
    public static void DriveOff(bool isVIP, int tickets)
    {
        if (GameMapManager.Instance is not { } map) return;
        watchedUntil = Clock.Now + Farewell;
        var car = AddCarView(map, isVIP);
        map.SetMapMoveTo(car.Object, callBack: () =>
        {
            if (tickets > 0) FlyingGood.Show(car.Object.Position, new GoodCountObj(StoreManager.HatcheryTicket, tickets));
            car.Run(car.ShowMoveOutAni());
        });
    }

    /// <summary>The truck of an opponent stands before their warehouse as long as the map shows it.</summary>
    public static void InitCarView()
    {
        var map = GameMapManager.Instance!;
        List<CarView> cars = [];
        map.GoodNodes.CollectInChildren(cars, hiddenToo: true);
        foreach (var car in cars) car.Object.Destroy();
        if (GameMapManager.IsPetSearchMode) AddCarView(map, GameMapManager.Farm.IsVIP);
    }

    private static CarView AddCarView(GameMapManager map, bool isVIP)
    {
        var car = SceneObjectPool.CreateObject(isVIP ? "Map/Goods/Good_Car_VIP" : "Map/Goods/Good_Car", map.GoodNodes).Get<CarView>()!;
        car.PlaceAt(map.NodeAt(2, 1)!);
        return car;
    }

    private Steps ShowMoveOutAni()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Order_Truck);
        yield return 0.8f;
        Get<Animator>()!.Play("walk");
        if (SetViewMoveTo(Map.NodeAt(0, 1)!))
            while (!Walk()) yield return Wait.Frame;
        var end = Object.LocalPosition - new Vector2(OffTheMap, 0);
        while (!StepTo(end)) yield return Wait.Frame;
        Object.Destroy();
    }
}
