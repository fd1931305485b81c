namespace Game;

/// <summary>How far the town is restored, and what can be done next.</summary>
public static class AreaBuildings
{
    /// <summary>The numbers of the finished steps. Five of them were done before the player came.</summary>
    public static readonly Saved<string> AreaComStr = new("MapData", "AreaComStr", "100,101,102,103,104") { Wire = "FarmData.AreaComStr", Merge = Merge.UnlessEmpty };

    /// <summary>The step that was bought last.</summary>
    public static readonly Saved<int> AreaBuildIndex = new("MapData", "AreaBuildIndex") { Wire = "FarmData.AreaBuildIndex", Merge = Merge.UnlessEmpty };

    /// <summary>The area whose chest the player has got but not seen yet; 0 for none.</summary>
    public static readonly Saved<int> AreaReward = new("MapData", "AreaReward");

    public static bool IsFinished(int index) => StaticFuns.CheckIdByStr($"{index}", AreaComStr.Value);

    /// <summary>The step that brings a piece of scenery.</summary>
    public static AreaBuildingRow? FindByGood(int showID) => AreaBuildingRow.Rows.FirstOrDefault(step => showID >= step.AniStart && showID <= step.AniEnd);

    /// <summary>The steps on offer.</summary>
    public static List<AreaBuildingRow> GetNextBuildList()
    {
        var finished = AreaBuildingRow.Rows.Select(static step => step.Index).Where(IsFinished).ToList();
        return [.. AreaBuildingRow.Rows.Where(step => !finished.Contains(step.Index) && step.ShowID.AreMet(finished))];
    }

    /// <summary>How many of them the player can pay. Stars that are still on their way to the counter don't count.</summary>
    public static int CheckCanBuildCount() => GetNextBuildList().Count(static step => step.Star <= Wallet.Star.Value - WinCounts.Get(WinCounts.Stars));

    public static int GetBuildedCount() => AreaBuildingRow.Rows.Count(static step => IsFinished(step.Index));

    public static float GetCurrAreaPer() => (float)GetBuildedCount() / AreaBuildingRow.Rows.Count;

    public static bool CheckAllAreasBuildEnd() => GetBuildedCount() == AreaBuildingRow.Rows.Count;

    /// <summary>Takes the stars and finishes a step, and gives the chest with the last one. Whoever has too few keeps them, and the answer is false.</summary>
    public static bool Buy(AreaBuildingRow step)
    {
        if (!GetNextBuildList().Contains(step) || !Wallet.ReduceStar(step.Star, notify: false)) return false;
        AreaComStr.Value += $",{step.Index}";
        AreaBuildIndex.Value = step.Index;
        RoleEventManager.CheckRoleTalk(step.Index);
        if (CheckAllAreasBuildEnd())
        {
            AreaReward.Value = step.Area;
            RewardDataManager.Instance.SaveRewardDataByList(GetCurrAreaConfig().AwardContent.RewardList, isRefresh: false);
        }
        GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
        return true;
    }

    public static AreaRow GetCurrAreaConfig() => AreaRow.Rows[0];
}
