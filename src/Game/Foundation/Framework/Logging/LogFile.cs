using System.Buffers;

namespace Game;

/// <summary>The log of one run. Messages may come from any thread; each stays whole.</summary>
internal sealed class LogFile : IDisposable
{
    private static readonly string Rule = new('-', 117);

    // Not those of this computer: a folder may be carried to another.
    private static readonly SearchValues<char> NotInNames = SearchValues.Create("<>:\"/\\|?*");

    private readonly Lock writing = new();
    private readonly StreamWriter writer;
    private bool isClosed;

    public LogFile(string folder)
    {
        Directory.CreateDirectory(folder);
        writer = new StreamWriter(Path.Combine(folder, FileName())) { AutoFlush = true };
    }

    public void Write(LogKind kind, string text, string stack)
    {
        lock (writing)
        {
            if (isClosed) return;
            try
            {
                var entry = $"{Outside.Current.Now:G}\t{text}";
                writer.WriteLine(kind >= LogKind.Error ? $"{Rule}{writer.NewLine}{entry}\n{writer.NewLine}{stack}{writer.NewLine}{Rule}" : entry);
            }
            catch (IOException)
            {
                // The disk is full. The game goes on without this entry.
            }
        }
    }

    public void Dispose()
    {
        lock (writing)
        {
            isClosed = true;
            try
            {
                writer.Dispose();
            }
            catch (IOException)
            {
                // It still held the entry that didn't fit on the disk.
            }
        }
    }

    private static string FileName()
    {
        var now = Outside.Current.Now;
        var name = $"{ApplicationManager.Name}_Android_{Outside.Current.DeviceName}_{now.Year}{now.Month}{now.Day}#{now.Hour}_{now.Minute}_{now.Second}.txt";
        return string.Concat(name.Select(sign => NotInNames.Contains(sign) || char.IsControl(sign) ? '_' : sign));
    }
}
