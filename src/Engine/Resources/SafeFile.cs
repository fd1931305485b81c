using System.Text;

namespace Engine;

/// <summary>Writes files so that a crash leaves either the old or the new one, never half of it.</summary>
public static class SafeFile
{
    /// <summary>
    /// Replaces a file. Waiting for the disk, which may take longer than a frame, also guards against a power cut; a killed game
    /// loses nothing without it. The old file can stay under another name.
    /// </summary>
    /// <param name="isSecret">Others who use the computer can't read it at any moment.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool waitForDisk = true, string? oldTo = null, bool isSecret = false)
    {
        var unfinished = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None, BufferSize = 0 };
        if (isSecret && !OperatingSystem.IsWindows())
        {
            // One that a crash has left would keep its rights.
            File.Delete(unfinished);
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }
        using (var file = new FileStream(unfinished, options))
        {
            file.Write(content);
            file.Flush(waitForDisk);
        }
        if (oldTo is null) File.Move(unfinished, path, overwrite: true);
        else File.Replace(unfinished, path, oldTo);
    }

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));
}
