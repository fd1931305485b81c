/*
 * Turns handler text from a template into a delegate for an event. Find splits the text, walks up
 * from the source for a component with that method, and Connect binds the two. All of this happens
 * at wiring time, so a bad name, bracket or argument throws then, not when the event fires.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// Finds the method that a template names for an event: "OnClickQuit", "OnClickTab(2)" or "OnBuy(this)".
/// "this" is the nearest component, from the element upwards, that the method takes: a button hands over its row.
/// </summary>
internal static class Handler
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static Delegate Find(Component source, Type happening, string text)
    {
        var (name, argument) = Split(text);
        // The nearest method of that name wins even if its parameters don't fit; Connect then
        // throws instead of searching further up.
        foreach (var component in Above(source))
            if (component != source && component.GetType().GetMethod(name, Any) is { } method)
                return Connect(source, happening, component, method, argument);
        throw new ArgumentException($"no component above has a handler \"{name}\"");
    }

    private static Delegate Connect(Component source, Type happening, Component target, MethodInfo method, string? argument)
    {
        if (argument is null)
        {
            // With false, a signature that doesn't match gives null, which becomes the clearer
            // exception.
            return Delegate.CreateDelegate(happening, target, method, false)
                   ?? throw new ArgumentException($"the handler \"{method.Name}\" takes other arguments");
        }
        if (happening != typeof(Action)) throw new ArgumentException("this event brings its own argument");
        if (method.GetParameters() is not [{ ParameterType: var type }]) throw new ArgumentException($"the handler \"{method.Name}\" must take one argument");
        // Read once here: every later call passes this same value.
        object?[] values = [argument == "this" ? Part(source, type) : Values.Read(type, argument)];
        // Without this flag, an exception from the handler would arrive wrapped in a
        // TargetInvocationException.
        return new Action(() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, values, null));
    }

    /// <summary>
    /// Unlike in Find, the source itself may match.
    /// </summary>
    private static object Part(Component source, Type type) =>
        type == typeof(SceneObject) ? source.Object
        : Above(source).FirstOrDefault(type.IsInstanceOfType) ?? throw new ArgumentException($"neither this element nor one above has a {type.Name}");

    private static IEnumerable<Component> Above(Component source)
    {
        for (var at = source.Object; at is not null; at = at.Parent)
            foreach (var component in at.Components) yield return component;
    }

    private static (string Name, string? Argument) Split(string text)
    {
        var open = text.IndexOf('(');
        if (open < 0) return (text, null);
        if (!text.EndsWith(')')) throw new ArgumentException("a bracket is missing");
        // "OnClickTab(2)" has its bracket at 10, giving "OnClickTab" and "2"; "OnBuy()" gives an
        // empty argument, not null.
        return (text[..open], text[(open + 1)..^1]);
    }
}
