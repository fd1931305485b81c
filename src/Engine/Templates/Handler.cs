using System.Reflection;

namespace Engine;

/// <summary>Finds the method that a template names for an event: "OnClickQuit", "OnClickTab(2)" or "OnClickRow(this)".</summary>
internal static class Handler
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static Delegate Find(Component source, Type happening, string text)
    {
        var (name, argument) = Split(text);
        for (var at = source.Object; at is not null; at = at.Parent)
            foreach (var component in at.Components)
                if (component != source && component.GetType().GetMethod(name, Any) is { } method)
                    return Connect(source, happening, component, method, argument);
        throw new ArgumentException($"no component above has a handler \"{name}\"");
    }

    private static Delegate Connect(Component source, Type happening, Component target, MethodInfo method, string? argument)
    {
        if (argument is null)
        {
            return Delegate.CreateDelegate(happening, target, method, false)
                   ?? throw new ArgumentException($"the handler \"{method.Name}\" takes other arguments");
        }
        if (happening != typeof(Action)) throw new ArgumentException("this event brings its own argument");
        if (method.GetParameters() is not [{ ParameterType: var type }]) throw new ArgumentException($"the handler \"{method.Name}\" must take one argument");
        object?[] values = [argument == "this" ? Part(source, type) : Values.Read(type, argument)];
        return new Action(() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, values, null));
    }

    private static object Part(Component source, Type type) =>
        type == typeof(SceneObject) ? source.Object
        : source.Object.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw new ArgumentException($"this element has no {type.Name}");

    private static (string Name, string? Argument) Split(string text)
    {
        var open = text.IndexOf('(');
        if (open < 0) return (text, null);
        if (!text.EndsWith(')')) throw new ArgumentException("a bracket is missing");
        return (text[..open], text[(open + 1)..^1]);
    }
}
