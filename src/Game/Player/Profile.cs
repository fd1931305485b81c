namespace Game;

/// <summary>How others see the player. Until the player chooses, all of it is drawn by lot.</summary>
public static class Profile
{
    private const int Portraits = 9, NameIdLength = 4;

    public static readonly Saved<string> UserName = new("UserData", "UserName")
    {
        Wire = "Name", Merge = Merge.UnlessEmpty, Draw = static () => Texts.Get("txt_Player") + StaticFuns.GetRandomId(NameIdLength)
    };

    /// <summary>The number of the portrait.</summary>
    public static readonly Saved<string> UserHead = new("UserData", "UserHead") { Wire = "DisplayHead", Merge = Merge.UnlessEmpty, Draw = DrawPortrait };

    /// <summary>The number of the frame around the portrait.</summary>
    public static readonly Saved<string> HeadFrame = new("UserData", "HeadFrame") { Wire = "HeadFrame", Merge = Merge.UnlessEmpty, Draw = DrawPortrait };

    /// <summary>The portrait of the player, or the one of a number.</summary>
    public static Sprite? GetUserHead(string index, bool isSelf)
    {
        if (isSelf) index = UserHead.Value;
        return Sprites.Find("Common_head_" + (index == "" ? "1" : index));
    }

    private static string DrawPortrait() => $"{Dice.Range(1, Portraits + 1)}";
}
