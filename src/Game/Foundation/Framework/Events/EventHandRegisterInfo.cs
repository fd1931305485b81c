namespace Game;

/// <summary>Remembers a handler of <see cref="GlobalEvent"/>, so that its owner can take it back.</summary>
public readonly record struct EventHandRegisterInfo(Enum Key, EventHandle Handle)
{
    public void RemoveListener() => GlobalEvent.RemoveEvent(Key, Handle);
}
