namespace Game;

/// <summary>Turns special pieces that go off after the win into coins, which fan out and fly to the counter.</summary>
public sealed class GameWinCoinManager : LevelComponent<GameWinCoinManager>
{
    private const string Coin = "Scenes/Game/GoalFlyItems/GoalCoinItem";

    /// <summary>How far coins spring out of their piece before they set off.</summary>
    private const float FanRadius = 2.28f;

    private Vector2 coinEndVec;
    private GoalObj? coinObj;

    /// <summary>The goals make way for the counter.</summary>
    public void InitManager()
    {
        GameGoalManager.Instance.ChangeTitle("txt_Reward", true);
        coinObj = GameGoalManager.Instance.ChangeToCoin(LevelDataManage.Instance.GetInitCoinCount());
        coinEndVec = coinObj.GetGoalVec();
    }

    public void AddGameCoin(ItemObj item, int count)
    {
        if (count == 0) return;
        AudioPlayManager.PlaySFX2D(AudioKey.Coin_appear);
        var start = item.Object.Position;
        var (first, spread) = Fan(item.Point.Col);
        for (var i = 0; i < count; i++)
        {
            var angle = first + spread / Math.Max(1, count - 1) * i;
            Run(Fly(start, GetVecByAngle(start, FanRadius, angle), count == 1 ? 0 : Dice.Range(0, 0.2f)));
            coinObj?.IncreaseCount(true);
        }
    }

    public void AddBeLeftCoin(int count) => coinObj?.AddCount(count);

    public int GetCoinFlyCount() => coinObj?.FlyCount ?? 0;

    public int GetCoinTotal() => (coinObj ??= GameGoalManager.Instance.GetGoalObj(GoalType.Coin))?.CurrCount ?? 0;

    public static Vector2 GetVecByAngle(Vector2 from, float radius, float degrees) => from + Ways.Towards(degrees) * radius;

    /// <summary>First direction and width of the fan, in degrees; at the sides of the board it is half as wide.</summary>
    private static (float First, float Spread) Fan(int col) =>
        col == 0 ? (270, 30) : col == DataManage.GridWidth - 1 ? (240, 30) : (240, 60);

    private Steps Fly(Vector2 start, Vector2 middle, float delay)
    {
        if (delay > 0) yield return delay;
        var coin = SceneObjectPool.GetPoolObject(Coin, GameManager.Instance.CoinParent);
        coin.Object.Position = start;
        coin.Get<GameWinCoinObj>()!.InitFlyData(middle, coinEndVec, () =>
        {
            if (GameStateManager.Instance.GameState != GameState.Over) coinObj?.DecreaseFlyCount();
        });
    }
}
