namespace Game.Tests;

/// <summary>What levels gain runs through the collection tasks, whose rewards are given at once.</summary>
public sealed class TaskChainTests : GameTest
{
    private static UserData User => UserData.Instance;
    private readonly List<TaskData> chain;

    public TaskChainTests()
    {
        chain = TasksManager.GetTaskListByType(CollectType.Pot);
        User.SetSelectLevel(DataManage.TASK_OPEN_LEVEL);
    }

    [Fact]
    public void AnExactCountFinishesTheTask()
    {
        User.SetTaskCollect(1);
        Win(chain[0].collectCount - 2);
        Assert.Equal((chain[0], chain[0].collectCount - 1), (TasksManager.GetCurrentTaskData(), User.GetTaskCollect()));
        Assert.Equal(0, User.GetCoin());

        Win(1);
        Assert.Equal((chain[1], 0), (TasksManager.GetCurrentTaskData(), User.GetTaskCollect()));
        Assert.Equal(chain[0].GetRewardData().count, User.GetCoin());
    }

    [Fact]
    public void OneLevelCanFinishSeveralTasksAndBeginAnew()
    {
        User.SetCurrentTaskKey($"{chain[^1].taskKey}");
        Win(chain[^1].collectCount + chain[0].collectCount + 5);
        Assert.Equal((chain[1], 5), (TasksManager.GetCurrentTaskData(), User.GetTaskCollect()));
        Assert.Equal(chain[^1].rewardObjs.rewardList.Concat(chain[0].rewardObjs.rewardList).Where(reward => reward.rewardType == RewardType.Coin).Sum(reward => reward.count), User.GetCoin());
    }

    [Fact]
    public void NothingCountsBeforeTheTasksOpen()
    {
        User.SetSelectLevel(DataManage.TASK_OPEN_LEVEL - 1);
        Win(1000);
        Assert.Equal((1000, 0), (User.GetTaskWinCollcet(), User.GetCoin()));
    }

    [Theory]
    [InlineData("P_3")]
    [InlineData("Z")]
    public void ATaskThatCannotRunGivesWayToTheFirst(string key)
    {
        User.SetCurrentTaskKey(key);
        User.SetTaskCollect(9);
        Assert.Equal(chain[0], TasksManager.GetCurrentTaskData());
        Assert.Equal((0, true), (User.GetTaskCollect(), User.GetIsTaskNew()));
    }

    // The fixed day of tests is 2027-01-04, 9:00.
    [Fact]
    public void EveryFourthMidnightEndsAPeriod() => Assert.Equal(0, (TimeServices.Instance.GetTimeStampSeconds() + TasksManager.GetTaskTime() - 2 * 86400) % (4 * 86400));

    private void Win(int count)
    {
        User.SetTaskWinCollcet(count);
        new SceneObject("tasks", Scenes.Persistent.Root).Add<TasksManager>().TaskAddCount();
    }
}
