namespace Game;

/// <summary>What contests give, by their tables.</summary>
public sealed partial class RewardManager : SingletonComponent<RewardManager>
{
    /// <summary>For each place of a team among the teams.</summary>
    public static List<RewardCellData> GetTeamBattleAwardBattle() => TeamBattlePrizes(static type => type == "1");

    /// <summary>For each place of a player within the team.</summary>
    public static List<RewardCellData> GetTeamBattleAwardTeam() => TeamBattlePrizes(static type => type != "1");

    /// <summary>What the chests hold, by the number of cups that opens them.</summary>
    public static Dictionary<int, List<RewardCellData>> GetGoldCupBoxReward()
    {
        var chests = new Dictionary<int, List<RewardCellData>>();
        foreach (var row in DataGoldCupAward.Instance.dDataObj.Values)
            if (row[GoldCupAwardType.Type] == "0") chests[StaticFuns.StrToInt(row[GoldCupAwardType.Count])] = Read(row[GoldCupAwardType.Reward]);
        return chests;
    }

    /// <summary>For each place in the gold cup.</summary>
    public static List<RewardCellData> GetGoldCupRankReward() =>
        [.. DataGoldCupAward.Instance.dDataObj.Values.Where(static row => row[GoldCupAwardType.Type] != "0").Select(static row => Read(row[GoldCupAwardType.Reward])[0])];

    private static List<RewardCellData> TeamBattlePrizes(Func<string, bool> isWanted) =>
        [.. DataTeamBattleAward.Instance.dDataObj.Values.Where(row => isWanted(row[TeamBattleAwardType.Type])).Select(static row => Read(row[TeamBattleAwardType.Reward])[0])];

    private static List<RewardCellData> Read(string rewards) => RewardDataManager.Instance.GetRewardListByStr(rewards);
}
