namespace Game;

/// <summary>The way of one player in a race, from the start to the goal and what waits behind it.</summary>
public abstract class RaceLane : Component
{
    private const float Pause = 0.2f, MoveTime = 0.8f, ArrivalTime = 1.5f, ChestTime = 0.3f;

    /// <summary>Seconds from setting off for the goal to the line.</summary>
    private const float UntilFinish = 0.6f;

    private const int Crews = 3;

    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;

    /// <summary>Marks the lane of the one who plays here.</summary>
    public SceneObject HeadBgMine = null!;

    /// <summary>That of the one who plays here is yellow, all others are green.</summary>
    public Skeleton Vehicle = null!;
    public Text TxtCount = null!;

    /// <summary>What the place brings.</summary>
    public RaceChest Chest = null!;

    /// <summary>Rains on the one who plays here, at the finish.</summary>
    public SceneObject FxWin = null!;

    /// <summary>The cups that are seen; they follow those that the player has.</summary>
    private int shownCups;

    /// <summary>Null for a lane that nobody has taken.</summary>
    public RaceUser? Info { get; private set; }

    /// <summary>What is shown is how it is.</summary>
    public bool IsAtRest { get; private set; } = true;

    /// <summary>Where the prize stands on the screen.</summary>
    public Vector2 PrizePlace => Chest.Object.Position;

    protected abstract Race Race { get; }

    /// <summary>The way on which a chest comes in.</summary>
    protected abstract (Vector2 From, Vector2 To) ChestWay { get; }

    protected abstract AudioKey LeaveSound { get; }
    protected abstract AudioKey ArriveSound { get; }

    /// <summary>Shows somebody where they were, until <see cref="Advance"/>.</summary>
    public void InitData(RaceUser info, int lastCups)
    {
        Info = info;
        HeadIcon.InitData(info.DisplayHead, info.IsMine ? "" : info.UserID);
        TxtName.Show(info.Name, info.FarmPassEndTime);
        HeadBgMine.SetActive(info.IsMine);
        Vehicle.Skin = info.IsMine ? "yellow" : $"green-{Object.SiblingIndex % Crews}";
        FxWin.SetActive(false);
        Chest.Object.SetActive(false);
        Rest(lastCups);
        Vehicle.JumpToRandomTime();
        if (lastCups >= Race.Goal) PlaceChest(ChestWay.To);
    }

    /// <summary>Moves to where the player is now.</summary>
    public virtual void Advance(RaceUser info)
    {
        Info = info;
        if (info.CupNum != shownCups) Run(Move(info.CupNum));
    }

    /// <summary>Puts the vehicle to where so many cups lead.</summary>
    protected abstract void Put(int cups);

    /// <summary>Brings it there.</summary>
    protected abstract Tween Go(int cups, float seconds);

    protected virtual string Write(int cups) => $"{cups}";

    private Steps Move(int cups)
    {
        IsAtRest = false;
        var isArrival = cups >= Race.Goal;
        yield return Pause;
        if (cups > shownCups)
        {
            Vehicle.Play("run", loop: true);
            AudioPlayManager.PlaySFX2D(LeaveSound);
        }
        var way = Go(cups, isArrival ? ArrivalTime : MoveTime);
        if (isArrival) yield return Wait.For(Arrive());
        yield return Wait.For(way);
        Rest(cups);
        IsAtRest = true;
    }

    private void Rest(int cups)
    {
        shownCups = cups;
        TxtCount.Value = Write(cups);
        Put(cups);
        Vehicle.Play("idle", loop: true);
    }

    private Steps Arrive()
    {
        yield return UntilFinish;
        if (Info!.IsMine && Info.WinRank > 0)
        {
            AudioPlayManager.PlaySFX2D(ArriveSound);
            FxWin.SetActive(true);
        }
        yield return 1 - UntilFinish;
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show);
        PlaceChest(ChestWay.From);
        yield return Wait.For(Chest.Object.Rect!.MoveTo(ChestWay.To, ChestTime));
        yield return 0.3f;
    }

    // Who arrives when the chests are gone gets none.
    private void PlaceChest(Vector2 place)
    {
        Chest.Place = Info!.WinRank;
        Chest.Object.SetActive(Info.WinRank > 0);
        Chest.Object.Rect!.AnchoredPosition = place;
    }
}
