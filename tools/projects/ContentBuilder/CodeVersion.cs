using System.Reflection;
using System.Security.Cryptography;

namespace ContentBuilder;

/// <summary>Tells whether a baker's own code has changed since it baked: that code is embedded in this assembly.</summary>
internal static class CodeVersion
{
    public static string Of(string folder)
    {
        var assembly = Assembly.GetExecutingAssembly();
        using var code = new MemoryStream();
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(folder + "/")).Order(StringComparer.Ordinal))
            assembly.GetManifestResourceStream(name)!.CopyTo(code);
        return Convert.ToHexString(SHA256.HashData(code.ToArray()), 0, 16);
    }
}
