using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Who plays on this computer: an id that others may know, and a token that proves it. Both lie apart from the progress.</summary>
public sealed record LocalAccount(string UserId, string Token, bool IsNew = false)
{
    private const int IdLength = 9;
    private const string Signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    private static string FilePath => Path.Combine(Outside.Current.AccountFolder, "account.txt");

    /// <summary>The account of this computer, or a new one, which is still to be saved. An id whose token is lost would open nothing.</summary>
    public static LocalAccount Open()
    {
        try
        {
            if (File.Exists(FilePath) && File.ReadAllLines(FilePath) is [{ Length: > 0 } id, { Length: > 0 } token]) return new(id, token);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The account can't be read, so another one takes its place: {error.Message}");
        }
        return new(RandomNumberGenerator.GetString(Signs, IdLength), Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)), IsNew: true);
    }

    /// <summary>Makes this the account of the next start. One that was there before stays beside it: it may open what the server keeps.</summary>
    public void Save()
    {
        Directory.CreateDirectory(Outside.Current.AccountFolder);
        SafeFile.Write(FilePath, Encoding.UTF8.GetBytes($"{UserId}\n{Token}\n"), oldTo: File.Exists(FilePath) ? FilePath + ".old" : null);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(FilePath, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }
}
