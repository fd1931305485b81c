namespace Game;

/// <summary>The cart of a winning streak. Its template says what lies in it, in the order in which it is thrown.</summary>
public sealed class WinningStreakAnim : Component
{
    private const string Flight = "GameUI/WinningStreak/Flying";
    private const float Outside = -10, RollTime = 0.55f, ThrowEvery = 0.12f, WheelRadius = 0.6f;
    private const float Shade = 0.5f, ShadeTime = 0.3f;

    /// <summary>Between coming to a stop and the first throw: time to see what is coming.</summary>
    private const float Rest = 0.3f;

    public Image Veil = null!;
    public SceneObject Cart = null!;
    public SceneObject Body = null!;
    public List<SceneObject> Wheels = [];
    public List<WinningStreakLoad> Loads = [];

    /// <summary>What happens around the cart as it arrives.</summary>
    public SceneObject Cheer = null!;

    public SceneObject Sign = null!;

    private int inAir;

    /// <summary>Rolls in and throws everything out. Ends when the last piece has landed.</summary>
    public Steps Deliver()
    {
        Object.Position = Vector2.Zero;
        // Boards of fights stand on their heads.
        Object.LocalScale = new Vector2(1, LevelDataManage.Instance.Upwards);
        Veil.FadeTo(Shade, ShadeTime);
        yield return Wait.For(RollIn());
        Cheer.SetActive(true);
        Sign.ScaleTo(1, ShadeTime).Ease(Ease.OutBack);
        GameUI.Instance.RolePlayAni(GameRoleAni.AniRoleSatisfied);
        yield return Rest;
        for (var i = 0; i < Loads.Count; i++)
        {
            Throw(Loads[i], i + 1);
            yield return ThrowEvery;
        }
        Veil.FadeTo(0, ShadeTime);
        while (inAir > 0) yield return Wait.Frame;
    }

    public void Leave()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Streak_cart);
        Sign.ScaleTo(0, RollTime / 2).Ease(Ease.InBack);
        Cart.MoveXTo(-Outside, RollTime).Ease(Ease.InBack).OnComplete(() => Object.Destroy());
    }

    protected override void Frame()
    {
        foreach (var wheel in Wheels) wheel.Turn = float.RadiansToDegrees(-Cart.Position.X / WheelRadius);
    }

    private Tween RollIn()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Streak_cart);
        Cart.LocalPosition = new Vector2(Outside, 0);
        // Leans back on the way, and forward as it brakes.
        Body.Turn = 5;
        new Sequence(Body).Append(Body.TurnTo(-6, RollTime * 0.7f)).Append(Body.TurnTo(0, RollTime).Ease(Ease.OutBack));
        return Cart.MoveXTo(0, RollTime).Ease(Ease.OutBack);
    }

    private void Throw(WinningStreakLoad load, int number)
    {
        var look = load.Kind == ItemType.RocketH && Dice.Range(0, 2) != 0 ? "RocketV" : load.Look;
        var from = GameManager.Instance.FXParent.ToLocal(load.Object.Position);
        load.Object.SetActive(false);
        // The cart jumps a little as it gets lighter.
        Body.LocalScale = new Vector2(1.12f, 0.84f);
        Body.ScaleTo(1, ThrowEvery * 1.5f).Ease(Ease.OutBack);
        AudioPlayManager.PlaySFX2D(AudioKey.Remaining_move_throw);
        AudioPlayManager.PlayNote(AudioKey.UI_star_collect, number);
        if (ThrownPiece.Throw(Flight + look, from, () => inAir--)) inAir++;
    }
}
