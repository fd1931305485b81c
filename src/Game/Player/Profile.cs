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

    private static string DrawPortrait() => $"{Dice.Range(1, Portraits + 1)}";
}
