namespace Game;

/// <summary>Hears the messages of one type.</summary>
public delegate void EventHandle<T>(T message, params object?[] args);
