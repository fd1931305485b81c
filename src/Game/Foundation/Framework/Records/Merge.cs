namespace Game;

/// <summary>Ways in which a value here and the server's become one. Without any of them the server's holds.</summary>
public static class Merge
{
    /// <summary>The server only hears of the value.</summary>
    public static T Ours<T>(T here, T there) => here;

    /// <summary>For what can only get longer or more.</summary>
    public static int Latest(int here, int there) => Math.Max(here, there);

    /// <summary>An empty text or 0 changes nothing.</summary>
    public static T UnlessEmpty<T>(T here, T there) => there is "" or 0 ? here : there;

    /// <summary>The server's value, but never a smaller one than this.</summary>
    public static Func<int, int, int> AtLeast(int least) => (_, there) => Math.Max(least, there);
}
