namespace Game;

/// <summary>Calls those whose mistakes must stay their own.</summary>
public static class Guarded
{
    /// <summary>Tells each handler in turn. One that fails is logged, and keeps neither the others nor the caller from going on.</summary>
    public static void Call<T>(Action<T>? handlers, T about)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(about);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, about);
            }
        }
    }
}
