namespace Game;

/// <summary>The way in which a piece is swapped.</summary>
public enum SwapType
{
    None, BottomToTop, TopToBottom, RightToLeft, LeftToRight
}
