namespace Desktop;

/// <summary>The command line asks for something impossible; the message is one line for the player.</summary>
internal sealed class OptionException(string message) : Exception(message);
