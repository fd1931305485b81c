namespace Game;

/// <summary>Tells that a month of the town pass begins. It opens once by itself.</summary>
public sealed class TownPassBeginWindow : UIWindowBase
{
    public override void OnOpen() => ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;

    public void OnClickContinue()
    {
        OnClickClose();
        UIManager.OpenUIWindow<TownPassWindow>();
    }
}
