namespace Engine;

/// <summary>The desktop cannot show the game; the message is one line for the player.</summary>
public sealed class DesktopException(string message) : Exception(message);
