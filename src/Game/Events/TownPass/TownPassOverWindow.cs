namespace Game;

/// <summary>Tells that a month of the town pass is over, and whether something was still on its track: that is shown next.</summary>
public sealed class TownPassOverWindow : UIWindowBase
{
    public Text TxtOver = null!;

    public override void OnOpen()
    {
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;
        TxtOver.SetKey(ActivitiesTownPass.Settled.Value == "" ? "txt_pass_over" : "txt_pass_over_paid");
    }

    /// <summary>The word of the new month comes as it does to somebody who has heard of none.</summary>
    public void OnClickContinue()
    {
        ActivitiesTownPass.LastTownPassID.Value = "";
        OnClickClose();
    }
}
