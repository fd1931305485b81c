namespace Game;

/// <summary>The cart of a winning streak. Its template says what lies in it, in the order in which it is thrown.</summary>
public sealed class WinningStreakAnim : Component
{
    private const string Flight = "GameUI/WinningStreak/Flying";
    private const float Outside = -10, RollTime = 0.5f, ThrowEvery = 0.1f, WheelRadius = 0.43f;

    /// <summary>Between coming to a stop and the first throw.</summary>
    private const float Rest = 0.15f;

    public SceneObject Body = null!;
    public List<SceneObject> Wheels = [];
    public List<WinningStreakLoad> Loads = [];

    private int inAir;

    /// <summary>Rolls in and throws everything out. Ends when the last piece has landed.</summary>
    public Steps Deliver()
    {
        Object.Position = new Vector2(Outside, 0);
        // Boards of fights stand on their heads.
        Object.LocalScale = new Vector2(1, LevelDataManage.Instance.Upwards);
        AudioPlayManager.PlaySFX2D(AudioKey.Streak_cart);
        yield return Wait.For(Object.MoveXTo(0, RollTime).Ease(Ease.OutBack));
        yield return Rest;
        foreach (var load in Loads)
        {
            Throw(load);
            yield return ThrowEvery;
        }
        while (inAir > 0) yield return Wait.Frame;
    }

    public void Leave()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Streak_cart);
        Object.MoveXTo(-Outside, RollTime).Ease(Ease.InBack).OnComplete(() => Object.Destroy());
    }

    protected override void Frame()
    {
        foreach (var wheel in Wheels) wheel.Turn = float.RadiansToDegrees(-Object.Position.X / WheelRadius);
    }

    private void Throw(WinningStreakLoad load)
    {
        var look = load.Kind == ItemType.RocketH && Dice.Range(0, 2) != 0 ? "RocketV" : load.Look;
        var from = GameManager.Instance.FXParent.ToLocal(load.Object.Position);
        load.Object.SetActive(false);
        // The cart jumps a little as it gets lighter.
        Body.LocalScale = new Vector2(1.08f, 0.9f);
        Body.ScaleTo(1, ThrowEvery * 0.9f);
        AudioPlayManager.PlaySFX2D(AudioKey.Remaining_move_throw);
        if (ThrownPiece.Throw(Flight + look, from, () => inAir--)) inAir++;
    }
}
