namespace Game;

/// <summary>A mouse: it falls and is swapped as plain pieces are.</summary>
public sealed class MouseItem() : HomeboundItem(ItemType.Bird, "MouseItem/MouseItemObj")
{
    /// <summary>A cover may have been the last thing in its way.</summary>
    public override void NextMove() => CheckArriveEnd(false);

    protected override void PlayHome() => AudioPlayManager.PlaySFX2D(Dice.Range(0, 2) == 0 ? AudioKey.Bird_collect1 : AudioKey.Bird_collect2);
}
