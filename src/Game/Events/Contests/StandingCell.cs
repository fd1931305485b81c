using System.Globalization;

namespace Game;

/// <summary>A row of a contest's table: a place, who has it, their cups, and what the place brings. A contest adds who it is.</summary>
public abstract class StandingCell : Component
{
    private const int Medals = 3;

    public Image ImgRank = null!;
    public Text TxtRank = null!;
    public Text TxtCount = null!;
    public TaskRewardIcon Reward = null!;

    /// <summary>Lies behind the one who plays here.</summary>
    public SceneObject BgMine = null!;

    private int shownPlace = -1;

    public void InitData(IStanding standing)
    {
        BgMine.SetActive(standing.IsMine);
        shownPlace = -1;
        Show(standing);
    }

    /// <param name="place">From 0 on.</param>
    public void ShowPlace(int place, int cups)
    {
        TxtCount.Value = cups.ToString("N0", CultureInfo.InvariantCulture);
        if (place == shownPlace) return;
        shownPlace = place;
        var hasMedal = place < Medals;
        ImgRank.Object.SetActive(hasMedal);
        TxtRank.Object.SetActive(!hasMedal);
        if (hasMedal) ImgRank.Sprite = Sprites.Find($"Icon_rank_bg_{place + 1}");
        else TxtRank.Set(place + 1);
        var reward = GetReward(place);
        Reward.Object.SetActive(reward is not null);
        if (reward is not null) Reward.InitRewardData(reward);
    }

    protected abstract void Show(IStanding standing);

    /// <summary>What a place brings, if anything.</summary>
    protected abstract RewardCellData? GetReward(int place);
}
