/*
 * Opens its window through ShowNew only while IsDue holds; OnOpen then saves that the player was
 * asked, which makes IsDue false from then on.
 */
namespace Game;

/// <summary>Asks once whether the player likes the game.</summary>
public sealed class LikeTheGameWindow : UIWindowBase
{
    private static readonly Saved<int> LikeGameLevel = new("ConfigData", "LikeGameLevel", 101) { Setting = "likeGameLevel" };

    /// <summary>1 once the player was asked.</summary>
    private static readonly Saved<int> ShowLikeGame = new("Preferences", "ShowLikeGame");

    public Text TxtHint = null!;

    public static bool IsDue() => Progress.SelectLevel.Value >= LikeGameLevel.Value && ShowLikeGame.Value == 0;

    public static bool ShowNew() => IsDue() && UIManager.OpenUIWindow<LikeTheGameWindow>() is not null;

    public override void OnOpen()
    {
        EnableAllBtn();
        ShowLikeGame.Value = 1;
        // One less than the selected level: at 101 the hint is given 100.
        TxtHint.SetKey("txt_like_hint", Progress.SelectLevel.Value - 1);
    }
}
