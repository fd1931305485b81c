using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Who plays on this computer: an id that others may know, and a token that proves it. Both lie apart from the progress.</summary>
public sealed partial record LocalAccount(string UserId, string Token)
{
    private const int IdLength = 9, TokenBytes = 32, CheckLength = 16;

    private static string FilePath => Path.Combine(Outside.Current.AccountFolder, "account.txt");
    private static string CopyPath => Path.Combine(Outside.Current.AccountFolder, "Kept", "account.txt");

    /// <summary>Nobody has played here before, as far as the files tell.</summary>
    public bool IsNew { get; private init; }

    /// <summary>There was another account, of which neither the file nor its copy can be read.</summary>
    public bool IsOldLost { get; private init; }

    /// <summary>The file and its copy both hold it.</summary>
    public bool IsKept { get; private init; }

    /// <summary>A line that no damaged account has.</summary>
    private string Check => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{UserId}\n{Token}")))[..CheckLength];

    /// <summary>The account of this computer, or a new one, which is still to be saved. An id whose token is lost would open nothing.</summary>
    public static LocalAccount Open()
    {
        var (file, copy) = (Read(FilePath), Read(CopyPath));
        if ((file ?? ReadUnchecked() ?? copy) is { } known) return known with { IsKept = file is not null && file == copy };
        return new(RandomNumberGenerator.GetString(StaticFuns.IdSigns, IdLength), Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(TokenBytes)))
        {
            IsNew = true, IsOldLost = File.Exists(FilePath) || File.Exists(CopyPath)
        };
    }

    /// <summary>Makes this the account of the next start. Another one that was there before stays beside it: it may open what the server keeps.</summary>
    public void Save()
    {
        // Otherwise a file that can't be read was only damaged, and is replaced by what the other one holds.
        var isOldLost = Open().Check != Check;
        foreach (var path in new[] { FilePath, CopyPath })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var isOther = Read(path) is { } old ? old.Check != Check : isOldLost && File.Exists(path);
            SafeFile.Write(path, Encoding.UTF8.GetBytes($"{UserId}\n{Token}\n{Check}\n"), oldTo: isOther ? NameForOld(path) : null, isSecret: true);
        }
    }

    /// <summary>The name of a file that holds the same id and token, or that isn't there yet.</summary>
    private static string NameForOld(string path)
    {
        var (old, name) = (ReadLines(path).Take(2), FilePath + ".old");
        for (var number = 2; File.Exists(name) && !ReadLines(name).Take(2).SequenceEqual(old); number++) name = $"{FilePath}.old{number}";
        return name;
    }

    private static LocalAccount? Read(string path) => ReadLines(path) is [var id, var token, var check] && new LocalAccount(id, token) is var account && account.Check == check ? account : null;

    /// <summary>Older versions wrote no check. What they wrote can only be told by its form.</summary>
    private static LocalAccount? ReadUnchecked() => ReadLines(FilePath) is [var id, var token] && Written().IsMatch($"{id}\n{token}") ? new(id, token) : null;

    private static string[] ReadLines(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllLines(path) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The account can't be read: {error.Message}");
            return [];
        }
    }

    [GeneratedRegex(@"^[A-Za-z0-9]{9}\n[0-9a-f]{64}\z")] private static partial Regex Written();
}
