namespace Game;

/// <summary>Lets the player set up the game, and reach those who make it. Each of its switches knows by itself what it sets.</summary>
public sealed class GameSettingsWindow : UIWindowBase
{
    /// <summary>Where players write to.</summary>
    private static readonly Saved<string> FeedbackEmail = new("ConfigData", "FeedbackEmail", "help@velbrook.example") { Setting = "feedbackEmail" };

    private const float ReadingTime = 2;

    public Image ImgHead = null!;
    public UserName UserName = null!;
    public Text TxtUid = null!;
    public Text TxtVer = null!;

    public override void OnOpen()
    {
        AddEventListener(GameEventEnum.RefreshUserInfo);
        TxtVer.SetKey("txt_version", ApplicationManager.Version);
        TxtUid.SetKey("txt_lv_UID", LoginService.UserID.Value);
        OnRefresh();
    }

    public override void OnRefresh()
    {
        ImgHead.Sprite = Profile.GetUserHead("", isSelf: true);
        UserName.ShowSelf();
    }

    public void OnClickChangeName() => UIManager.OpenUIWindow<ChooseAvaterWindow>();

    public void OnCopyUserID() => Profile.CopyUserID();

    /// <summary>Begins a letter. Where no program for letters answers, the address is at least seen.</summary>
    public void OnClickSupport()
    {
        UIManager.ShowTipsFloat(FeedbackEmail.Value, ReadingTime);
        // The address comes from the server: nothing in it may become a part of the letter.
        Outside.Current.OpenAddress("mailto:" + string.Join('@', FeedbackEmail.Value.Split('@').Select(Uri.EscapeDataString)));
    }

    public void OnClickPrivacy() => UIManager.OpenUIWindow<PrivacyPolicyWindow>();
}
