namespace Game;

/// <summary>Leads into the next level, and looks like what waits there.</summary>
public sealed class LevelButton : Component
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    /// <summary>The name of the level, in the letters of each look.</summary>
    public List<Text> LevelTxt = [];

    public Image Monster = null!;

    protected override void Shown()
    {
        var next = LevelDataManage.GetOutlook();
        LevelTheme.RefreshTheme(Themes, next);
        if (next.Monster is { } monster) Monster.Sprite = Sprites.Find($"home-{monster}");
        foreach (var text in LevelTxt) text.Follow(Progress.GetLevelTitle);
    }
}
