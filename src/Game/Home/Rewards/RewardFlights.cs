namespace Game;

/// <summary>The ways home: lives to their counter, coins and stars to theirs, pets to the pets, all else to the level button.</summary>
public sealed class RewardFlights(RewardManager manager, CoinFlights coins)
{
    private const float SpeedGetReward = 15, SpeedGetLife = 20;

    /// <summary>In seconds.</summary>
    public const float LongestFlight = 0.8f;

    private static HomeSceneHomeTab Tab => HomeSceneHomeTab.Instance!;

    /// <summary>Sends a shown reward to where it belongs. Answers how many seconds that takes.</summary>
    public float ShowGetReward(SceneObject view, RewardCellData reward)
    {
        Tween.Kill(view);
        var place = view.Position;
        switch (reward.RewardType)
        {
            case RewardType.Life:
                ShowGetLife(view);
                return LongestFlight;
            case RewardType.Coin:
                GiveWay(view);
                coins.ShowAddCoin(reward.Count, place, isClewCount: true);
                return coins.GetAddCoinTime(reward.Count, place);
            case RewardType.Star:
                GiveWay(view);
                manager.Run(coins.AddStar(reward.Count, place));
                return CoinFlights.GetStarTime(reward.Count, place);
            case var type when RewardDataManager.IsPet(type):
                ShowGetPet(view);
                return LongestFlight;
            default:
                return ShowGetProp(view);
        }
    }

    /// <summary>Sends something for the next level to the level button. Answers how many seconds that takes.</summary>
    public static float ShowGetProp(SceneObject view)
    {
        var bottom = HomeSceneBottom.Instance!;
        var isHome = bottom.SelectBtnIndex == HomeSceneBottom.HomePage;
        var duration = FlightTime(view.Position, Tab.BtnLevel.Position, SpeedGetReward);
        Fly(view, isHome ? Tab.BtnLevel : bottom.HomeBtnIcon, duration, isHome ? Tab.AddProp : bottom.AddPropFx);
        return duration;
    }

    public static void ShowGetLife(SceneObject view) =>
        Fly(view, Tab.LifeIcon, FlightTime(view.Position, Tab.LifeIcon.Position, SpeedGetLife), Tab.AddLife);

    private static void ShowGetPet(SceneObject view) =>
        Fly(view, HomeSceneBottom.Instance!.PetBtnIcon, LongestFlight, HomeSceneBottom.Instance.AddPetFx);

    // It draws back a little before it leaves, and goes in a bow.
    private static void Fly(SceneObject view, SceneObject target, float duration, Action arrived)
    {
        Tween.Kill(view);
        var (start, end) = (view.Position, target.Position);
        var side = new Vector2(start.Y - end.Y, end.X - start.X) * 0.22f * (start.X < end.X ? -1 : 1);
        view.ScaleTo(view.LocalScale * 0.45f, duration).Ease(Ease.InQuad);
        view.MoveCurvedTo(end, start + side, Vector2.Lerp(start, end, 0.6f) + side, duration).Ease(Ease.InBack).OnComplete(() =>
        {
            Remove(view);
            arrived();
        });
    }

    // Coins and stars fly by themselves; their icon makes room.
    private static void GiveWay(SceneObject view) =>
        new Sequence(view)
            .Append(view.ScaleTo(view.LocalScale * 1.1f, 0.1f))
            .Append(view.ScaleTo(0.1f, 0.2f))
            .Append(() => Remove(view));

    private static void Remove(SceneObject view)
    {
        if (view.Get<PoolObject>() is { } pooled) SceneObjectPool.DestroyPoolObject(pooled);
        else view.Destroy();
    }

    private static float FlightTime(Vector2 from, Vector2 to, float speed) => Math.Clamp(Vector2.Distance(from, to) / speed, 0.35f, LongestFlight);
}
