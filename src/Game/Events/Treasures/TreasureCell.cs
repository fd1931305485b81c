namespace Game;

/// <summary>A step of a treasure ladder: what is in it, and what it costs.</summary>
public class TreasureCell : Component
{
    private const float PopTime = 0.3f;

    /// <summary>More than three stand in two rows.</summary>
    private static readonly float[] Scales = [1.1f, 0.86f, 0.62f, 0.56f];

    public Grid Content = null!;
    public TaskRewardIcon Reward = null!;
    public Text TxtPrice = null!;
    public Image BtnGet = null!;
    public SceneObject LockIcon = null!;

    /// <summary>Lights up behind the step that can be taken.</summary>
    public Image UnlockBg = null!;

    /// <summary>The tick on what was taken.</summary>
    public SceneObject IconSucc = null!;

    /// <summary>Stands on the step, and opens when it is its turn.</summary>
    public Image? Chest;

    public int Index { get; private set; }
    public ITreasureStep Step { get; private set; } = null!;

    public void InitData(int index, TreasureLadder ladder)
    {
        (Index, Step) = (index, ladder.GetStep(index));
        var isFree = Step.BuyID == "";
        var button = BtnGet.Get<ButtonAnimation>()!;
        if (isFree) TxtPrice.SetKey("txt_free");
        else TxtPrice.Value = PurchaseManager.GetPriceText(Step.BuyID);
        // Whoever has just tapped through free steps needs longer to see that this one isn't.
        (button.IsCostly, button.MostPatience) = (!isFree, 2);
        IconSucc.SetActive(false);
        BtnGet.Object.LocalScale = new Vector2(1);
        ShowRewards(Step.Reward);
        LockIcon.SetActive(index != ladder.Index);
        ShowLocked(index != ladder.Index);
    }

    /// <summary>Answers how long it takes.</summary>
    public float ShowTaken()
    {
        BtnGet.Object.ScaleTo(0, PopTime);
        IconSucc.SetActive(true);
        IconSucc.PopFrom(0.1f, PopTime);
        return PopTime;
    }

    /// <summary>It is this step's turn.</summary>
    public void Unlock()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_offer_locked, nowPlay: true);
        LockIcon.ShowSoftly(false);
        ShowLocked(false);
        UnlockBg.Alpha = 0;
        UnlockBg.FadeTo(1, PopTime);
        BtnGet.Object.PopFrom(0.6f, PopTime);
    }

    /// <summary>Moves to a place among those that are shown.</summary>
    public virtual void ShowPlace(int place, float seconds) { }

    protected virtual void ShowRewards(RewardObjs reward)
    {
        var list = reward.RewardList;
        Content.Columns = list.Count > 3 ? 2 : list.Count;
        Content.Object.LocalScale = new Vector2(Scales[Math.Min(list.Count, Scales.Length) - 1]);
        Reward.Fill(list, static (icon, cell) => icon.InitRewardData(cell));
    }

    private void ShowLocked(bool isLocked)
    {
        UnlockBg.Object.SetActive(!isLocked);
        if (Chest is not null) Chest.Sprite = Sprites.Find($"chest_{(Step.Reward.IsBoxAward ? Step.Reward.BoxReward.BoxType : "0")}_{(isLocked ? 1 : 2)}");
        BtnGet.Sprite = Sprites.Find(isLocked ? "button-blue" : "button-green");
    }
}
