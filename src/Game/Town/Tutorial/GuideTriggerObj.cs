namespace Game;

/// <summary>What ends a step of the tutorial, written as "Harvest" or, with a value, as "Built#Building_200".</summary>
public sealed record GuideTriggerObj(DoEventsKey Trigger, string Value)
{
    public GuideTriggerObj(string text) : this(Read(text.Split('#')[0]), text.Contains('#') ? text[(text.IndexOf('#') + 1)..] : "") { }

    [RowOf<BuildingListsRow>] public string Building => Trigger == DoEventsKey.Built ? Value : "";

    private static DoEventsKey Read(string name) => Enum.TryParse<DoEventsKey>(name, out var key) ? key : throw new FormatException($"there is no event {name}");
}
