/*
 * Keeps the choice of portrait inside the window until OnChangeHead accepts the name as well.
 * Choose redraws the preview and the toggles; confirming by button or by submitting the text runs
 * the same checks, then saves, tells the server and the other views, and closes.
 */
namespace Game;

/// <summary>Lets the player choose a portrait and a name.</summary>
public sealed class ChooseAvaterWindow : UIWindowBase
{
    public AvatarToggle Avatar = null!;
    public Image ImgHead = null!;
    public InputField InputField = null!;
    public SceneObject Close = null!;

    /// <summary>
    /// Only a preview: closing the window without confirming leaves Profile.UserHead as it was.
    /// </summary>
    private string chosen = "";

    public override void OnOpen()
    {
        EnableAllBtn();
        // Who never had a name of their own is to choose one.
        var hasName = Profile.ChangedName.Value;
        Close.SetActive(hasName);
        InputField.Value = hasName ? Profile.UserName.Value : "";
        Choose(Profile.UserHead.Value);
    }

    public void OnClickAvatar(AvatarToggle avatar)
    {
        Choose(avatar.Index);
        HomeSceneHomeTab.Pulse(ImgHead.Object.Parent!);
    }

    public void OnChangeHead()
    {
        var name = InputField.ReadClean();
        // An empty field is refused only from a player who has no name of their own yet; others
        // keep the old name and change just the portrait.
        if (name == "" && !Profile.ChangedName.Value)
        {
            InputField.Refuse("txt_tips_3");
            return;
        }
        if (BadWordManagerZH.Instance.ContainsFilterWord(name))
        {
            InputField.Refuse("txt_tips_4");
            return;
        }
        if (name != "") Profile.SetUserName(name);
        Profile.UserHead.Value = chosen;
        UserService.Instance?.UpdateUserProfile();
        // Sent after the profile is set, because listeners such as the home page read the new
        // portrait from it.
        GlobalEvent.DispatchEvent(GameEventEnum.RefreshUserInfo);
        OnClickClose();
    }

    public void OnSubmit(string typed) => OnChangeHead();

    private void Choose(string index)
    {
        chosen = index;
        ImgHead.Sprite = Profile.GetUserHead(index, isSelf: false);
        Avatar.Fill(Profile.Portraits, (avatar, portrait) => avatar.InitData(portrait, portrait == index));
    }
}
