namespace Game;

/// <summary>What ends a step of the tutorial.</summary>
public sealed record GuideTriggerObj : TriggerObj<DoEventsKey>
{
    public GuideTriggerObj(string text) : base(text) { }

    public GuideTriggerObj(DoEventsKey trigger, string value) : base(trigger, value) { }

    [RowOf<BuildingListsRow>] public string Building => Trigger == DoEventsKey.Built ? Value : "";
}
