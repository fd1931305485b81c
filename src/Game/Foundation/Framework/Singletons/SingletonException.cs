namespace Game;

/// <summary>Someone constructed a second object of a class of which there is one.</summary>
public sealed class SingletonException(string message) : Exception(message);
