namespace Game;

/// <summary>The player has no life for a level: the next one comes by itself, all of them for coins.</summary>
public sealed class LifeLackWindow : UIWindowBase
{
    public Text txtLifeCount = null!;
    public Text txtLifeTime = null!;
    public Text txtPrice = null!;

    /// <summary>Coins for as many lives as the player can hold.</summary>
    private static int Price => CoinPriceRow.Get("Life").Price;

    public override void OnOpen()
    {
        EnableAllBtn();
        txtPrice.Set(Price);
        ShowLife();
    }

    public void OnClickBuyLife()
    {
        Lives.RefreshLifeCount();
        // They may have come back while the window stood open.
        if (Lives.isLifeUnlimite || Lives.Life.Value >= Lives.MAX_LIFE)
        {
            UIManager.ShowTipsFloat("txt_tips_21", 0.5f);
            return;
        }
        if (!Wallet.PayByCoin(Price, "add_life", isSound: true)) return;
        OnClickClose();
        Lives.AddLife(Lives.MAX_LIFE, notify: true);
        Lives.lifeTimeCountDown!.RestarCurrentTime(clearTime: true);
    }

    protected override void Frame() => ShowLife();

    private void ShowLife()
    {
        Lives.RefreshLifeCount();
        txtLifeCount.Set(Lives.Life.Value);
        var seconds = Lives.Life.Value >= Lives.MAX_LIFE ? 0 : Lives.lifeTimeCountDown!.GetCurrentTime();
        txtLifeTime.Set($"{seconds / 60:D2}:{seconds % 60:D2}");
    }
}
