namespace Game;

/// <summary>What the home screen shows after a won level, and its event buttons.</summary>
public sealed partial class RewardManager
{
    private readonly List<EventButton> eventButtons = [];

    /// <summary>Flies the stars and coins of a won level to their counters. Without one it calls back at once.</summary>
    public void GameWinBack(Action callBack)
    {
        if (LevelResult.isGameWinBack) Run(ShowWin(callBack));
        else callBack();
    }

    /// <summary>Lets each running event show what the last level brought it.</summary>
    public void CheckActiviteReward(Action callBack)
    {
        var longest = 0f;
        CollectEventButtons();
        foreach (var button in eventButtons)
            if (button.GetWinCount() is > 0 and var count) longest = Math.Max(longest, button.ShowAddAni(count) + 0.6f);
        if (longest == 0) callBack();
        else this.CountTo(0, 1, longest, static _ => { }).OnComplete(callBack);
    }

    /// <summary>Now and then, so that the event buttons come, go and count down.</summary>
    public void UpdateActivities()
    {
        CollectEventButtons();
        foreach (var button in eventButtons) button.CheckData();
    }

    private void CollectEventButtons()
    {
        if (eventButtons.Count == 0) Tab.Object.CollectInChildren(eventButtons, hiddenToo: true);
    }

    private Steps ShowWin(Action callBack)
    {
        yield return 0.25f;
        yield return Wait.For(AddStar(LevelResult.winAddStarNum, starInit.Position));
        LevelResult.winAddStarNum = 0;
        ShowAddCoin(LevelResult.winAddCoinNum, starInit.Position, isClewCount: true);
        yield return GetAddCoinTime(LevelResult.winAddCoinNum, starInit.Position);
        callBack();
    }
}
