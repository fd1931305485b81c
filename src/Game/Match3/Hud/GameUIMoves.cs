namespace Game;

/// <summary>Moves that were paid for or given: the player has them at once, and sees each of them arrive.</summary>
public sealed class GameUIMoves : LevelComponent<GameUIMoves>
{
    private const string MoveToken = "Scenes/Game/GameFX/RemainingMoves/RemainingMoves";

    /// <summary>Until the window that offered them is gone, and between two of them.</summary>
    private const float GiftTime = 0.45f, TokenInterval = 0.12f;

    private const float FlightTime = 0.55f, TokenScale = 1.6f;

    /// <summary>How far a token swings out to the side.</summary>
    private const float Swing = 2.6f;

    /// <summary>The picture of the offer, at its place in the window.</summary>
    public AddMoveIcon MovesGift = null!;

    /// <summary>The player has them, the counter doesn't show them yet.</summary>
    public int MovesInAir { get; private set; }

    public void ReceiveMoves(int count)
    {
        MovesInAir += count;
        GameUI.Instance.Move += count;
        Run(HandOut(count));
    }

    private Steps HandOut(int count)
    {
        while (GameManager.Instance.IsItemsParentMoving) yield return Wait.Frame;
        var gift = MovesGift.Object;
        MovesGift.InitData(count);
        gift.SetActive(true);
        var size = gift.LocalScale;
        gift.ScaleTo(size.X * 1.25f, GiftTime).Ease(Ease.OutBack);
        yield return GiftTime;
        // Whoever paid with money is thanked first.
        while (UIManager.GetNormalUICount() > 0) yield return Wait.Frame;
        gift.ScaleTo(0, count * TokenInterval).Ease(Ease.InQuad);
        for (var number = 1; number <= count; number++)
        {
            Run(FlyToCounter(number));
            yield return TokenInterval;
        }
        gift.SetActive(false);
        gift.LocalScale = size;
    }

    private Steps FlyToCounter(int number)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Remaining_move_throw);
        var token = SceneObjectPool.GetPoolObject(MoveToken, GameManager.Instance.FXParent);
        var (start, end) = (MovesGift.Object.Position, GameUI.Instance.GetMoveVec());
        var side = new Vector2(number % 2 == 0 ? Swing : -Swing, 0);
        token.Object.Position = start;
        token.Object.LocalScale = new Vector2(TokenScale);
        yield return Wait.For(token.Object.MoveCurvedTo(end, start + side, end + side / 2, FlightTime).Ease(Ease.InQuad));
        SceneObjectPool.DestroyPoolObject(token);
        MovesInAir--;
        GameUI.Instance.RefreshMoveTxt();
        AudioPlayManager.PlayNote(AudioKey.UI_star_collect, number);
        if (MovesInAir == 0) GameUI.Instance.RolePlayAni(GameRoleAni.AniRoleSatisfied);
    }
}
