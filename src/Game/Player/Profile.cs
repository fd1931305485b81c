namespace Game;

/// <summary>How others see the player. Until the player chooses, all of it is drawn by lot.</summary>
public static class Profile
{
    private const int NameIdLength = 4;

    /// <summary>The numbers of all portraits.</summary>
    public static readonly string[] Portraits = ["1", "2", "3", "4", "5", "6", "7", "8", "9"];

    public static readonly Saved<string> UserName = new("UserData", "UserName")
    {
        Wire = "Name", Merge = Merge.UnlessEmpty, Draw = static () => Texts.Get("txt_Player") + StaticFuns.GetRandomId(NameIdLength)
    };

    /// <summary>The player has chosen the name.</summary>
    public static readonly Saved<bool> ChangedName = new("UserData", "ChangedName");

    /// <summary>The number of the portrait.</summary>
    public static readonly Saved<string> UserHead = new("UserData", "UserHead") { Wire = "DisplayHead", Merge = Merge.UnlessEmpty, Draw = DrawPortrait };

    /// <summary>The number of the frame around the portrait.</summary>
    public static readonly Saved<string> HeadFrame = new("UserData", "HeadFrame") { Wire = "HeadFrame", Merge = Merge.UnlessEmpty, Draw = DrawPortrait };

    /// <summary>The pictures of the portraits, by their numbers.</summary>
    private static readonly Dictionary<string, Sprite?> Pictures = [];

    static Profile() => Statics.OnReset(Pictures.Clear);

    public static void SetUserName(string name)
    {
        UserName.Value = name;
        ChangedName.Value = true;
    }

    /// <summary>Others know the player by the name that came from the server, so it counts as chosen.</summary>
    public static void KeepName() => ChangedName.Value = true;

    /// <summary>Lets the player hand on who they are, as to those who help them.</summary>
    public static void CopyUserID()
    {
        Outside.Current.Clipboard = LoginService.UserID.Value;
        UIManager.ShowTipsFloat("txt_tips_17");
    }

    /// <summary>The portrait of the player, or the one of a number or a monster. The first stands for all that are unknown.</summary>
    public static Sprite? GetUserHead(string index, bool isSelf)
    {
        if (isSelf) index = UserHead.Value;
        if (!Pictures.TryGetValue(index, out var picture)) Pictures[index] = picture = Sprites.Find("Common_head_" + index) ?? Sprites.Find("Common_head_1");
        return picture;
    }

    private static string DrawPortrait() => Portraits[Dice.Range(0, Portraits.Length)];
}
