namespace Game;

/// <summary>Tells that the champion's dive begins. It opens once by itself.</summary>
public sealed class ChampionBeginWindow : UIWindowBase
{
    public Text TxtDes = null!;

    public override void OnOpen()
    {
        ActivitiesChampionAward.ChampionBegin.Value = true;
        TxtDes.SetKey("txt_champion_begin");
    }

    /// <summary>The player comes from the bottom of the sea.</summary>
    public void InitAgain() => TxtDes.SetKey("txt_champion_again");

    public void OnClickContinue()
    {
        OnClickClose();
        UIManager.OpenUIWindow<ChampionAwardWindow>();
    }
}
