/*
 * Turns text into AES-CBC bytes and back, as UTF-8. Both directions get their cipher from Create,
 * which reads key and start value from the AppContext settings at each call, so a file can only be
 * read under the settings that wrote it.
 */
using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Enciphers and deciphers level files. The key belongs to the build: the game's own files are plain and need none.</summary>
public static class ResourceSet
{
    public const string KeySetting = "LevelFiles.Key";
    public const string StartSetting = "LevelFiles.Start";

    public static string AesDecrypt(byte[] bytes)
    {
        using var aes = Create();
        return Encoding.UTF8.GetString(aes.DecryptCbc(bytes, aes.IV));
    }

    public static byte[] AesEncryption(string text)
    {
        using var aes = Create();
        return aes.EncryptCbc(Encoding.UTF8.GetBytes(text), aes.IV);
    }

    /// <summary>
    /// The caller has to dispose the result. The lengths are checked before Aes.Create, so a bad
    /// setting leaves nothing to dispose.
    /// </summary>
    private static Aes Create()
    {
        var key = Setting(KeySetting);
        var start = Setting(StartSetting);
        if (key.Length is not (16 or 24 or 32)) throw new InvalidOperationException($"{KeySetting} has {key.Length} signs; enciphered level files need 16, 24 or 32.");
        // The start value fills one AES block, 16 bytes whatever the key's length.
        if (start.Length != 16) throw new InvalidOperationException($"{StartSetting} has {start.Length} signs; enciphered level files need 16.");
        var aes = Aes.Create();
        aes.Key = key;
        aes.IV = start;
        return aes;
    }

    private static byte[] Setting(string name) => Encoding.ASCII.GetBytes(AppContext.GetData(name) as string ?? "");
}
