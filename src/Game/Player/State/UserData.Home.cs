namespace Game;

/// <summary>The collection task, and what the home page has already shown.</summary>
public sealed partial class UserData
{
    private static readonly PlayerRecord Task = new("TaskData"), Tutorial = new("HomeTutorial");

    /// <summary>The running collection task; null before the first one.</summary>
    public string? GetCurrentTaskKey() => Task.Find("CurrentTask");
    public void SetCurrentTaskKey(string key) => Task.Save("CurrentTask", key);

    /// <summary>What the running task has got so far.</summary>
    public int GetTaskCollect() => Task.Int("TaskCollect");
    public void SetTaskCollect(int count) => Task.Save("TaskCollect", count);

    /// <summary>What the last won level gained, until the task has it.</summary>
    public int GetTaskWinCollcet() => Task.Int("TaskWinCollect");
    public void SetTaskWinCollcet(int count) => Task.Save("TaskWinCollect", count);

    /// <summary>The tasks begin anew, and the player should hear of it.</summary>
    public bool GetIsTaskNew() => Task.Flag("TaskNew");
    public void SetTaskNew(bool isNew) => Task.Save("TaskNew", isNew);

    public bool IsShowTaskWindow() => Task.Flag("IsShowTaskWindow");
    public void ShowTaskWindowEnd() => Task.Save("IsShowTaskWindow", true);

    /// <summary>How far the guide through the home page is.</summary>
    public string? GetHomeTutorialKey() => Tutorial.Find("HomeTutorialKey");
    public void SetHomeTutorialKey(string key) => Tutorial.Save("HomeTutorialKey", key);

    public bool Home_IsBoostersTutorial() => Tutorial.Flag("BoostersTutorial");
    public void Home_BoostersTutorial() => Tutorial.Save("BoostersTutorial", true);

    public bool Home_IsJoinTeamTutorial() => Tutorial.Flag("JoinTeamTutorial");
    public void Home_JoinTeamTutorial() => Tutorial.Save("JoinTeamTutorial", true);

    public bool Home_IsWinningStreakTutorial() => Tutorial.Flag("WinningStreakTutorial");
    public void Home_WinningStreakTutorial() => Tutorial.Save("WinningStreakTutorial", true);

    /// <summary>The player was asked whether they like the game.</summary>
    public bool GetIsShowLikeGame() => Preferences.Get("ShowLikeGame", 0) == 1;
    public void SaveShowLikeGame() => Preferences.Set("ShowLikeGame", 1);
}
