namespace Game;

/// <summary>The screen to which the player comes back between levels.</summary>
public sealed class HomeScene : Component
{
    protected override void Started()
    {
        AudioPlayManager.PlayMusic2D($"Music/Home/Home_{Dice.Range(1, 3)}");
        if (UserData.Instance.isGameWinBack) UserService.Instance?.UpUserInfo(null, null, isInit: false);
    }
}
