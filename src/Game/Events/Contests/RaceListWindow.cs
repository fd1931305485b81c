namespace Game;

/// <summary>
/// Shows who is where in a race, and how they got there since the last look. When the race is over it hands out the result.
/// </summary>
public abstract class RaceListWindow : UIWindowBase
{
    /// <summary>Seconds between two tries to reach the server.</summary>
    private const float TryAgain = 5;

    public ContestTime Time = null!;

    /// <summary>A lane; the window has as many as players take part.</summary>
    public RaceLane ListRow = null!;

    /// <summary>Turns while the server is asked.</summary>
    public SceneObject Loading = null!;

    /// <summary>Says that the server can't be reached.</summary>
    public SceneObject Offline = null!;

    public RewardListView RewardListView = null!;

    private readonly List<RaceLane> lanes = [];
    private Routine? story;

    protected abstract Race Race { get; }

    public override void OnOpen()
    {
        Time.Contest = Race;
        Offline.SetActive(false);
        RewardListView.Hide();
        ShowLanes();
        story = Run(ShowRace());
    }

    public override void OnClose() => story?.Stop();

    public void OnClickChest(RaceChest chest) => RewardListView.ShowReward(chest.Prize.RewardList, chest.Object);

    // Smaller windows lie on the picture.
    public override Steps PauseAnim() { yield break; }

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

    private Steps ShowRace()
    {
        yield return Wait.For(FetchStandings());
        if (lanes.Count != Race.Users.Count) ShowLanes();
        // Who overtakes somebody stays in their lane.
        foreach (var lane in lanes)
            if (Race.Users.Find(user => user.UserID == lane.Info!.UserID) is { } user) lane.Advance(user);
        Race.LastCups.Save(Race.Users);
        yield return Wait.Until(() => lanes.TrueForAll(static lane => lane.IsAtRest));
        if (Race.GetState() == ActivitieState.Finished) yield return Wait.For(End());
    }

    private Steps FetchStandings()
    {
        for (var isKnown = false; !isKnown;)
        {
            bool? answer = null;
            Loading.SetActive(true);
            Race.GetList(isNew => answer = isNew);
            yield return Wait.Until(() => answer.HasValue);
            Loading.SetActive(false);
            isKnown = answer!.Value;
            Offline.SetActive(!isKnown);
            if (!isKnown) yield return Wait.RealSeconds(TryAgain);
        }
    }

    /// <summary>Hands over the prize. It waits here for another look when the server can't be reached now.</summary>
    private Steps End()
    {
        var prize = Race.GetPrize();
        var place = lanes.Find(static lane => lane.Info!.IsMine)?.PrizePlace ?? Vector2.Zero;
        // From now on it would tell of the next race.
        Time.Contest = null;
        bool? answer = null;
        Loading.SetActive(true);
        Race.Claim(prize, place, isDone => answer = isDone);
        yield return Wait.Until(() => answer.HasValue);
        Loading.SetActive(false);
        Offline.SetActive(!answer!.Value);
        if (!answer.Value) yield break;
        if (prize == "") UIManager.OpenUIWindow<ActivitiesRaceFailWindow>()!.InitData(OnClickClose);
        else OnClickClose();
    }
}
