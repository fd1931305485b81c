/*
 * Shown starts Follow, which asks Weekly for the contest and then looks at it again and again
 * until Hidden stops it. Each look joins an open contest, draws the standings when Weekly.Users is
 * another list than shown, and sets the loading sign and the button. A tap on the button runs
 * Claim beside it; meanwhile isClaiming hides the button and keeps Follow from swapping the list.
 * The podium is filled from the rows of ListContent whenever these change.
 */
namespace Game;

/// <summary>
/// The contest of the week among the rankings: a podium, all others below it, and the prize when it is over. Whoever comes here takes part.
/// </summary>
public sealed class LeaderboardWeeklyManager : Component
{
    private const float LookAgain = 0.05f, TryAgain = 5, MoveTime = 0.45f, Way = 1400;

    /// <summary>Room below the list, without and with the button.</summary>
    private const float Margin = 38, BarHeight = 216;

    public ContestTime Time = null!;

    /// <summary>All that belongs to one contest: it leaves with it.</summary>
    public SceneObject Content = null!;
    public List<WeeklyRewardView> Rewards = [];
    public StandingsTable ListContent = null!;

    public SceneObject BtnParent = null!;
    public Text TxtBtn = null!;
    public SceneObject Loading = null!, Offline = null!;
    public RewardListView ChestRewards = null!;
    public TeamViewBtn TeamView = null!;

    /// <summary>
    /// Compared by reference: another list in Weekly.Users means new standings, and null that
    /// nothing has been drawn since the page opened.
    /// </summary>
    private List<WeeklyUserInfo>? shown;
    private bool isClaiming;

    private static ActivitiesWeekly Weekly => ActivitiesWeekly.Instance;

    public void OnClickRewardUser(WeeklyRewardView view) => TeamView.ShowBeside(view.Person, view.User?.TeamID ?? "");

    public void OnClickRewardChest(WeeklyRewardView view) => ChestRewards.ShowReward(view.Prize.RewardList, view.IconChest.Object);

    public void OnClickTeamCell(LeaderboardWeeklyListRow row)
    {
        if (!ListContent.GoTo(row)) TeamView.ShowBeside(row.Object, ((WeeklyUserInfo)row.Standing).TeamID);
    }

    public void OnClickInfoBtn() => UIManager.OpenUIWindow<WeeklyInfoWindow>();

    public void OnClickContinue()
    {
        if (!isClaiming) Run(Claim());
    }

    protected override void Created() => ListContent.Changed += ShowPodium;

    protected override void Shown()
    {
        (Time.Contest, shown, isClaiming) = (Weekly, null, false);
        // A claim that Hidden cut off may have left the content beside the screen.
        Content.Rect!.AnchoredPosition = Vector2.Zero;
        Content.SetActive(false);
        Offline.SetActive(false);
        ShowButton(false);
        Run(Follow());
    }

    protected override void Hidden()
    {
        StopRoutines();
        Tween.Kill(Content.Rect!);
    }

    private Steps Follow()
    {
        // Others have played since.
        Weekly.Begin();
        Loading.SetActive(true);
        yield return Wait.Until(static () => !Weekly.IsAsking);
        while (true)
        {
            if (Weekly.GetState() == ActivitieState.Open) yield return Wait.For(Join());
            // During a claim, Claim itself swaps the lists, once the old one has slid away.
            if (shown != Weekly.Users && Weekly.Users.Count > 0 && !isClaiming) ShowStandings();
            if (!isClaiming) Loading.SetActive(shown is null && !Offline.ActiveSelf);
            ShowButton(Weekly.IsClaimDue && !isClaiming);
            Weekly.Refresh();
            yield return LookAgain;
        }
    }

    private Steps Join()
    {
        bool? answer = null;
        Weekly.Join(isIn => answer = isIn);
        // The second condition ends the wait when no join is under way and no answer came; answer
        // then stays null, and Follow goes on at once.
        yield return Wait.Until(() => answer.HasValue || !Weekly.IsJoining);
        // A failed join doesn't cover standings that are already there; it only delays the next
        // look by five seconds.
        Offline.SetActive(answer == false && shown is null);
        if (answer == false) yield return Wait.RealSeconds(TryAgain);
    }

    private void ShowStandings()
    {
        shown = Weekly.Users;
        Content.SetActive(true);
        ListContent.InitData(shown, Weekly.LastCups);
        ShowPodium();
    }

    private void ShowPodium()
    {
        foreach (var step in Rewards) step.InitData(ListContent.At(step.Index));
    }

    private void ShowButton(bool isShown)
    {
        BtnParent.SetActive(isShown);
        var rect = ListContent.Object.Rect!;
        rect.OffsetMin = rect.OffsetMin with { Y = isShown ? BarHeight : Margin };
        if (isShown) TxtBtn.SetKey(Weekly.GetPrize() == "" ? "btn_continue" : "btn_claim");
    }

    /// <summary>The prize comes with the next contest, which then takes the place of this one.</summary>
    private Steps Claim()
    {
        isClaiming = true;
        bool? answer = null;
        // Looked up before the claim, since Weekly.Place may change with the next contest. Off the
        // podium it is null: the prize then starts from Vector2.Zero, and a failure shows the
        // other text.
        var chest = Rewards.Find(static step => step.Index == Weekly.Place)?.IconChest.Object.Position;
        Loading.SetActive(true);
        Weekly.Claim(Weekly.GetPrize(), chest ?? Vector2.Zero, isDone => answer = isDone);
        yield return Wait.Until(() => answer.HasValue);
        Loading.SetActive(false);
        if (!answer!.Value) UIManager.ShowTipsFloat(chest is null ? "txt_try_later" : "txt_claim_later", 1);
        // To the server it may last a moment longer.
        if (Weekly.GetState() != ActivitieState.Finished)
        {
            yield return Wait.Until(static () => RewardManager.Instance?.CheckHaveReward() != true);
            yield return Wait.For(Content.Rect!.MoveXTo(-Way, MoveTime).Ease(Ease.InBack));
            // Happens while the content is at -1400, before it jumps to 1400 to slide in from
            // there. It also sets shown, so Follow doesn't draw the same list again.
            ShowStandings();
            Content.Rect!.AnchoredPosition = new Vector2(Way, 0);
            yield return Wait.For(Content.Rect.MoveXTo(0, MoveTime).Ease(Ease.OutBack));
        }
        // Reached after a failure too, so that Follow can show the button again.
        isClaiming = false;
    }
}
