namespace Game;

/// <summary>A move that the player could make.</summary>
/// <param name="PatternType">The shape that the move makes, or a combo of two special pieces side by side.</param>
/// <param name="ShapePoints">Where that shape would lie; for a combo the two pieces.</param>
/// <param name="OutPoint">The cell of the shape into which the piece would go; null for a combo.</param>
/// <param name="InPoint">Where that piece is now; null for a combo.</param>
public sealed record SwapHintObj(PatternType PatternType, Point[] ShapePoints, Point? OutPoint, Point? InPoint);
