/*
 * Checks that a charger breaks at its fourth hit and leaves batteries on the board, and that the
 * goal for batteries follows what really got there.
 */
namespace Game.Tests;

public class ChargerTests : BoardTest
{
    [Theory]
    [InlineData("ABAB/CxxC/DxxD/ACBA", 4)]
    [InlineData("1111/1xx1/1xx1/111-", 1)]
    public void TheFourthHitSendsOutAsManyBatteriesAsFindAPlace(string board, int expected)
    {
        Lay(new LevelText(board.Replace('/', '\n')) { Large = new() { ['x'] = "Charger" }, Goals = new() { ["Battery"] = 1 } });
        var goal = GameGoalManager.Instance.GetGoalObj(GoalType.Battery)!;
        // The level asks for 1, but the charger counts for the four batteries it may send out.
        Assert.Equal(4, goal.CurrCount);
        for (var left = 3; left >= 0; left--)
        {
            Assert.Equal(left, Item(1, 1).GetLevel());
            // Hits another of its four cells each time: (2, 2), (1, 2), (2, 1) and (1, 1). They
            // must all lower the same level.
            Item(1 + left % 2, 1 + left / 2).TryExplode(new ExplodeData(ExplodeType.RocketH, default));
            Robot.Run(0.05f);
        }
        Settle();
        Assert.Equal(expected, GameManager.Instance.GetItemCountByKey(GoalType.Battery));
        Assert.Equal(expected, goal.CurrCount);
        Assert.Equal(0, GameManager.Instance.GetItemCountByKey(GoalType.Charger));
    }
}
