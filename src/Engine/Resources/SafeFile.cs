using System.Text;

namespace Engine;

/// <summary>Writes files so that a crash leaves either the old or the new one, never half of it.</summary>
public static class SafeFile
{
    /// <summary>
    /// Replaces a file. Waiting for the disk, which may take longer than a frame, also guards against a power cut; a killed game
    /// loses nothing without it. The old file can stay under another name.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool waitForDisk = true, string? oldTo = null)
    {
        var unfinished = path + ".new";
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, 1))
        {
            file.Write(content);
            file.Flush(waitForDisk);
        }
        if (oldTo is null) File.Move(unfinished, path, overwrite: true);
        else File.Replace(unfinished, path, oldTo);
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));
}
