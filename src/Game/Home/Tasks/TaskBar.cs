/*
 * Plays what a won level added to the running task, as a chain of routines in which each step
 * waits for the one before. CheckTask gets the task and count from before the level, sets the bar
 * back to them, lets the gain fly in and fills the bar, going on to the next task for as long as
 * the gain reaches. TasksManager.IsRewardMultiple decides whether each reward holds up the chain
 * until it is claimed or they are shown together at the end. InitTask has to come first: until it
 * opens the bar, the others do nothing.
 */
namespace Game;

/// <summary>The task bar of the home page. It plays what a won level did to the tasks: all of it is already saved.</summary>
public sealed class TaskBar : SingletonComponent<TaskBar>
{
    private const float BarScale = 0.62f;

    /// <summary>The number of the coins, which fly home meanwhile, stands in the middle.</summary>
    private const float AboveCoins = 2.5f;

    public SceneObject TaskContent = null!;

    /// <summary>What finishing the task gives.</summary>
    public TaskRewardIcon TaskBarReward = null!;

    /// <summary>What it collects; new pieces fly here.</summary>
    public SceneObject TaskBarIcon = null!;

    public Text TaskCount = null!;
    public Image TaskProgBar = null!;
    public Text TxtTaskTime = null!;

    /// <summary>
    /// The time last written, so that OnUpData sets the text only when the number has changed.
    /// </summary>
    private int shownTime = -1;

    /// <summary>Stands in the middle, or flies to the bar.</summary>
    private SceneObject? flying;

    private static RewardManager Rewards => RewardManager.Instance!;
    private static HomeScene Home => HomeScene.Instance!;

    public bool IsOpenTask { get; private set; }

    /// <summary>Shows the bar from the level on in which the tasks open, with all that the player has.</summary>
    public void InitTask()
    {
        // A show that was cut short may have left its icon on the screen.
        flying?.Destroy();
        IsOpenTask = TasksManager.CheckIsOpen();
        TaskContent.SetActive(IsOpenTask);
        if (IsOpenTask) RefreshTask(TasksManager.GetCurrentTaskData(), TasksManager.TaskCollect.Value);
    }

    public void OnUpData()
    {
        if (!IsOpenTask || TasksManager.GetTaskTime() == shownTime) return;
        shownTime = TasksManager.GetTaskTime();
        TxtTaskTime.Value = TimeServices.Instance.GetCurrTimeDHMS(shownTime);
    }

    /// <summary>Shows what a won level gained, and what the player gets for it.</summary>
    /// <param name="task">The task, and what it had, before the level.</param>
    public Steps CheckTask(TaskRow task, int curCount, int addCount)
    {
        if (!IsOpenTask || addCount == 0) yield break;
        // The saved count already holds the gain, so the bar first returns to where it stood
        // before the level and can then count up from there.
        RefreshTask(task, curCount);
        Home.ChangeMaskOrder(MaskOrderState.TaskCollect);
        Home.SetHomeMaskFade(0.8f, 0.2f);
        yield return Wait.For(ShowCollect(addCount));
        while (true)
        {
            // With 8 of 10 and 5 gained, part is 2 and fills the bar. The next task starts at 0
            // with 3 left over; if it needs 20, the loop ends there at 3. A gain that fits exactly
            // still brings on the next task, with a last pass whose part is 0.
            var part = Math.Min(addCount, task.Count - curCount);
            yield return Wait.For(AddCollectProgress(task.Count, curCount, part));
            addCount -= part;
            if (curCount + part < task.Count) break;

            if (!TasksManager.IsRewardMultiple) yield return Wait.For(GetTaskReward(task));
            task = TasksManager.GetNextTask(task);
            curCount = 0;
            yield return Wait.For(TasksManager.IsRewardMultiple ? ShowNextTaskAtOnce(task) : ShowNextTask(task));
        }
        yield return 0.3f;
        Home.ChangeMaskOrder(MaskOrderState.Normal);
        // When rewards are gathered, none was shown in the loop. They now appear side by side, and
        // the routine ends only once the player has claimed them, so a caller that waits for it
        // goes on after that.
        if (!TasksManager.IsRewardMultiple) yield break;
        var isClaimed = false;
        Rewards.PopUps.ShowRewardMultiple(TasksManager.AllRewardList, () => isClaimed = true);
        yield return Wait.Until(() => isClaimed);
    }

    // What was collected pops up in the middle and flies to the bar.
    private Steps ShowCollect(int total)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_task_collect_get);
        var icon = flying = SceneObjectPool.CreateObject("HomeUI/Task/TaskGetCollect", Rewards.RewardParent);
        icon.FindDeep("Text")!.Get<Text>()!.Value = $"+{total}";
        icon.Position = new Vector2(0, AboveCoins);
        icon.PopFrom(0.2f, 0.3f);
        yield return 0.8f;

        // Both places are read only now, after the icon has stood still, and the bend of the path
        // is reckoned from the way between them.
        var (from, to) = (icon.Position, TaskBarIcon.Position);
        var time = RewardFlights.TimeOf(from, to);
        icon.ScaleTo(0.4f, time).Ease(Ease.InSine);
        Home.SetHomeMaskFade(0, 0.3f);
        yield return Wait.For(icon.MoveCurvedTo(to, new Vector2((to.X - from.X) * 0.25f, from.Y - 1), new Vector2((to.X - from.X) * 0.9f, from.Y - 0.9f), time).Ease(Ease.InSine));
        icon.Destroy();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_task_collect_add);
        HomeSceneHomeTab.Pulse(TaskBarIcon);
        Rewards.ShowFx("HomeUI/Task/FX/fx_task_add", to);
    }

    private Steps AddCollectProgress(int total, int curCount, int addCount)
    {
        // A bar that gets full runs evenly to its end, as more follows; one that stops short slows
        // down towards its last value.
        var isFull = curCount + addCount == total;
        yield return Wait.For(this.CountTo(curCount, curCount + addCount, TasksManager.IsRewardMultiple ? 0.4f : 0.8f, value =>
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_progress_bar_fill);
            SetTaskBarValue(value, total);
        }).Ease(isFull ? Ease.Linear : Ease.OutQuart));
    }

    private Steps GetTaskReward(TaskRow task)
    {
        Home.ChangeMaskOrder(MaskOrderState.Normal);
        Home.SetHomeMaskFade(0.8f, 0.2f);
        // The bar's own icon hides while a copy flies from its place, so that the reward seems to
        // leave the bar. RefreshTask shows it again for the next task.
        TaskBarReward.Object.SetActive(false);
        var from = TaskBarReward.Object.Position;
        var time = RewardFlights.TimeOf(from, Vector2.Zero);
        Rewards.ShowFx("HomeUI/Task/FX/fx_task_add", from);
        VibrationService.Instance.PlayVibration(VibrationType.Reward);
        // Chest and single icon both report back through this flag, and the routine waits for it
        // below. If the callback never came, the chain would stand still here.
        var isClaimed = false;
        if (task.AwardContent.IsBoxAward) Rewards.Chest.ShowChestFly(task.AwardContent.BoxReward, from, time, () => isClaimed = true);
        else
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_chest_jump);
            var icon = Rewards.CreateIcon(from, BarScale);
            icon.InitData(task, RewardIconState.Complete);
            icon.Object.ScaleTo(1.5f, time).Ease(Ease.InSine);
            yield return Wait.For(RewardFlights.Jump(icon.Object, Vector2.Zero, time));
            HomeSceneHomeTab.Pulse(icon.Object.FindDeep("rewardCell")!);
            Rewards.PopUps.AddRewardData(icon, () => isClaimed = true);
        }
        yield return Wait.Until(() => isClaimed);
        Home.ShowPlayButton();
    }

    // What comes next pops up in the middle, glows for a moment, and flies to its place on the bar.
    private Steps ShowNextTask(TaskRow task)
    {
        Home.SetHomeMaskFade(0.6f, 0.2f);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        var icon = Rewards.CreateIcon(Vector2.Zero, 0.1f);
        flying = icon.Object;
        icon.InitData(task, RewardIconState.New);
        icon.Object.ScaleTo(1.3f, 0.35f).Ease(Ease.OutBack);
        yield return 0.8f;

        icon.ChangeIconState(RewardIconState.Normal);
        Home.SetHomeMaskFade(0, 0.3f);
        var to = TaskBarReward.Object.Position;
        var time = RewardFlights.TimeOf(Vector2.Zero, to);
        icon.Object.ScaleTo(BarScale, time * 0.8f).Ease(Ease.InSine);
        yield return Wait.For(icon.Object.MoveCurvedTo(to, new Vector2(to.X * 0.35f, 0.6f), new Vector2(to.X * 0.85f, 0.4f), time));
        icon.Object.Destroy();
        // Only after the landing does the bar turn to the new task; until then it keeps the full
        // count of the old one.
        RefreshTask(task, 0);
        TaskBarReward.ChangeIconState(RewardIconState.Change);
    }

    private Steps ShowNextTaskAtOnce(TaskRow task)
    {
        RefreshTask(task, 0);
        var icon = TaskBarReward.Object;
        // It starts tiny on the bar itself and grows to its usual size, without the way through
        // the middle.
        icon.LocalScale = new Vector2(0.1f);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        TaskBarReward.ChangeIconState(RewardIconState.Change);
        yield return Wait.For(icon.ScaleTo(BarScale, 0.35f).Ease(Ease.OutBack));
    }

    private void RefreshTask(TaskRow task, float count)
    {
        SetTaskBarValue(count, task.Count);
        TaskBarReward.InitData(task, RewardIconState.Normal);
        TaskBarReward.Object.SetActive(true);
    }

    private void SetTaskBarValue(float count, int total)
    {
        // While counting, the value has fractions: 7.9 of 10 is written as 7/10, but fills 0.79 of
        // the bar. The fill stops at 1 even if the count is above the total.
        TaskCount.Set($"{(int)count}/{total}");
        TaskProgBar.Amount = Math.Min(1, count / total);
    }
}
