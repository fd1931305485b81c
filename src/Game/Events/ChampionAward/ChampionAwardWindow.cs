namespace Game;

/// <summary>The sea below the town. A dog dives as deep as the player's wins reach, and chests stand at the marks on the way.</summary>
public sealed class ChampionAwardWindow : TrackWindow
{
    private const float DiveTime = 1;

    /// <summary>How far the town lags behind the water when one looks down.</summary>
    private const float Parallax = 0.3f;

    public ChampionListCell ListCell = null!;

    /// <summary>Marks how deep the player is, and tells the wins.</summary>
    public SceneObject DogRect = null!;
    public Skeleton DogAni = null!;
    public Text TxtCount = null!;

    /// <summary>From the surface to half way to the first mark.</summary>
    public Image BarStart = null!;

    /// <summary>Where the dog jumps in; marks lie below it at even distances.</summary>
    public SceneObject Surface = null!;
    public SceneObject BgBuild = null!;

    /// <summary>It gets darker on the way down.</summary>
    public Image BgDeep = null!;

    private bool isDiving;
    private float buildY;

    private static ActivitiesChampionAward Award => ActivitiesChampionAward.Instance;

    public override void OnOpen()
    {
        var wins = ActivitiesChampionAward.ChampionCount.Value;
        Begin(ActivitiesChampionAward.ChampionShowCount.Value);
        ListCell.Fill(ChampionAwardRow.Rows, (cell, mark) => cell.InitData(mark, this));
        ScrollTo((int)ShownPoints, 0);
        DogAni.Play("idle", loop: true);
        ActivitiesChampionAward.ChampionShowCount.Value = wins;
        FillUpTo(wins);
    }

    public void OnClickInfoBtn() => UIManager.OpenUIWindow<ChampionInfoWindow>();

    /// <summary>Takes a chest, or tells what it holds.</summary>
    public void OnClickRewardCell(ChampionListCell cell)
    {
        if (Award.Claim(cell.Mark)) Run(ShowGetReward(cell));
        else RewardListView.ShowReward(cell.Mark.Award.RewardList, cell.ImgChest.Object);
    }

    protected override int GetNextMark(int points) => points >= ChampionAwardRow.MaxWinCount ? int.MaxValue : ChampionAwardRow.GetNext(points).Count;

    protected override Steps Reach(int mark, float seconds)
    {
        ScrollTo(mark, DiveTime);
        yield return seconds;
    }

    protected override void ShowPoints(float points)
    {
        base.ShowPoints(points);
        TxtCount.Set((int)points);
        BarStart.Amount = Math.Min(1, points / ChampionAwardRow.Rows[0].Count * 2);
        var next = ChampionAwardRow.GetNext(points);
        var marks = next.Level - 1 + (points - next.LastCount) / (next.Count - next.LastCount);
        DogRect.Rect!.AnchoredPosition = Surface.Rect!.AnchoredPosition - new Vector2(0, marks * ListCell.Object.Rect!.Size.Y);
    }

    protected override void Created()
    {
        base.Created();
        buildY = BgBuild.LocalPosition.Y;
    }

    protected override void LateFrame()
    {
        BgDeep.Alpha = List.Place;
        BgBuild.LocalPosition = BgBuild.LocalPosition with { Y = buildY - List.Passed * Parallax };
        MoveDog();
    }

    private void MoveDog()
    {
        // The rows of the list come later.
        if (DogRect.SiblingIndex < DogRect.Parent!.Children.Count - 1) DogRect.SetAsLast();
        if (isDiving == BtnMask.ActiveSelf) return;
        isDiving = BtnMask.ActiveSelf;
        DogAni.Play(isDiving ? "dive2" : "idle", loop: true);
    }

    private void ScrollTo(int wins, float seconds) => List.ScrollTo(ChampionAwardRow.Rows.Count(mark => mark.Count <= wins), seconds);

    private Steps ShowGetReward(ChampionListCell cell)
    {
        cell.Refresh(isGot: true);
        yield return Wait.For(IconReward.ShowGot(cell.Mark.Award.RewardList, cell.ImgChest.Object.Position));
        // That was the last one.
        if (ActivitiesChampionAward.ChampionBegin.Value || !IsOpen) yield break;
        OnClickClose();
        UIManager.OpenUIWindow<ChampionBeginWindow>()?.InitAgain();
    }
}
