/*
 * Finds by reflection which steps a component's class overrides and keeps the answer per type, so
 * that Loop.SetRunning lists a component only for steps it has.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which per-frame steps a component class overrides, found once a class.</summary>
internal sealed class ComponentSteps
{
    private static readonly ConcurrentDictionary<Type, ComponentSteps> Known = new();

    public bool HasFrame { get; }
    public bool HasLateFrame { get; }
    public bool HasFixedFrame { get; }
    public bool HasStarted { get; }

    private ComponentSteps(Type type)
    {
        HasFrame = Overrides(type, nameof(Component.Frame));
        HasLateFrame = Overrides(type, nameof(Component.LateFrame));
        HasFixedFrame = Overrides(type, nameof(Component.FixedFrame));
        HasStarted = Overrides(type, nameof(Component.Started));
    }

    /// <summary>
    /// Threads that race may each build an entry, but all get the one stored.
    /// </summary>
    public static ComponentSteps Of(Type type) => Known.GetOrAdd(type, static t => new ComponentSteps(t));

    /// <summary>
    /// The lookup returns the most derived version, so an override inherited from a class in
    /// between counts too; an untouched step still names Component as its declaring type.
    /// </summary>
    private static bool Overrides(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)!
            .DeclaringType != typeof(Component);
}
