namespace Game;

/// <summary>The screen to which the player comes back between levels.</summary>
public sealed class HomeScene : Component
{
    /// <summary>Above it lie the windows.</summary>
    public RectTransform windowLayer = null!;

    protected override void Started() => Audio.PlayMusic($"Music/Home/Home_{Dice.Range(1, 3)}");

    public void OpenGameStart() => Templates.Create("UI/GameStartWindow/GameStartWindow", windowLayer.Object);
}
