namespace Game;

/// <summary>
/// Makes up other players with pets of their own. They have opened as many eggs as went into this player's pets, and merged all they could,
/// so whoever leaves pets young or the best in a basket is weaker than they are.
/// </summary>
public static class PetOpponents
{
    private const int Day = 86400, LevelsAround = 10;

    /// <summary>The portraits that go with a name. The last two are animals.</summary>
    private static readonly int[] MaleHeads = [2, 4, 7, 8, 9], FemaleHeads = [1, 3, 5, 6, 8, 9];

    private static string[]? maleNames, femaleNames;

    static PetOpponents() => Statics.OnReset(static () => maleNames = femaleNames = null);

    private static PetsManager Pets => PetsManager.Instance;

    /// <param name="isAttacker">They come to this player's farm, and with their best. Otherwise the player finds them.</param>
    public static PetFireData GetPetSearchData(bool isAttacker = false)
    {
        PetStatistics.PetSearchTotalTimes.Value++;
        var opponent = GetUserInfo();
        return new(opponent, GetPetsListByTimes(opponent.Level, GetPetBaseTimesByList(Pets.All), isAttacker));
    }

    /// <summary>How many pets of the first level went into these.</summary>
    public static int GetPetBaseTimesByList(IEnumerable<PetObj> pets) => pets.Sum(static pet => 1 << (pet.Level - 1));

    /// <param name="times">How many pets of the first level the player's own are worth.</param>
    public static List<PetObj> GetPetsListByTimes(int playerLv, int times, bool isAttacker)
    {
        var count = times switch { < 5 => 1, <= 9 => times - 2, _ => times };
        List<PetObj> left = [.. Merge(Enumerable.Range(0, count).Select(_ => PetDraw.GetRandomKind(isVip: false, playerLv)), playerLv).OrderByDescending(static pet => pet.Power)];

        var places = Pets.GetDeployUnlockSiteCount();
        var best = isAttacker ? places : places switch { 1 => 0, <= 3 => 1, _ => (places + 1) / 2 };
        var team = left.Take(best).ToList();
        left.RemoveRange(0, team.Count);
        while (team.Count < places && left.Count > 0)
        {
            var next = Dice.Pick(left);
            left.Remove(next);
            team.Add(next);
        }
        return team;
    }

    /// <summary>Somebody who plays at about the same level.</summary>
    public static UserInfo GetUserInfo()
    {
        var isMale = Dice.Range(0, 2) == 1;
        var level = Math.Clamp(Progress.SelectLevel.Value + Dice.Range(-LevelsAround, LevelsAround), Memberships.PetsOpenLevel, Math.Max(Memberships.PetsOpenLevel, Progress.MaxLevel));
        var firstTries = Dice.Range(level / 2, level);
        return new UserInfo
        {
            UID = StaticFuns.GetRandomId(9),
            Name = Dice.Pick(isMale ? maleNames ??= LoadRoleNamesConfig("maleNames") : femaleNames ??= LoadRoleNamesConfig("femaleNames")),
            DisplayHead = $"{Dice.Pick(isMale ? MaleHeads : FemaleHeads)}",
            Level = level,
            FarmPassEndTime = EndOfMembership(),
            FarmVIPEndTime = EndOfMembership(),
            StoreLevel = Dice.Range(1, StoreManager.Instance.GetStoreLevelMax()),
            TotalLevelWin = level,
            FirstTryWins = firstTries,
            LongestWinStreaks = Dice.Range(firstTries / 3, firstTries / 2),
            HelpsCount = Dice.Range(0, level / 5),
            WheatCupTop3 = Dice.Range(0, level / 50),
            OrdersCompleted = Dice.Range(level / 10, level / 5),
            GuestCompleted = Dice.Range(level / 8, level / 4),
            PetSearchWinTimes = Dice.Range(level / 10, level / 2)
        };
    }

    /// <summary>One player in five is a member.</summary>
    private static int EndOfMembership() => Dice.Range(0, 5) == 0 ? TimeServices.Instance.GetTimeStampSeconds() + Day : 0;

    private static string[] LoadRoleNamesConfig(string fileName) => Resources.Text($"Config/CSV/{fileName}")!.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Two alike become one of the next level, until no two are left. Those that have grown fight first, unless this player's baskets are all taken.</summary>
    private static IEnumerable<PetObj> Merge(IEnumerable<PetsListRow> drawn, int playerLv)
    {
        var siteOfYoung = Pets.FindEmptySiteIndex() is > 0 and var free ? free : -1;
        foreach (var (kind, alike) in drawn.CountBy(static kind => kind))
            for (var (level, count) = (1, alike); count > 0; level++, count = level > kind.LevelMax ? 0 : count / 2)
                if (level == kind.LevelMax || count % 2 == 1) yield return PetObj.Born(kind, level, playerLv) with { Site = level > 1 ? 0 : siteOfYoung };
    }
}
