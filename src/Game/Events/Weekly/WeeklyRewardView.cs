namespace Game;

/// <summary>A step of the podium, with whoever stands there and the chest that waits for them.</summary>
public sealed class WeeklyRewardView : Component
{
    /// <summary>Who is gone, is gone for so many seconds before the next one comes.</summary>
    private const float PopTime = 0.35f;

    private const float WidestTeam = 246;

    public SceneObject Person = null!;
    public UserHead IconHead = null!;
    public UserName TxtName = null!;
    public TeamLine TeamLine = null!;
    public Text TxtScore = null!;
    public Image IconChest = null!;

    /// <summary>Shines behind the one who plays here.</summary>
    public SceneObject CurrRim = null!;

    private string shownID = "";

    /// <summary>1 for the highest step.</summary>
    public int Index { get; set; }

    /// <summary>Null for a step that nobody has reached.</summary>
    public WeeklyUserInfo? User { get; private set; }

    public RewardObjs Prize => ActivitiesWeekly.FindPrize(Index)!.Reward;

    /// <param name="row">Tells who is there, and how many cups of theirs have come in.</param>
    public void InitData(StandingCell? row)
    {
        // Somebody has pushed another one off the step.
        if (shownID != "" && row?.Standing.ID != shownID) AfterImage.Leave();
        User = (WeeklyUserInfo?)row?.Standing;
        Person.SetActive(User is not null);
        TxtScore.Object.SetActive(User is not null);
        if (User is null) return;
        TxtScore.Set(row!.Cups);
        if (User.UserID == shownID) return;
        var isNew = shownID != "";
        shownID = User.UserID;
        IconHead.InitData(User.DisplayHead, User.IsMine ? "" : User.UserID);
        TxtName.Show(User.Name, User.FarmPassEndTime);
        TeamLine.Show(User.TeamName, User.TeamLogo, TxtName);
        TeamLine.Shrink(WidestTeam);
        CurrRim.SetActive(User.IsMine);
        if (isNew) Person.PopFrom(0.2f, PopTime);
    }

    protected override void Shown()
    {
        shownID = "";
        IconChest.Sprite = Sprites.Find($"chest_{Prize.BoxReward.BoxType}_1");
    }
}
