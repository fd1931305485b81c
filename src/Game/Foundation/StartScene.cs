namespace Game;

/// <summary>Greets the player, and leads on by itself or with the first tap.</summary>
public sealed class StartScene : Component
{
    /// <summary>Seconds until the game goes on: long enough for the name to stand.</summary>
    private const float Stay = 1.6f;

    protected override void Started() => Run(Leave());

    public void OnClickSkip() => SceneSwitch.To("Game");

    private Steps Leave()
    {
        yield return Stay;
        SceneSwitch.To("Game");
    }
}
