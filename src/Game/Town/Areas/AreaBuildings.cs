namespace Game;

/// <summary>How far the town is restored, and what can be done next. One area after another is.</summary>
public static class AreaBuildings
{
    /// <summary>The numbers of the finished steps. Five of them were done before the player came.</summary>
    public static readonly Saved<string> AreaComStr = new("MapData", "AreaComStr", "100,101,102,103,104") { Wire = "FarmData.AreaComStr", Merge = Merge.UnlessEmpty };

    /// <summary>The step that was bought last.</summary>
    public static readonly Saved<int> AreaBuildIndex = new("MapData", "AreaBuildIndex") { Wire = "FarmData.AreaBuildIndex", Merge = Merge.UnlessEmpty };

    /// <summary>The area whose chest the player has got but not seen yet; 0 for none.</summary>
    public static readonly Saved<int> AreaReward = new("MapData", "AreaReward");

    /// <summary>The last area that the player has unlocked.</summary>
    private static readonly Saved<int> AreaUnlocked = new("MapData", "AreaUnlocked", 1);

    private static IEnumerable<AreaBuildingRow> CurrSteps
    {
        get
        {
            var area = GetCurrAreaConfig().Area;
            return AreaBuildingRow.Rows.Where(step => step.Area == area);
        }
    }

    public static bool IsFinished(int index) => AreaComStr.HasId($"{index}");

    /// <summary>The step that brings a piece of scenery.</summary>
    public static AreaBuildingRow? FindByGood(int showID) => AreaBuildingRow.Rows.FirstOrDefault(step => showID >= step.AniStart && showID <= step.AniEnd);

    /// <summary>The steps on offer.</summary>
    public static List<AreaBuildingRow> GetNextBuildList()
    {
        var finished = AreaBuildingRow.Rows.Select(static step => step.Index).Where(IsFinished).ToList();
        return [.. CurrSteps.Where(step => !finished.Contains(step.Index) && step.ShowID.AreMet(finished))];
    }

    /// <summary>How many of them the player can pay. Stars that are still on their way to the counter don't count.</summary>
    public static int CheckCanBuildCount() => GetNextBuildList().Count(static step => step.Star <= Wallet.Star.Value - WinCounts.Get(WinCounts.Stars));

    /// <summary>How much of the area is done, as "7/19".</summary>
    public static string GetBuildPerStr() => $"{CurrSteps.Count(static step => IsFinished(step.Index))}/{CurrSteps.Count()}";

    public static float GetCurrAreaPer() => (float)CurrSteps.Count(static step => IsFinished(step.Index)) / CurrSteps.Count();

    public static bool CheckCurrAreaEnd() => CurrSteps.All(static step => IsFinished(step.Index));

    /// <summary>Nothing is left to do anywhere.</summary>
    public static bool CheckAllAreasBuildEnd() => AreaBuildingRow.Rows.All(static step => IsFinished(step.Index));

    /// <summary>Takes the stars and finishes a step, and gives the chest with the last one of its area. Whoever has too few keeps them, and the answer is false.</summary>
    public static bool Buy(AreaBuildingRow step)
    {
        if (!GetNextBuildList().Contains(step) || !Wallet.ReduceStar(step.Star, notify: false)) return false;
        AreaComStr.AddId($"{step.Index}");
        AreaBuildIndex.Value = step.Index;
        RoleEventManager.CheckRoleTalk(step.Index);
        if (CheckCurrAreaEnd())
        {
            AreaReward.Value = step.Area;
            RewardDataManager.Instance.SaveRewardDataByList(GetCurrAreaConfig().AwardContent.RewardList, isRefresh: false);
        }
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
        return true;
    }

    /// <summary>The area that is being restored.</summary>
    public static AreaRow GetCurrAreaConfig() => AreaRow.Rows.Last(static area => CheckIsUnlocked(area.Area));

    /// <summary>The area behind it, or null.</summary>
    public static AreaRow? GetNextAreaConfig() => AreaRow.Rows.FirstOrDefault(static area => !CheckIsUnlocked(area.Area));

    /// <summary>Steps come back from the server, and tell that their area was open.</summary>
    public static bool CheckIsUnlocked(int areaID) =>
        areaID <= AreaUnlocked.Value || AreaBuildingRow.Rows.Any(step => step.Area == areaID && IsFinished(step.Index));

    /// <summary>Opens the next area, and gives what its monsters had taken. False while there is still something to do in this one.</summary>
    public static bool UnlockNewArea()
    {
        if (!CheckCurrAreaEnd() || GetNextAreaConfig() is not { } next) return false;
        AreaUnlocked.Value = next.Area;
        foreach (var monster in AreaMonsterRow.Rows.Where(monster => monster.Area == next.Area))
            RewardDataManager.Instance.SaveRewardDataByList(monster.Rewards.RewardList, isRefresh: false);
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
        return true;
    }
}
