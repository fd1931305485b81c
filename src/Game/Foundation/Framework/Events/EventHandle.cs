/*
 * Receives an event's arguments; GlobalEvent hands each handler the same array.
 */
namespace Game;

public delegate void EventHandle(params object?[] args);
