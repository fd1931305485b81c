namespace Game;

/// <summary>The next steps of a treasure ladder. What is taken shrinks away, the others move up, and a new one comes at the end.</summary>
public abstract class TreasureWindow : UIWindowBase
{
    private const float ShrinkTime = 0.2f, MoveTime = 0.4f, Between = 0.1f, GrowTime = 0.3f;

    /// <summary>The model of all steps that are shown.</summary>
    public TreasureCell RewardCell = null!;

    /// <summary>Where they stand. The first is the step that can be taken.</summary>
    public List<SceneObject> Points = [];

    /// <summary>Takes all taps while they move.</summary>
    public SceneObject BtnMask = null!;

    public RewardIcon IconReward = null!;
    public TimeLeft Time = null!;

    private readonly List<TreasureCell> cells = [];
    private Routine? story;

    protected abstract TreasureLadder Ladder { get; }

    /// <summary>Said when somebody wants a later step.</summary>
    protected abstract string LockedTip { get; }

    public override void OnOpen()
    {
        Ladder.Visit();
        Time.Seconds = () => Ladder.SecondsLeft;
        BtnMask.SetActive(false);
        cells.Clear();
        RewardCell.Fill(Points, (cell, _) =>
        {
            cells.Add(cell);
            Place(cell, cells.Count - 1);
        });
    }

    public override void OnClose() => story?.Stop();

    public override bool IsCanCloseByBackKey() => false;

    /// <summary>It stays behind what asks for the payment.</summary>
    public override Steps PauseAnim() { yield break; }

    public void OnClickClaim(TreasureCell cell)
    {
        if (!Ladder.IsOpen || Ladder.IsNew) End();
        else if (cell.Index != Ladder.Index) UIManager.ShowTipsFloat(LockedTip);
        else if (cell.Step.BuyID != "") PurchaseManager.Instance!.StartPurchase(cell.Step.BuyID);
        else if (Ladder.ClaimFree()) ShowTaken();
    }

    /// <summary>Shows that the first step was taken. False when it wasn't.</summary>
    public bool ShowTaken()
    {
        if (!IsOpen || cells[0].Index >= Ladder.Index) return false;
        story?.Stop();
        story = Run(MoveUp());
        return true;
    }

    protected override void Frame()
    {
        // Whoever taps on while the steps move hasn't seen what the next one costs.
        if (BtnMask.ActiveSelf && Pointers.First.WentDown) Haste.Note(Pointers.First);
        // It shows last week's steps. A payment that is under way ends first.
        if (IsOpen && Ladder.IsNew && UIManager.GetUI<ShopLoadingWindow>() is null) End();
    }

    private void End()
    {
        OnClickClose();
        UIManager.ShowTipsFloat("txt_treasure_over", 1);
    }

    private Steps MoveUp()
    {
        BtnMask.SetActive(true);
        var taken = cells[0];
        yield return taken.ShowTaken();
        yield return Wait.For(IconReward.ShowGot(taken.Step.Reward.RewardList, taken.Object.Position));
        taken.Object.ScaleTo(0.1f, ShrinkTime);
        yield return ShrinkTime;
        taken.Object.SetActive(false);
        cells.RemoveAt(0);
        for (var place = 0; place < cells.Count; place++)
        {
            cells[place].Object.MoveTo(Points[place].Position, MoveTime).Ease(Ease.InOutSine);
            cells[place].ShowPlace(place, MoveTime);
            yield return Between;
        }
        yield return MoveTime - Between;
        cells[0].Unlock();
        // The one that went comes back as the last.
        cells.Add(taken);
        Place(taken, cells.Count - 1);
        taken.Object.SetActive(true);
        taken.Object.PopFrom(0.1f, GrowTime);
        yield return GrowTime;
        BtnMask.SetActive(false);
        // A price stands now where something else did. What is free in a row is taken as fast as anybody can.
        if (cells[0].Step.BuyID != "") Haste.ScreenChanged();
    }

    private void Place(TreasureCell cell, int place)
    {
        Tween.Kill(cell.Object);
        cell.Object.LocalScale = new Vector2(1);
        cell.Object.Position = Points[place].Position;
        cell.InitData(Ladder.Index + place, Ladder);
        cell.ShowPlace(place, 0);
    }
}
