namespace Game;

/// <summary>Something that happens, as a table names it: "Harvest" or, with a value, "Built#Building_200".</summary>
public abstract record TriggerObj<T>(T Trigger, string Value) where T : struct, Enum
{
    protected TriggerObj(string text) : this(Read(text.Split('#')[0]), text.Split('#', 2) is [_, var value] ? value : "") { }

    private static T Read(string name) => Enum.TryParse<T>(name, out var key) && Enum.IsDefined(key) ? key : throw new FormatException($"there is no event {name}");
}
