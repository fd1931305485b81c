namespace Game;

/// <summary>The occasion of a talk.</summary>
public sealed record RoleTriggerObj : TriggerObj<RoleEventTrigger>
{
    public RoleTriggerObj(string text) : base(text) { }
}
