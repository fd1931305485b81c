namespace Game;

/// <summary>Says thank you on the home screen. What was bought flies home when the player has read it.</summary>
public sealed class PaySuccessWindow : UIWindowBase
{
    public TaskRewardIcon Good = null!;

    private Action? callBack;

    public void InitData(List<RewardCellData> goods, Action whenRead)
    {
        callBack = whenRead;
        RewardCells.Fill(Good, goods);
    }

    public void OnClickOk()
    {
        OnClickClose();
        var read = callBack;
        callBack = null;
        read?.Invoke();
    }

    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
