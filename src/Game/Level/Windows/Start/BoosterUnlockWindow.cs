namespace Game;

/// <summary>Brings the player a new tool, and some of it for a start.</summary>
public sealed class BoosterUnlockWindow : UIWindowBase
{
    /// <summary>The player has got the free boosters that come when a kind is unlocked.</summary>
    private static readonly SavedEach<BoosterType, bool> Given = new("BoosterData", "Give_");

    public Text TitleTxt = null!;
    public Text DescTxt = null!;
    public Text CountTxt = null!;
    public Image BoosterImg = null!;

    private BoosterRow booster = null!;

    /// <summary>Brings the tool that the next level unlocks, unless the player has got it already.</summary>
    public static bool ShowNew()
    {
        // Asked again and again while the home page stands: queries would leave garbage.
        for (var i = 0; i < BoosterRow.Rows.Count; i++)
        {
            var booster = BoosterRow.Rows[i];
            if (booster.Level != Progress.SelectLevel.Value || Given[booster.ID].Value) continue;
            UIManager.OpenUIWindow<BoosterUnlockWindow>()?.InitData(booster);
            return true;
        }
        return false;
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
        RewardManager.Instance!.GetRewardByList([.. Enumerable.Range(0, booster.Gift).Select(_ => new RewardCellData(reward, 1, isTaskReward: false))]);
        OnClickClose();
    }

    /// <summary>The gift is to be taken.</summary>
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
