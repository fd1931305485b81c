/*
 * Draws the number of lives, the time until the next one and the badge for lives sent by team
 * mates. ShowLife redraws all of it when the object is shown, tapped or told of a change in lives;
 * in between, Frame only lets UpdateLifeTime look at the clock. The two lean on each other:
 * ShowLife sets isLifeFull before it asks for the time, and a countdown that has run out leads
 * back to ShowLife.
 */
namespace Game;

/// <summary>The counter of lives: how many there are, when the next one comes, and how many team mates sent.</summary>
public sealed class LifeObject : Component
{
    /// <summary>Frames between two looks at what runs down.</summary>
    private const int UpdateEvery = 10;

    private const int Day = 86400;

    public Text LifeTxt = null!;
    public Text LifeTimeTxt = null!;

    /// <summary>Stands in the place of the number while lives have no end.</summary>
    public SceneObject LifeUnlimited = null!;

    public SceneObject LifeMorePoint = null!;
    public Text TxtLifeMore = null!;

    private int updateIndex;
    /// <summary>
    /// The seconds last written, so that the text changes only when they do; -1 means that nothing
    /// has been written since the last full redraw.
    /// </summary>
    private int shownSeconds = -1;
    private bool isLifeFull;

    public void ShowLife()
    {
        Lives.RefreshLifeCount();
        LifeTxt.Object.SetActive(!Lives.IsLifeUnlimited);
        LifeUnlimited.SetActive(Lives.IsLifeUnlimited);
        LifeTxt.Set(Lives.Life.Value);
        // Stays false while lives have no end, so that UpdateLifeTime follows that countdown
        // instead of writing that lives are full.
        isLifeFull = !Lives.IsLifeUnlimited && Lives.Life.Value >= Lives.MaxLife;
        shownSeconds = -1;
        UpdateLifeTime();
        ShowSentLives();
    }

    public void OnClickLife()
    {
        ShowLife();
        // ShowLife has just refreshed isLifeFull, so a life that came back a moment ago already
        // counts in this choice.
        if (isLifeFull || Lives.IsLifeUnlimited) UIManager.OpenUIWindow<LifeTeamListWindow>();
        else UIManager.OpenUIWindow<LifeLackWindow>();
    }

    protected override void Created()
    {
        GlobalEvent.AddEvent(GameEventEnum.LifeChange, _ => ShowLife());
        GlobalEvent.AddEvent(GameEventEnum.TeamLifeChange, _ => ShowSentLives());
    }

    protected override void Shown() => ShowLife();

    protected override void Frame()
    {
        if (updateIndex++ % UpdateEvery == 0) UpdateLifeTime();
    }

    private void ShowSentLives()
    {
        LifeMorePoint.SetActive(TeamLives.Count > 0);
        TxtLifeMore.Set(TeamLives.Count);
    }

    private void UpdateLifeTime()
    {
        var countDown = Lives.IsLifeUnlimited ? Lives.LifeUnlimitedCountDown : Lives.LifeTimeCountDown;
        // Full lives need no countdown, so isLifeFull is tested before the countdown is touched.
        if (!isLifeFull && countDown!.IsTimeUp())
        {
            ShowLife();
            return;
        }
        var seconds = isLifeFull ? 0 : countDown!.GetLeaveTime();
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        // For example, 90000 seconds take the form with days, 7200 go to SetTime and 125 to
        // SetMinutes.
        if (seconds == 0) LifeTimeTxt.SetKey("txt_life_full");
        else if (seconds >= Day) LifeTimeTxt.Value = TimeServices.Instance.GetCurrTimeDHMS(seconds);
        else if (seconds >= 3600) LifeTimeTxt.SetTime(seconds);
        else LifeTimeTxt.SetMinutes(seconds);
    }
}
