namespace Game;

/// <summary>
/// What a saved text stands for, read only once, and again when the text has changed elsewhere, as when the player's record comes back
/// from the server. Whoever changes the value has to save it in the same go.
/// </summary>
public sealed class Parsed<T>(Saved<string> saved, Func<string, T> read, Func<T, string> write) where T : class
{
    private string? text;
    private T? value;

    public T Value
    {
        get
        {
            var now = saved.Value;
            if (value is null || !ReferenceEquals(now, text)) (value, text) = (read(now), now);
            return value;
        }
    }

    public void Save()
    {
        saved.Value = write(Value);
        text = saved.Value;
    }
}
