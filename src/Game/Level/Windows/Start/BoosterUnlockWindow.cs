namespace Game;

/// <summary>Brings the player a new tool, and three of it for a start.</summary>
public sealed class BoosterUnlockWindow : UIWindowBase
{
    private const int Count = 3;

    /// <summary>The player has got the free boosters that come when a kind is unlocked.</summary>
    private static readonly SavedEach<BoosterType, bool> Given = new("BoosterData", "Give_");

    public Text titleTxt = null!;
    public Text descTxt = null!;
    public Image boosterImg = null!;

    private BoosterType boosterType;

    /// <summary>The tool that the next level unlocks, unless the player has got it already.</summary>
    public static BoosterType FindNew()
    {
        for (var type = BoosterType.Booster1; type <= BoosterType.Booster4; type++)
            if (BoosterInfo.GetBoosterOpenLevel(type) == Progress.SelectLevel.Value && !Given[type].Value) return type;
        return BoosterType.None;
    }

    public static bool ShowNew()
    {
        var type = FindNew();
        if (type == BoosterType.None) return false;
        UIManager.OpenUIWindow<BoosterUnlockWindow>()?.InitData(type);
        return true;
    }

    public void InitData(BoosterType boosterType)
    {
        this.boosterType = boosterType;
        var name = BoosterInfo.GetBoosterName(boosterType);
        titleTxt.SetKey("txt_" + name);
        descTxt.SetKey($"txt_{name}_desc");
        boosterImg.Sprite = Sprites.Find("Icon-" + name);
        boosterImg.SetNativeSize();
    }

    public override void OnOpen() => EnableAllBtn();

    public void OnClickClaim()
    {
        if (Given[boosterType].Value) return;
        DisabledAllBtn();
        Given[boosterType].Value = true;
        var reward = Enum.Parse<RewardType>($"{boosterType}");
        RewardManager.Instance!.GetRewardByList([.. Enumerable.Range(0, Count).Select(_ => new RewardCellData(reward, 1, isTaskReward: false))]);
        OnClickClose();
    }

    /// <summary>The gift is to be taken.</summary>
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
