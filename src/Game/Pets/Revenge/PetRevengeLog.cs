namespace Game;

/// <summary>Who was on the player's farm, and what came of it. Each new day tells what happened meanwhile.</summary>
public static class PetRevengeLog
{
    private const int RevengeRecordTotal = 30;

    private static readonly Saved<string> PetRevengeData = new("PetData", "PetRevengeData");

    private static readonly Parsed<List<PetRevengeRecordData>> Log = new(PetRevengeData, PetRevengeJson.Read, PetRevengeJson.Write);

    /// <summary>There is an attack to pay back, and the player may do so today.</summary>
    public static bool CheckIsShowRevenge => PetTries.Revenges.Left > 0 && Log.Value.Exists(static record => record.CanBeRevenged);

    /// <summary>What can be paid back comes first, then the newest.</summary>
    public static IReadOnlyList<PetRevengeRecordData> GetRevengeList() => [.. Log.Value.OrderByDescending(static record => record.CanBeRevenged).ThenByDescending(static record => record.TimeStamp)];

    /// <summary>What was paid back is forgotten, and one or two others may have come.</summary>
    public static void AddNewRevengeData()
    {
        if (!PetsManager.IsUnlocked) return;
        Log.Value.RemoveAll(static record => record.IsRevenged);
        if (Dice.Range(0, 2) != 0) AddAttacks(Dice.Range(1, 3));
        else Log.Save();
    }

    public static void AddAttacks(int count)
    {
        for (var i = 0; i < count; i++) Log.Value.Add(Attack());
        var newest = Log.Value.OrderByDescending(static record => record.TimeStamp).Take(RevengeRecordTotal).ToList();
        Log.Value.Clear();
        Log.Value.AddRange(newest);
        Log.Save();
        PetStatistics.PetDefenseTotalTimes.Value += count;
        UserService.UpdatePetData();
    }

    /// <summary>The player has read all of it.</summary>
    public static void SetAllSeen()
    {
        foreach (var record in Log.Value) record.IsNew = false;
        Log.Save();
    }

    /// <summary>Pays an attack back, once. Whatever comes of it is kept when this returns.</summary>
    public static PetFight TakeRevenge(PetRevengeRecordData record)
    {
        var fight = new PetFight(PetsManager.Instance.Deployed.Pets, record.Attacker.PlayerPets);
        record.IsResultWin = record.Attacker.Power < PetsManager.Instance.Power;
        record.IsRevenged = true;
        Log.Save();
        PetStatistics.PetRevengeTimes.Value++;
        if (fight.IsWon)
        {
            PetStatistics.PetRevengeWinTimes.Value++;
            PetStatistics.PetDefenseWinTimes.Value++;
        }
        UserService.UpdatePetData();
        return fight;
    }

    private static PetRevengeRecordData Attack()
    {
        var attacker = PetOpponents.GetPetSearchData(isAttacker: true);
        var isWon = attacker.Power < PetsManager.Instance.Power;
        if (isWon) PetStatistics.PetDefenseWinTimes.Value++;
        return new(attacker, TimeServices.Instance.GetTimeStampSeconds() - Dice.Range(0, GameEntry.GetOffLineTime()), isWon ? null : GetGoodListByUserLv(Progress.SelectLevel.Value)) { IsResultWin = isWon, IsNew = true };
    }

    /// <summary>Some crops that grow at the level. The warehouse keeps its own.</summary>
    private static List<GoodCountObj> GetGoodListByUserLv(int level)
    {
        List<GoodListsRow> crops = [.. GoodListsRow.Rows.Where(good => good.Type == GoodType.Crop && good.Level <= level)];
        return [.. Enumerable.Range(0, Math.Min(crops.Count, Dice.Range(1, 5))).Select(_ => new GoodCountObj(Dice.Pick(crops).ID, Dice.Range(1, 3)))];
    }
}
