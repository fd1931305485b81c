namespace Game;

/// <summary>Tells that a month of the town pass is over, and whether something was still on its track: that is shown next.</summary>
public sealed class TownPassOverWindow : UIWindowBase
{
    public Text TxtOver = null!;

    /// <summary>Stands for all that is paid; without that, only the ticket is shown.</summary>
    public SceneObject Chest = null!;
    public SceneObject Ticket = null!;

    public override void OnOpen()
    {
        ActivitiesTownPass.LastTownPassID.Value = ActivitiesTownPass.Instance.GetTownPass().ID;
        var isPaid = ActivitiesTownPass.Settled.Value != "";
        TxtOver.SetKey(isPaid ? "txt_pass_over_paid" : "txt_pass_over");
        Chest.SetActive(isPaid);
        Ticket.SetActive(!isPaid);
    }

    /// <summary>The word of the new month comes as it does to somebody who has heard of none.</summary>
    public void OnClickContinue()
    {
        ActivitiesTownPass.LastTownPassID.Value = "";
        OnClickClose();
    }
}
