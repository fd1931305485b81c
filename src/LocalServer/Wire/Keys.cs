using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The keys of the wire: one pair for what players send, one shared key for the answers. Made when the server first starts.</summary>
internal sealed class Keys
{
    private const int LengthsSize = 8;

    private readonly RSA own = RSA.Create(2048);
    private readonly Aes replies = Aes.Create();

    /// <summary>Reads the keys of a folder, which only its owner can, or makes them.</summary>
    public static Keys Open(string folder)
    {
        var path = Path.Combine(folder, "keys.txt");
        var keys = new Keys();
        if (File.Exists(path) && keys.TryRead(File.ReadAllLines(path))) return keys;

        var unfinished = path + ".new";
        File.Delete(unfinished);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new StreamWriter(unfinished, options))
        {
            file.WriteLine(Convert.ToBase64String(keys.own.ExportPkcs8PrivateKey()));
            file.WriteLine(Convert.ToBase64String(keys.replies.Key));
            file.WriteLine(Convert.ToBase64String(keys.replies.IV));
        }
        File.Move(unfinished, path, overwrite: true);
        return keys;
    }

    /// <summary>All that the game needs to speak with this server, as one line of JSON.</summary>
    public string Describe(string address) => new JsonObject
    {
        ["address"] = address,
        ["publicKey"] = own.ExportSubjectPublicKeyInfoPem(),
        ["replyKey"] = Convert.ToBase64String(replies.Key),
        ["replyIV"] = Convert.ToBase64String(replies.IV),
    }.ToJsonString();

    /// <summary>
    /// Opens the body of a call: the lengths of two wrapped texts, the texts, which are the Base64 of a key and its start value, and
    /// the message under that key.
    /// </summary>
    /// <exception cref="CryptographicException">It was not enciphered for this server.</exception>
    public byte[] Decipher(ReadOnlySpan<byte> body)
    {
        if (body.Length < LengthsSize) throw new CryptographicException("The body is cut off.");
        var keyLength = BinaryPrimitives.ReadUInt32BigEndian(body);
        var startLength = BinaryPrimitives.ReadUInt32BigEndian(body[4..]);
        var rest = body[LengthsSize..];
        if ((long)keyLength + startLength > rest.Length) throw new CryptographicException("The body is cut off.");
        using var aes = Aes.Create();
        aes.Key = Unwrap(rest[..(int)keyLength], 32);
        return aes.DecryptCbc(rest[(int)(keyLength + startLength)..], Unwrap(rest.Slice((int)keyLength, (int)startLength), 16));
    }

    /// <summary>The answer as the wire has it: JSON with the hexadecimal digits of the enciphered text.</summary>
    public string Encipher(string text) =>
        $$"""{"encryptedData":"{{Convert.ToHexStringLower(replies.EncryptCbc(Encoding.UTF8.GetBytes(text), replies.IV))}}"}""";

    private bool TryRead(string[] lines)
    {
        try
        {
            if (lines is not [var pair, var key, var start]) return false;
            own.ImportPkcs8PrivateKey(Convert.FromBase64String(pair), out _);
            (replies.Key, replies.IV) = (Convert.FromBase64String(key), Convert.FromBase64String(start));
            return true;
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return false;
        }
    }

    private byte[] Unwrap(ReadOnlySpan<byte> wrapped, int length)
    {
        var text = own.Decrypt(wrapped, RSAEncryptionPadding.OaepSHA1);
        var value = new byte[text.Length];
        return Convert.TryFromBase64String(Encoding.ASCII.GetString(text), value, out var written) && written == length
            ? value[..written]
            : throw new CryptographicException("The key has a wrong length.");
    }
}
