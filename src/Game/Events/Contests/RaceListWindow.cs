namespace Game;

/// <summary>
/// Shows who is where in a race, and how they got there since the last look. When the race is over it hands out the result.
/// </summary>
public abstract class RaceListWindow : ContestListWindow
{
    /// <summary>A lane; the window has as many as players take part.</summary>
    public RaceLane ListRow = null!;

    private readonly List<RaceLane> lanes = [];

    protected abstract Race Race { get; }

    protected sealed override Contest Contest => Race;

    public override void OnOpen()
    {
        ShowLanes();
        base.OnOpen();
    }

    public void OnClickChest(RaceChest chest) => RewardListView.ShowReward(chest.Prize.RewardList, chest.Object);

    // Smaller windows lie on the picture.
    public override Steps PauseAnim() { yield break; }

    protected override Steps Tell()
    {
        yield return Wait.For(ShowStandings());
        // It may end while the player looks at it. Then the others are further than at the last look.
        if (Race.GetState() == ActivitieState.Continue)
        {
            yield return Wait.Until(() => Race.GetState() != ActivitieState.Continue);
            yield return Wait.For(ShowStandings());
        }
        if (Race.GetState() == ActivitieState.Finished) yield return Wait.For(End());
    }

    private Steps ShowStandings()
    {
        yield return Wait.For(FetchStandings());
        if (lanes.Count != Race.Users.Count) ShowLanes();
        // Who overtakes somebody stays in their lane.
        foreach (var lane in lanes)
            if (Race.Users.Find(user => user.UserID == lane.Info!.UserID) is { } user) lane.Advance(user);
        Race.LastCups.Save(Race.Users);
        yield return Wait.Until(() => lanes.TrueForAll(static lane => lane.IsAtRest));
    }

    /// <summary>Everybody as the player last saw them.</summary>
    private void ShowLanes()
    {
        var lastCups = Race.LastCups.Read();
        lanes.Clear();
        ListRow.Fill(Race.Users, (lane, user) =>
        {
            lane.InitData(user, lastCups.GetValueOrDefault(user.UserID));
            lanes.Add(lane);
        });
    }

    private Steps End()
    {
        var prize = Race.GetPrize();
        var place = lanes.Find(static lane => lane.Info!.IsMine)?.PrizePlace ?? Vector2.Zero;
        return Claim(prize, place, () =>
        {
            if (prize == "") UIManager.OpenUIWindow<ActivitiesRaceFailWindow>()!.InitData(OnClickClose);
            else OnClickClose();
        });
    }
}
