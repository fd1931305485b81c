namespace Game;

/// <summary>A goal that players know by its picture.</summary>
public sealed class HasPictureAttribute() : NamesAttribute($"sprite {GoalPicture.Prefix}* for")
{
    /// <summary>Each monster has a picture of its own.</summary>
    public override bool IsThere(string name) => name is nameof(GoalType.None) or nameof(GoalType.Monster) || GoalPicture.Exists(name);
}
