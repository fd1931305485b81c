namespace Game;

/// <summary>The ways home: lives to their counter, coins and stars to theirs, pets to the pets, all else to the level button.</summary>
public sealed class RewardFlights(RewardManager manager)
{
    private const float SpeedGetReward = 15, SpeedGetLife = 20;

    /// <summary>In seconds.</summary>
    public const float LongestFlight = 0.8f;

    private const float ShortestFlight = 0.35f;

    private static HomeSceneHomeTab Tab => HomeSceneHomeTab.Instance!;
    private static HomeSceneBottom Bottom => HomeSceneBottom.Instance!;

    /// <summary>Sends a shown reward to where it belongs, and ends when it is there.</summary>
    /// <param name="target">Where it goes instead of the level button, the lives or the pets.</param>
    public Steps ShowGetReward(SceneObject view, RewardCellData reward, SceneObject? target = null)
    {
        if (FlyInParts(reward, view.Position) is { } flight)
        {
            GiveWay(view);
            yield return Wait.For(flight);
        }
        else if (target is not null) yield return FlyTo(view, target);
        else if (RewardDataManager.IsPet(reward.RewardType)) yield return FlyTo(view, Bottom.PetBtnIcon, Bottom.AddPetFx);
        else if (Bottom.SelectBtnIndex != HomeSceneBottom.HomePage) yield return FlyTo(view, Bottom.HomeBtnIcon, Bottom.AddPropFx);
        else if (reward.RewardType == RewardType.Life) yield return FlyTo(view, Tab.LifeIcon, Tab.AddLife, SpeedGetLife);
        else
        {
            HomeScene.Instance!.ShowPlayButton();
            yield return FlyTo(view, HomeScene.Instance.HomePlayBtn.Object, Tab.AddProp);
        }
    }

    /// <summary>Coins, stars and tickets fly one by one, without an icon, and end when the last is there. Null for all else.</summary>
    /// <param name="from">A place of the world.</param>
    public Steps? FlyInParts(RewardCellData reward, Vector2 from) => reward.RewardType switch
    {
        RewardType.Coin => manager.Coins.AddCoin(reward.Count, from),
        RewardType.Star => manager.Coins.AddStar(reward.Count, from),
        RewardType.SpeedTicket => RewardManager.ShowTickets(reward.Count, from),
        _ => null
    };

    /// <summary>
    /// Sends anything that is shown to some other thing, in which it vanishes. It draws back a little before it leaves, and goes in a bow.
    /// Answers how many seconds that takes.
    /// </summary>
    /// <param name="arrived">What happens then. Otherwise the target gives a little.</param>
    /// <param name="speed">Units a second.</param>
    public static float FlyTo(SceneObject view, SceneObject target, Action? arrived = null, float speed = SpeedGetReward)
    {
        Tween.Kill(view);
        var (start, end) = (view.Position, target.Position);
        var duration = TimeOf(start, end, speed);
        var side = new Vector2(start.Y - end.Y, end.X - start.X) * 0.22f * (start.X < end.X ? -1 : 1);
        view.ScaleTo(view.LocalScale * 0.45f, duration).Ease(Ease.InQuad);
        view.MoveCurvedTo(end, start + side, Vector2.Lerp(start, end, 0.6f) + side, duration).Ease(Ease.InBack).OnComplete(() =>
        {
            Remove(view);
            if (arrived is null) HomeSceneHomeTab.Pulse(target);
            else arrived();
        });
        return duration;
    }

    /// <summary>How many seconds a flight takes.</summary>
    /// <param name="speed">Units a second.</param>
    public static float TimeOf(Vector2 from, Vector2 to, float speed = SpeedGetReward) => Math.Clamp(Vector2.Distance(from, to) / speed, ShortestFlight, LongestFlight);

    /// <summary>The way of goods to the warehouse and of stars to what they pay for: out to the left, and in from below.</summary>
    public static Tween Swing(SceneObject view, Vector2 to, float seconds)
    {
        var from = view.Position;
        return view.MoveCurvedTo(to, new Vector2(from.X - 4.56f, from.Y + (to.Y - from.Y) / 5), to + new Vector2(1.14f, -1.14f), seconds).Ease(Ease.InSine);
    }

    /// <summary>The way of what is to be opened: with a little jump to the middle of the screen.</summary>
    public static Tween Jump(SceneObject view, Vector2 to, float seconds)
    {
        var from = view.Position;
        return view.MoveCurvedTo(to, new Vector2(from.X * 0.75f, from.Y + 0.5f), new Vector2(from.X * 0.35f, from.Y + 0.8f), seconds).Ease(Ease.InSine);
    }

    // The icon makes room for what comes out of it.
    private static void GiveWay(SceneObject view)
    {
        Tween.Kill(view);
        new Sequence(view)
            .Append(view.ScaleTo(view.LocalScale * 1.1f, 0.1f))
            .Append(view.ScaleTo(0.1f, 0.2f))
            .Append(() => Remove(view));
    }

    private static void Remove(SceneObject view)
    {
        if (view.Get<PoolObject>() is { } pooled) SceneObjectPool.DestroyPoolObject(pooled);
        else view.Destroy();
    }
}
