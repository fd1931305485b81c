namespace Game;

/// <summary>A click on a part of a window, found by names instead of by the button itself.</summary>
public sealed record InputUIOnClickEvent(string UIName, string ComponentName, string? Parm)
{
    public string EventKey { get; } = GetEventKey(UIName, ComponentName, Parm);

    public static string GetEventKey(string uiName, string componentName, string? parm) => $"{uiName}.{componentName}.{parm}.Click";
}
