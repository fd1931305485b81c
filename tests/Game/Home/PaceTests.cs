/*
 * Checks the tables of levels rather than a running game. Openings and the levels of the lessons
 * are what must be understood, and no two of them may share a level. Together with chapters, seeds
 * and buildings they are the news, which may not leave long gaps.
 */
namespace Game.Tests;

/// <summary>How often something new comes on the way through all levels.</summary>
public sealed class PaceTests : GameTest
{
    /// <summary>Until then town and board are new together.</summary>
    private const int FirstSteps = 5;

    /// <summary>What has to be understood when it opens, besides what a lesson explains on the board.</summary>
    private static int[] Openings =>
    [
        BoosterInfo.BoostersTutorialLevel,
        Memberships.FarmVipLevel,
        TeamService.OpenLevel,
        ActivitiesTeamBattle.Instance.Level,
        TasksManager.TaskOpenLevel,
        ActivitiesGoldCup.Instance.Level,
        ActivitiesBoatRace.Instance.Level,
        Memberships.PetsOpenLevel,
        ActivitiesEndlessTreasure.Instance.Level,
        ActivitiesTownPass.TownPassLevel,
        LevelGiftOfferRow.Rows[0].Level,
        ActivitiesTownTreasure.Instance.Level,
        ActivitiesAirshipRace.Instance.Level,
        ActivitiesWeekly.Instance.Level,
        ActivitiesSuperLB.LightballSuperLevel,
    ];

    [Fact]
    public void NothingNewComesTwiceAtOnce()
    {
        var explained = Openings.Concat(LessonTests.Levels).Where(static level => level > FirstSteps).ToArray();
        // Without its doubles the list must stay the same: 12, 12, 20 would become 12, 20 and
        // fail.
        Assert.Equal(explained.Distinct().Order(), explained.Order());
    }

    [Fact]
    public void ThereIsAlwaysSomethingNewAhead()
    {
        int[] news =
        [
            .. Openings, .. LessonTests.Levels, .. ChaptersRow.Rows.Select(static chapter => chapter.Level),
            .. SeedsRow.Rows.Select(static seed => seed.Level), .. BuildingListsRow.Rows.Select(static building => building.Level),
            .. BuildingListsRow.Rows.Where(static building => building.Type == FarmBuildingType.Building).SelectMany(static building => building.Slots ?? []),
        ];
        // Doubles are dropped first, as two news at one level would give a gap of 0. Neighbours
        // may then lie 10 levels apart below level 100 and 20 from there on, so 90 to 100 passes
        // and 90 to 101 fails.
        var levels = news.Where(static level => level <= Progress.MaxLevel).Distinct().Order().ToArray();
        Assert.All(levels.Zip(levels.Skip(1)), static gap => Assert.InRange(gap.Second - gap.First, 1, gap.First < 100 ? 10 : 20));
        // The gaps say nothing about the end, so the last news must also lie within 20 levels of
        // the last level.
        Assert.InRange(Progress.MaxLevel - levels[^1], 0, 20);
    }
}
