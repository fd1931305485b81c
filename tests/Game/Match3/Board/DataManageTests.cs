/*
 * Checks two lookups of DataManage: the goal that belongs to a level file's code, empty where
 * there is none, and the direction of a step between neighbouring cells.
 */
namespace Game.Tests;

public sealed class DataManageTests : GameTest
{
    [Theory]
    [InlineData("A", "Red")]
    [InlineData("Soda", "Soda")]
    [InlineData("Honey", "Honey")]
    [InlineData("GY", "GrassY")]
    [InlineData("Monster", "Monster2")]
    [InlineData("IceCake", "")]
    [InlineData("N", "")]
    [InlineData("1", "")]
    public void CodesOfTheLevelFilesHaveGoals(string key, string goal)
    {
        LevelDataManage.Instance.PveType = 1;
        // Prepared for the code "Monster", whose expected name is that of this goal.
        LevelDataManage.Instance.AddGameGoal("Monster2", 60);

        Assert.Equal(goal, DataManage.GetGoalNameByKey(key));
    }

    /// <summary>
    /// Rows count upwards, so 3 to 4 is BottomToTop.
    /// </summary>
    [Theory]
    [InlineData(3, 4, DirType.LeftToRight)]
    [InlineData(3, 3, DirType.RightToLeft)]
    [InlineData(4, 3, DirType.BottomToTop)]
    [InlineData(2, 3, DirType.TopToBottom)]
    [InlineData(4, 4, DirType.RightToUp)]
    [InlineData(4, 2, DirType.LeftToUp)]
    [InlineData(2, 4, DirType.RightToDown)]
    [InlineData(2, 2, DirType.LeftToDown)]
    public void StepsHaveDirections(int row, int col, DirType direction) =>
        Assert.Equal(direction, DataManage.GetDirByPoint(new Point(3, 3), new Point(row, col)));
}
