namespace Game;

/// <summary>The lane of a boat. Who arrives sails on out of the picture, and a chest comes in.</summary>
public sealed class BoatRaceListRow : RaceLane
{
    // Places of the boat, from the middle of the lane
    private const float StartX = -280, EndX = 280, WinX = 850;

    private const float ChestFrom = 725, ChestX = 372, ChestTime = 0.3f;

    /// <summary>Seconds from the last stroke to the line.</summary>
    private const float UntilFinish = 0.6f;

    private const int Crews = 3;

    /// <summary>The boat of the one who plays here is yellow, all others are green.</summary>
    public Skeleton Boat = null!;

    /// <summary>What the place brings.</summary>
    public BoatRaceChest Chest = null!;

    /// <summary>Rains on the one who plays here, at the finish.</summary>
    public SceneObject FxWin = null!;

    public override Vector2 PrizePlace => Chest.Object.Position;

    protected override Race Race => ActivitiesBoatRace.Instance;

    protected override void Show(RaceUser info)
    {
        Boat.Skin = info.IsMine ? "yellow" : $"green-{Object.SiblingIndex % Crews}";
        Chest.Object.SetActive(false);
        FxWin.SetActive(false);
    }

    protected override void ShowCups(int cups)
    {
        TxtCount.Set(cups);
        Boat.Object.Rect!.AnchoredPosition = new Vector2(GetX(cups), 0);
        Boat.Play("idle", loop: true);
        Boat.JumpToRandomTime();
    }

    protected override Tween Leave(int cups, float seconds)
    {
        Boat.Play("run", loop: true);
        AudioPlayManager.PlaySFX2D(AudioKey.Boat_row);
        return Boat.Object.Rect!.MoveXTo(GetX(cups), seconds).Ease(Ease.InOutSine);
    }

    protected override void ShowArrived() => PlaceChest(ChestX);

    protected override Steps Arrive()
    {
        yield return UntilFinish;
        if (Info!.IsMine && Info.WinRank > 0)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.Boat_arrive);
            FxWin.SetActive(true);
        }
        yield return 1 - UntilFinish;
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show);
        PlaceChest(ChestFrom);
        yield return Wait.For(Chest.Object.Rect!.MoveXTo(ChestX, ChestTime));
        yield return 0.3f;
    }

    private float GetX(int cups) => cups >= Race.Goal ? WinX : StartX + (EndX - StartX) * cups / (Race.Goal - 1);

    // Who arrives when the chests are gone gets none.
    private void PlaceChest(float x)
    {
        Chest.Place = Info!.WinRank;
        Chest.Object.SetActive(Info.WinRank > 0);
        Chest.Object.Rect!.AnchoredPosition = new Vector2(x, 0);
    }
}
