namespace Game;

/// <summary>The way of one player in a race, from the start to the goal and what waits behind it.</summary>
public abstract class RaceLane : Component
{
    private const float Pause = 0.2f, MoveTime = 0.8f, ArrivalTime = 1.5f;

    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;

    /// <summary>Marks the lane of the one who plays here.</summary>
    public SceneObject HeadBgMine = null!;

    public Text TxtCount = null!;

    /// <summary>The cups that are seen; they follow those that the player has.</summary>
    private int shownCups;

    /// <summary>Null for a lane that nobody has taken.</summary>
    public RaceUser? Info { get; private set; }

    /// <summary>What is shown is how it is.</summary>
    public bool IsAtRest { get; private set; } = true;

    /// <summary>Where the prize stands on the screen.</summary>
    public abstract Vector2 PrizePlace { get; }

    protected abstract Race Race { get; }

    /// <summary>Shows somebody where they were, until <see cref="Advance"/>.</summary>
    public void InitData(RaceUser info, int lastCups)
    {
        Info = info;
        shownCups = Math.Min(lastCups, info.CupNum);
        HeadIcon.InitData(info.DisplayHead, info.IsMine ? "" : info.UserID);
        TxtName.Show(info.Name, info.FarmPassEndTime);
        HeadBgMine.SetActive(info.IsMine);
        Show(info);
        ShowCups(shownCups);
        if (shownCups >= Race.Goal) ShowArrived();
    }

    /// <summary>Moves to where the player is now.</summary>
    public void Advance(RaceUser info)
    {
        Info = info;
        if (info.CupNum != shownCups) Run(Move(info.CupNum));
    }

    /// <summary>The look of somebody's vehicle, at rest.</summary>
    protected abstract void Show(RaceUser info);

    /// <summary>Where so many cups lead to, with their number.</summary>
    protected abstract void ShowCups(int cups);

    /// <summary>Sets off for the place of so many cups.</summary>
    protected abstract Tween Leave(int cups, float seconds);

    /// <summary>The goal was reached before: what it brings stands there.</summary>
    protected abstract void ShowArrived();

    /// <summary>The goal is being reached: what it brings comes in.</summary>
    protected abstract Steps Arrive();

    private Steps Move(int cups)
    {
        IsAtRest = false;
        var isArrival = cups >= Race.Goal;
        yield return Pause;
        var way = Leave(cups, isArrival ? ArrivalTime : MoveTime);
        if (isArrival) yield return Wait.For(Arrive());
        yield return Wait.For(way);
        shownCups = cups;
        ShowCups(cups);
        IsAtRest = true;
    }
}
