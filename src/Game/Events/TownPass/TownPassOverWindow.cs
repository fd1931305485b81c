namespace Game;

/// <summary>Tells that a month of the town pass is over, and that what was still on its track has been paid.</summary>
public sealed class TownPassOverWindow : UIWindowBase
{
    public override void OnOpen() => ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;

    public void OnClickContinue()
    {
        OnClickClose();
        UIManager.OpenUIWindow<TownPassBeginWindow>();
    }
}
