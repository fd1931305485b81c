namespace Soak;

/// <summary>What is on the screen.</summary>
internal static class Sight
{
    private static readonly string[] Pages = ["the shop", "the rankings", "the town", "the team", "the pets", "a stranger's farm"];

    /// <summary>The window that takes the taps, if there is one. Lines that float by take none.</summary>
    public static UIWindowBase? Window =>
        new[] { UIType.TopBar, UIType.PopUp, UIType.Normal }.Select(UIManager.UIStackManager.GetLastUI).FirstOrDefault(static window => window is not (null or GameTipsWindow));

    public static string Name => Window?.UIName ?? (IsAtHome ? Pages[HomeSceneBottom.Instance!.SelectBtnIndex] : IsInLevel ? "a level" : "the way between scenes");

    public static bool IsAtHome => IsIn(ApplicationManager.HomeScene) && HomeSceneBottom.Instance is { SelectBtnIndex: >= 0 };

    public static bool IsInLevel => IsIn(ApplicationManager.GameScene) && GameManager.Instance.Exists();

    /// <summary>The town with all its buttons, and nothing over it.</summary>
    public static bool IsTown =>
        IsAtHome && HomeSceneBottom.Instance!.SelectBtnIndex == HomeSceneBottom.HomePage && HomeScene.CheckIsCanShowWindow() && !HomeScene.Instance!.HomeMask.Object.IsActive && GameEntry.KeyBackIsEnable;

    private static bool IsIn(string scene) => ApplicationManager.SceneName == scene && !GameEntry.IsCovered;
}
