namespace Game;

/// <summary>Brings the player a new tool, and some of it for a start. Whoever has missed one gets it later.</summary>
public sealed class BoosterUnlockWindow : UIWindowBase
{
    /// <summary>The player has got the free boosters that come when a kind is unlocked.</summary>
    public static readonly SavedEach<BoosterType, bool> Given = new("BoosterData", "Give_");

    public Text TitleTxt = null!;
    public Text DescTxt = null!;
    public Text CountTxt = null!;
    public Image BoosterImg = null!;

    private BoosterRow booster = null!;

    private static BoosterRow? Next => BoosterRow.Rows.FirstOrDefault(static booster => booster.Level <= Progress.SelectLevel.Value && !Given[booster.ID].Value);

    public static bool IsDue() => Next is not null;

    /// <summary>Brings the first tool that the player has come far enough for and hasn't got yet. Once that is claimed, the next follows.</summary>
    public static void ShowNew()
    {
        if (Next is { } booster) UIManager.OpenUIWindow<BoosterUnlockWindow>()?.InitData(booster);
    }

    public void InitData(BoosterRow booster)
    {
        this.booster = booster;
        TitleTxt.SetKey(booster.Title);
        DescTxt.SetKey(booster.Description);
        BoosterImg.Sprite = Sprites.Find(booster.Icon);
        BoosterImg.SetNativeSize();
        CountTxt.Set($"x{booster.Gift}");
    }

    public override void OnOpen() => EnableAllBtn();

    public void OnClickClaim()
    {
        if (Given[booster.ID].Value) return;
        DisabledAllBtn();
        Given[booster.ID].Value = true;
        var reward = Enum.Parse<RewardType>($"{booster.ID}");
        RewardManager.Instance!.GetRewardByList([.. Enumerable.Range(0, booster.Gift).Select(_ => new RewardCellData(reward, 1, isTaskReward: false))], ShowNew);
        OnClickClose();
    }

    /// <summary>The gift is to be taken.</summary>
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
