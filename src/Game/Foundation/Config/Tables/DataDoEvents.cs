/*
 * Names the events that DataGuides refers to by number in the triggers of its steps.
 */
namespace Game;

/// <summary>What can happen that a lesson waits for.</summary>
public sealed class DataDoEvents : ConfigTable<DataDoEvents, DoEventsKey, DoEventsType>;

/// <summary>
/// Event_101 has the value 0, so a value plus 101 gives the number in the name.
/// </summary>
public enum DoEventsKey
{
    Event_101, Event_102, Event_103, Event_104, Event_105, Event_106, Event_107, Event_108, Event_109, Event_110, Event_111, Event_112,
    Event_113, Event_114, Event_115, Event_116, Event_117, Event_118, Event_119, Event_120, Event_121, Event_122, Event_123, Event_124,
    Event_125, Event_126, Event_127
}

public enum DoEventsType { ID }
