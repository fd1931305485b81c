using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A field, property or event of a component, as templates reach it by name.</summary>
internal sealed class Member
{
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    private static readonly ConcurrentDictionary<(Type, string), Member?> Known = new();

    private readonly MemberInfo info;
    private readonly Type type;

    private Member(MemberInfo info, Type type)
    {
        this.info = info;
        this.type = type;
    }

    /// <summary>True when the value is the name of an object or handler rather than a value of its own.</summary>
    public bool IsWiring => info is EventInfo || !Values.CanRead(type);

    public static Member? Find(Type owner, string name) => Known.GetOrAdd((owner, name), static key => Look(key.Item1, key.Item2));

    public void Set(Component component, string text) => SetValue(component, Values.Read(type, text));

    /// <summary>Leads an event to its handler, or a field to the named object nearby.</summary>
    public void Wire(Component component, string text)
    {
        if (info is EventInfo happening)
        {
            happening.AddEventHandler(component, Handler.Find(component, happening.EventHandlerType!, text));
            return;
        }
        for (var at = component.Object; at is not null; at = at.Parent)
        {
            if ((at.Name == text ? at : at.FindDeep(text)) is not { } found) continue;
            SetValue(component, PartOf(found, type));
            return;
        }
        throw new ArgumentException($"there is no object \"{text}\"");
    }

    /// <summary>Gives a named object to the nearest component above that has a field of that name.</summary>
    public static void BindNamed(SceneObject obj, SceneObject? outermost = null)
    {
        for (var at = obj.Parent; at is not null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (Find(component.GetType(), obj.Name) is not { info: FieldInfo } member || Values.CanRead(member.type)) continue;
                member.Bind(component, obj);
                return;
            }
            if (at == outermost) return;
        }
    }

    // A field that is a list collects all objects of its name, in the order of the file.
    private void Bind(Component component, SceneObject obj)
    {
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var list = (IList?)GetValue(component) ?? (IList)Activator.CreateInstance(type)!;
            list.Add(PartOf(obj, type.GetGenericArguments()[0]));
            SetValue(component, list);
            return;
        }
        SetValue(component, PartOf(obj, type));
    }

    private static object PartOf(SceneObject obj, Type wanted)
    {
        if (wanted == typeof(SceneObject)) return obj;
        if (wanted == typeof(RectTransform)) return obj.Rect ?? throw new ArgumentException($"\"{obj.Name}\" is no part of the interface");
        foreach (var component in obj.Components)
            if (wanted.IsInstanceOfType(component)) return component;
        throw new ArgumentException($"\"{obj.Name}\" has no {wanted.Name}");
    }

    private object? GetValue(Component component) =>
        info is FieldInfo field ? field.GetValue(component) : ((PropertyInfo)info).GetValue(component);

    private void SetValue(Component component, object? value)
    {
        if (info is FieldInfo field) field.SetValue(component, value);
        else ((PropertyInfo)info).SetValue(component, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private static Member? Look(Type owner, string name)
    {
        if (owner.GetEvent(name, Public) is { } happening) return new Member(happening, happening.EventHandlerType!);
        if (owner.GetField(name, Public) is { } field) return new Member(field, field.FieldType);
        if (owner.GetProperty(name, Public) is { SetMethod.IsPublic: true } property) return new Member(property, property.PropertyType);
        return null;
    }
}
