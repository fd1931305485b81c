namespace Game;

/// <summary>A row of a contest's table: a place, who has it, their cups, and what the place brings. A contest adds who it is.</summary>
public abstract class StandingCell : Component
{
    private int place, firstCups;

    public RankSign Rank = null!;
    public Text TxtCount = null!;
    public TaskRewardIcon Reward = null!;

    /// <summary>Lies behind the one who plays here.</summary>
    public SceneObject BgMine = null!;

    public IStanding Standing { get; private set; } = null!;

    /// <summary>The cups that are seen; they grow to those that there are.</summary>
    public int Cups { get; private set; }

    /// <summary>1 is the first.</summary>
    public int Place
    {
        get => place;
        internal set
        {
            if (place == value) return;
            place = value;
            Rank.Show(value);
            var reward = GetReward(value);
            Reward.Object.SetActive(reward is not null);
            if (reward is not null) Reward.InitRewardData(reward);
        }
    }

    /// <summary>The place when all cups have come in.</summary>
    internal int LastPlace { get; private set; }

    /// <summary>Distance from the start of the table.</summary>
    internal float Y { get; set; }

    /// <summary>It stands at the edge of the table, since its place is out of sight.</summary>
    internal bool IsWaiting { get; set; }

    internal void InitData(IStanding standing, int lastPlace, int cups)
    {
        (Standing, LastPlace, Cups, firstCups) = (standing, lastPlace, cups, cups);
        BgMine.SetActive(standing.IsMine);
        TxtCount.Set(cups);
        Show(standing);
    }

    /// <summary>Shows how many cups have come in.</summary>
    internal void ShowPart(float part)
    {
        var cups = firstCups + (int)MathF.Round((Standing.Cups - firstCups) * part);
        if (cups != Cups) TxtCount.Set(Cups = cups);
    }

    protected abstract void Show(IStanding standing);

    /// <summary>What a place brings, if anything.</summary>
    /// <param name="place">1 for the first.</param>
    protected virtual RewardCellData? GetReward(int place) => null;
}
