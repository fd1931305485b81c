namespace Game;

/// <summary>The portrait of a player. A tap on it tells more about them.</summary>
public sealed class UserHead : Component
{
    public Image ImgHead = null!;

    /// <summary>Null for the one who plays here.</summary>
    private UserInfo? userInfo;

    public void InitData(UserInfo user)
    {
        userInfo = user;
        ImgHead.Sprite = Profile.GetUserHead(user.DisplayHead, isSelf: false);
    }

    public void ShowSelf()
    {
        userInfo = null;
        ImgHead.Sprite = Profile.GetUserHead("", isSelf: true);
    }

    public void OnClickHead()
    {
        var window = UIManager.OpenUIWindow<UserProfileWindow>();
        if (userInfo is null) window?.InitData("");
        else window?.InitDataByUserInfo(userInfo);
    }
}
