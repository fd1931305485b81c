using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Where a game server is, and the keys with which it is spoken to.</summary>
public sealed class ServerAccess
{
    private readonly string publicKey;
    private readonly byte[] aesKey;
    private readonly byte[] aesIV;

    private ServerAccess(string address, string publicKey, byte[] aesKey, byte[] aesIV)
    {
        (Address, this.publicKey, this.aesKey, this.aesIV) = (address, publicKey, aesKey, aesIV);
    }

    /// <summary>The names of the functions follow right after it.</summary>
    public string Address { get; }

    /// <summary>Reads the JSON object with which a server describes itself: "address", "publicKey", "replyKey", "replyIV".</summary>
    /// <exception cref="FormatException">Something is missing or wrong.</exception>
    /// <exception cref="NotSupportedException">The server is elsewhere and doesn't speak https.</exception>
    public static ServerAccess Parse(string description)
    {
        try
        {
            var members = JsonNode.Parse(description)!;
            var address = new Uri((string)members["address"]!);
            // Others could listen on the way, unless it doesn't leave this computer.
            if (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback) throw new NotSupportedException($"{address} lacks https.");
            var publicKey = (string)members["publicKey"]!;
            using (ReadKey(publicKey)) { }
            return new ServerAccess(address.AbsoluteUri, publicKey, Bytes("replyKey", 32), Bytes("replyIV", 16));

            byte[] Bytes(string member, int length) =>
                Convert.FromBase64String((string)members[member]!) is { } bytes && bytes.Length == length
                    ? bytes
                    : throw new FormatException($"{member} has a wrong length.");
        }
        catch (Exception error) when (error is not (FormatException or NotSupportedException))
        {
            throw new FormatException("This describes no game server.", error);
        }
    }

    /// <summary>The body of a call: a fresh key that only the server can unwrap, and the text under that key.</summary>
    public byte[] EncryptData(string text)
    {
        using var rsa = ReadKey(publicKey);
        using var aes = Aes.Create();
        var key = Wrap(rsa, aes.Key);
        var start = Wrap(rsa, aes.IV);
        var lengths = new byte[8];
        BinaryPrimitives.WriteInt32BigEndian(lengths, key.Length);
        BinaryPrimitives.WriteInt32BigEndian(lengths.AsSpan(4), start.Length);
        return [.. lengths, .. key, .. start, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(text), aes.IV)];
    }

    /// <summary>The text of an answer that came as hexadecimal digits.</summary>
    public string DecryptData(string digits)
    {
        using var aes = Aes.Create();
        aes.Key = aesKey;
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromHexString(digits), aesIV));
    }

    // What is wrapped is the Base64 of the bytes, not the bytes themselves.
    private static byte[] Wrap(RSA rsa, byte[] value) =>
        rsa.Encrypt(Encoding.ASCII.GetBytes(Convert.ToBase64String(value)), RSAEncryptionPadding.OaepSHA1);

    private static RSA ReadKey(string pem)
    {
        var rsa = RSA.Create();
        rsa.ImportFromPem(pem);
        return rsa;
    }
}
