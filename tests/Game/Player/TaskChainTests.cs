/*
 * Feeds level gains into the chain of collection tasks and checks which task is current, what is
 * left over and which coins were paid. The constructor puts the player at the level where tasks
 * open, so a gain counts unless a test lowers it. Win stores the gain first and then calls
 * TaskAddCount, which reads it.
 */
namespace Game.Tests;

/// <summary>What levels gain runs through the collection tasks, whose rewards are given at once.</summary>
public sealed class TaskChainTests : GameTest
{
    private readonly List<TaskRow> chain;

    public TaskChainTests()
    {
        chain = TasksManager.GetTaskListByType(CollectType.Pot);
        Progress.SelectLevel.Value = TasksManager.TaskOpenLevel;
    }

    [Fact]
    public void AnExactCountFinishesTheTask()
    {
        TasksManager.TaskCollect.Value = 1;
        // With 1 already collected this ends one short of the count, so nothing is paid; one more
        // finishes the task exactly and leaves 0.
        Win(chain[0].Count - 2);
        Assert.Equal((chain[0], chain[0].Count - 1), (TasksManager.GetCurrentTaskData(), TasksManager.TaskCollect.Value));
        Assert.Equal(0, Wallet.Coin.Value);

        Win(1);
        Assert.Equal((chain[1], 0), (TasksManager.GetCurrentTaskData(), TasksManager.TaskCollect.Value));
        Assert.Equal(chain[0].GetRewardData().Count, Wallet.Coin.Value);
    }

    [Fact]
    public void OneLevelCanFinishSeveralTasksAndBeginAnew()
    {
        TasksManager.CurrentTask.Value = chain[^1].ID;
        // The gain pays for the last task, wraps round to the first, pays for that too and leaves
        // 5 for the second. Only coin rewards are summed, as the lists may hold other types.
        Win(chain[^1].Count + chain[0].Count + 5);
        Assert.Equal((chain[1], 5), (TasksManager.GetCurrentTaskData(), TasksManager.TaskCollect.Value));
        Assert.Equal(chain[^1].AwardContent.RewardList.Concat(chain[0].AwardContent.RewardList).Where(reward => reward.RewardType == RewardType.Coin).Sum(reward => reward.Count), Wallet.Coin.Value);
    }

    [Fact]
    public void NothingCountsBeforeTheTasksOpen()
    {
        Progress.SelectLevel.Value = TasksManager.TaskOpenLevel - 1;
        Win(1000);
        Assert.Equal((1000, 0), (TasksManager.TaskWinCollect.Value, Wallet.Coin.Value));
    }

    [Theory]
    [InlineData("P_3")]
    [InlineData("Z")]
    public void ATaskThatCannotRunGivesWayToTheFirst(string key)
    {
        TasksManager.CurrentTask.Value = key;
        TasksManager.TaskCollect.Value = 9;
        // The getter itself replaces the task, clears the 9 collected and sets TaskNew, so it must
        // run before the next check.
        Assert.Equal(chain[0], TasksManager.GetCurrentTaskData());
        Assert.Equal((0, true), (TasksManager.TaskCollect.Value, TasksManager.TaskNew.Value));
    }

    // The fixed day of tests is 2027-01-04, 9:00.
    [Fact]
    public void EveryFourthMidnightEndsAPeriod() => Assert.Equal(0, (TimeServices.Instance.GetTimeStampSeconds() + TasksManager.GetTaskTime() - 2 * 86400) % (4 * 86400));

    private void Win(int count)
    {
        TasksManager.TaskWinCollect.Value = count;
        TasksManager.TaskAddCount();
    }
}
