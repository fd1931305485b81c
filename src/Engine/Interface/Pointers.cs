/*
 * Drops every event it is handed and never reports a focus.
 */
namespace Engine;

public static class Pointers
{
    internal static object? Focus => null;

    internal static void Handle(in InputEvent input) { }

    internal static void Step() { }
}
