using System.Security.Cryptography;

namespace Game;

/// <summary>Who plays on this computer: an id that others may know, and a token that proves it. Both lie apart from the progress.</summary>
public sealed record LocalAccount(string UserId, string Token, bool IsNew = false)
{
    private const int IdLength = 9;
    private const string Signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    private static string FilePath => Path.Combine(Outside.Current.AccountFolder, "account.txt");

    /// <summary>The account of this computer, made at the first start. An id whose token is lost would open nothing, so both are replaced.</summary>
    public static LocalAccount Open()
    {
        if (File.Exists(FilePath) && File.ReadAllLines(FilePath) is [{ Length: > 0 } id, { Length: > 0 } token]) return new(id, token);
        var account = new LocalAccount(
            RandomNumberGenerator.GetString(Signs, IdLength), Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)), IsNew: true);
        account.Save();
        return account;
    }

    /// <summary>Makes this the account of the next start.</summary>
    public void Save()
    {
        Directory.CreateDirectory(Outside.Current.AccountFolder);
        SafeFile.Write(FilePath, $"{UserId}\n{Token}\n");
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(FilePath, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }
}
