using System.Diagnostics;

namespace Desktop;

/// <summary>Keeps a player's progress to one game at a time: two would write over each other.</summary>
internal sealed class ProgressLock : IDisposable
{
    /// <summary>Long enough for a game that was just closed to put everything away.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly FileStream file;

    private ProgressLock(FileStream file) => this.file = file;

    /// <exception cref="OptionException">Another game goes on with it, or it is another user's.</exception>
    public static ProgressLock Take(string folder)
    {
        var path = Path.Combine(folder, "InUse");
        var start = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                // The system lets go of it even when the game crashes.
                return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
            }
            catch (IOException) when (Stopwatch.GetElapsedTime(start) < Patience)
            {
                Thread.Sleep(50);
            }
            catch (IOException)
            {
                throw new OptionException($"the progress in {folder} is being played in another window");
            }
            catch (UnauthorizedAccessException)
            {
                throw new OptionException($"{path} cannot be written; it may belong to another user");
            }
        }
    }

    public void Dispose() => file.Dispose();
}
