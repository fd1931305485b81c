namespace Game;

/// <summary>
/// A prize that the player has claimed. It is paid once and whole, as soon as the server has taken note of the claim: when its answer is lost, or
/// the game is closed before, what the server tells next shows that it has.
/// </summary>
internal sealed class ContestClaim(string record, string contest)
{
    private readonly Saved<string> claimed = new(record, contest + "Claimed"), prize = new(record, contest + "Prize");
    private Vector2? place;

    /// <summary>The server has not answered yet.</summary>
    public bool IsOpen => claimed.Value != "";

    public bool IsFor(string id) => claimed.Value == id;

    /// <param name="reward">A reward string; empty for none.</param>
    /// <param name="from">Where it stands on the screen.</param>
    public void Make(string id, string reward, Vector2 from)
    {
        (claimed.Value, prize.Value) = (id, reward);
        place = from;
    }

    public void TakeBack()
    {
        if (IsOpen) (claimed.Value, prize.Value) = ("", "");
    }

    /// <param name="isSeen">The player waits for it. Otherwise the home screen shows it in its time.</param>
    public void Pay(bool isSeen)
    {
        var reward = new RewardObjs(prize.Value);
        TakeBack();
        RewardDataManager.Instance.SaveRewardDataByList(reward.RewardList, isRefresh: false);
        if (reward.RewardList.Count == 0) return;
        // The server won't hand it over again to somebody who has lost everything here.
        UserService.Instance!.UpUserInfo(null, null, isInit: false);
        if (!isSeen || place is not { } from || RewardManager.Instance is not { } home) UserService.Instance.Gifts.AddRange(reward.RewardList);
        else if (reward.IsBoxAward) home.Chest.ShowChestFly(reward.BoxReward, from);
        else home.OnlyShowGetRewardAni(reward.RewardList);
    }
}
