namespace Game;

/// <summary>The portrait of a player. A tap on it tells more about them.</summary>
public sealed class UserHead : Component
{
    public Image ImgHead = null!;

    /// <summary>Null for the one who plays here, and for those of whom no more is known than their id.</summary>
    private UserInfo? userInfo;

    /// <summary>Empty for the one who plays here.</summary>
    private string uid = "";

    public void InitData(UserInfo user)
    {
        InitData(user.DisplayHead, user.UID);
        userInfo = user;
    }

    /// <param name="uid">The server is asked for the rest when the player taps.</param>
    public void InitData(string head, string uid)
    {
        (userInfo, this.uid) = (null, uid);
        ImgHead.Sprite = Profile.GetUserHead(head, isSelf: false);
    }

    public void ShowSelf() => InitData(Profile.UserHead.Value, "");

    /// <summary>Off for faces about whom there is nothing to tell.</summary>
    public void SetIsCanTap(bool isTap) => Get<ButtonAnimation>()!.BtnState = isTap ? BtnState.Normal : BtnState.Disabled;

    public void OnClickHead()
    {
        var window = UIManager.OpenUIWindow<UserProfileWindow>();
        if (userInfo is null) window?.InitData(uid);
        else window?.InitDataByUserInfo(userInfo);
    }
}
