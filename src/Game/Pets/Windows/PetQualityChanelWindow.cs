namespace Game;

/// <summary>How often each quality comes out of an egg, and how often for members of the club.</summary>
public sealed class PetQualityChanelWindow : UIWindowBase
{
    public PetQualityChanelCell ListCell = null!;
    public SceneObject CurrNormal = null!, CurrVIP = null!, BtnUpgrade = null!, TxtVip = null!;

    public override void OnOpen()
    {
        var isVip = PetVip.IsVip;
        CurrNormal.SetActive(!isVip);
        CurrVIP.SetActive(isVip);
        BtnUpgrade.SetActive(!isVip);
        TxtVip.SetActive(isVip);
        ListCell.Fill(Enum.GetValues<PetQuality>(), static (cell, quality) => cell.InitData(quality));
    }

    public void OnClickUpgradeBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<PetVipBuyWindow>();
    }
}
