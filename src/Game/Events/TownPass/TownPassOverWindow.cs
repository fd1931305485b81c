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
        // The word of the new month comes as it does to somebody who has heard of none: at once, or at the next visit if the game is killed.
        ActivitiesTownPass.LastTownPassID.Value = "";
        WhenClosed(HomeScene.ShowWhatIsDue);
        var isPaid = ActivitiesTownPass.Settled.Value != "";
        TxtOver.SetKey(isPaid ? "txt_pass_over_paid" : "txt_pass_over");
        Chest.SetActive(isPaid);
        Ticket.SetActive(!isPaid);
    }

    public void OnClickContinue() => OnClickClose();
}
