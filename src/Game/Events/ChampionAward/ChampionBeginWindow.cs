namespace Game;

/// <summary>Tells that the champion's dive begins. It opens once by itself.</summary>
public sealed class ChampionBeginWindow : UIWindowBase
{
    public override void OnOpen() => ActivitiesChampionAward.ChampionBegin.Value = true;

    public void OnClickContinue()
    {
        OnClickClose();
        UIManager.OpenUIWindow<ChampionAwardWindow>();
    }
}
