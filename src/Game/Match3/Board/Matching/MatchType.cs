namespace Game;

/// <summary>The colour by which a piece matches.</summary>
public enum MatchType
{
    None, Red, Yellow, Blue, Green, Pink
}
