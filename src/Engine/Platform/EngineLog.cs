namespace Engine;

public enum LogKind { Info, Warning, Error, Exception }

/// <summary>Every message of the engine and the game, from whatever thread. Listeners write files or fail tests.</summary>
public static class EngineLog
{
    public static event Action<LogKind, string, string>? Written;

    static EngineLog() => Statics.OnReset(static () =>
    {
        Written = null;
        Enabled = true;
    });

    /// <summary>False silences everything.</summary>
    public static bool Enabled { get; set; } = true;

    public static void Info(string text) => Write(LogKind.Info, text, "");
    public static void Warning(string text) => Write(LogKind.Warning, text, "");
    public static void Error(string text) => Write(LogKind.Error, text, Environment.StackTrace);

    public static void Exception(Exception error, object? at = null) =>
        Write(LogKind.Exception, at is null ? $"{error.GetType().Name}: {error.Message}" : $"{at}: {error.GetType().Name}: {error.Message}", error.StackTrace ?? "");

    /// <summary>Prints errors. It listens by itself as long as nobody else does.</summary>
    public static void ToTerminal(LogKind kind, string text, string stack)
    {
        if (kind >= LogKind.Error) Console.Error.WriteLine(kind == LogKind.Exception ? $"{text}\n{stack}" : text);
    }

    private static void Write(LogKind kind, string text, string stack)
    {
        if (!Enabled) return;
        (Written ?? ToTerminal)(kind, text, stack);
    }
}
