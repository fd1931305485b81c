namespace Game;

/// <summary>What a paper plane sets off where it arrives: a hit on one cell, or the special piece that it carries.</summary>
public enum PlaneTargetType
{
    Single, Area, Row, Column
}
