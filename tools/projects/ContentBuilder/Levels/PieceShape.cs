namespace ContentBuilder;

/// <summary>The cells that one piece of a kind covers.</summary>
internal enum PieceShape
{
    One,
    /// <summary>2 x 2.</summary>
    Square,
    /// <summary>3 x 3.</summary>
    Block,
    /// <summary>A straight line of two or more.</summary>
    Line,
    /// <summary>Exactly two: head and tail.</summary>
    Pair,
    /// <summary>Any cells; those with the same sign belong together.</summary>
    Cluster
}
