namespace Game;

/// <summary>The buttons of all timed events on the home page.</summary>
public sealed class EventButtons(HomeSceneHomeTab page)
{
    private readonly List<EventButton> buttons = [];

    /// <summary>Lets each running event show what the last level brought it, and calls back when all have.</summary>
    public void CheckActivityReward(Action callBack)
    {
        var longest = 0f;
        Collect();
        foreach (var button in buttons)
            if (button.GetWinCount() is > 0 and var count) longest = Math.Max(longest, button.ShowAddAni(count) + 0.6f);
        if (longest == 0) callBack();
        else page.CountTo(0, 1, longest, static _ => { }).OnComplete(callBack);
    }

    /// <summary>Now and then, so that the buttons come, go and count down.</summary>
    public void UpdateActivities()
    {
        Collect();
        foreach (var button in buttons) button.CheckData();
    }

    private void Collect()
    {
        if (buttons.Count == 0) page.Object.CollectInChildren(buttons, hiddenToo: true);
    }
}
