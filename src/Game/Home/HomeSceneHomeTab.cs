namespace Game;

/// <summary>The home page: the town with its counters and buttons.</summary>
public sealed class HomeSceneHomeTab : Component
{
    public Text levelTxt = null!;

    /// <summary>The level that is played next.</summary>
    public int Level { get; set; }

    protected override void Started() => levelTxt.Value = $"{Texts.Get("txt_level")} {Level}";

    public void ChangeToGame() => Object.GetInParents<HomeScene>()!.OpenGameStart();
}
