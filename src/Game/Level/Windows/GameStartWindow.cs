namespace Game;

/// <summary>Shows what a level asks for, and lets the player pick helpers before it starts.</summary>
public sealed class GameStartWindow : UIWindowBase
{
    public Text titleTxt_0 = null!;

    /// <summary>The helpers that can be taken along lie in it.</summary>
    public SceneObject selectBoosterList = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        titleTxt_0.Value = GameEntry.GetLevelTitle();
        foreach (var helper in selectBoosterList.Children) helper.Get<GameSelectBoosterItem>()!.Select(false);
    }

    public void OnClickStartGame()
    {
        DisabledAllBtn();
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }
}
