namespace Game;

/// <summary>Invites to a contest, and leads who joins to what that brings: lives, or else the standings.</summary>
public abstract class ContestStartWindow : UIWindowBase
{
    public ContestTime Time = null!;

    /// <summary>Turns in place of the button while the server is asked.</summary>
    public SceneObject Loading = null!;
    public SceneObject BtnObj = null!;

    protected abstract Contest Contest { get; }

    public override void OnOpen()
    {
        Contest.IsInvited = true;
        Time.Contest = Contest;
        ShowLoading(Contest.IsJoining);
    }

    public virtual void OnClickStartBtn()
    {
        Contest.Join(isIn =>
        {
            // The button stays away while the window fades; the next opening brings it back.
            if (!IsOpen) return;
            OnClickClose();
            if (!isIn) UIManager.ShowTipsFloat("txt_try_later");
            // Lives that come with it are shown by the home screen. Who joins once more gets none.
            else if (UserService.Instance!.Gifts.Count == 0) UIManager.OpenUIWindow(Contest.GetWindow(ActivitieState.Continue));
        });
        AfterImage.Leave();
        ShowLoading(true);
    }

    private void ShowLoading(bool isAsking)
    {
        Loading.SetActive(isAsking);
        BtnObj.SetActive(!isAsking);
    }
}
