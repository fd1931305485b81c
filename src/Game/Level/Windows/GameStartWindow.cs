namespace Game;

/// <summary>Shows what a level asks for, and lets the player pick helpers before it starts.</summary>
public sealed class GameStartWindow : UIWindowBase
{
    public Text titleTxt_0 = null!;

    /// <summary>The helpers that can be taken along lie in it.</summary>
    public SceneObject selectBoosterList = null!;

    /// <summary>The level to be played.</summary>
    public int Level { get; set; }

    public override void OnOpen()
    {
        EnableAllBtn();
        titleTxt_0.Value = $"{Texts.Get("txt_level")} {Level}";
        foreach (var helper in selectBoosterList.Children) helper.Get<GameSelectBoosterItem>()!.Select(false);
    }

    public void OnClickStartGame()
    {
        DisabledAllBtn();
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }
}
