/*
 * Receives the arguments stored with a timer.
 */
namespace Game;

/// <summary>
/// TimerEvent.Call logs what it throws.
/// </summary>
public delegate void TimerCallBack(params object?[] args);
