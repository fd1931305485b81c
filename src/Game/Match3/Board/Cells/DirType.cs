namespace Game;

/// <summary>The direction of a step on the board, whose rows count upwards.</summary>
public enum DirType
{
    None, BottomToTop, TopToBottom, RightToLeft, LeftToRight, LeftToUp, LeftToDown, RightToUp, RightToDown
}
