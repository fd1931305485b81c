/*
 * Checks AES encryption and decryption of texts in ResourceSet, which takes its key and start
 * value from AppContext settings. Set changes them for the whole process, so Dispose clears them
 * after each test.
 */
namespace Game.Tests;

public sealed class ResourceSetTests : IDisposable
{
    private const string Plain = "Levels: 第一关";

    public void Dispose() => Set(null, null);

    [Fact]
    public void FilesOfOtherToolsCanBeReadAndTheOtherWayRound()
    {
        Set("abcdefghijklmnopqrstuvwxyz012345", "0123456789abcdef");
        // A fixed result ties the format down; a mere round trip would also pass if both
        // directions changed together.
        var enciphered = Convert.FromBase64String("C8N7+fXcgRBuSFFVTkVcbFO9DCpM3jub1RzBdMaaJ1Y=");
        Assert.Equal(Plain, ResourceSet.AesDecrypt(enciphered));
        Assert.Equal(enciphered, ResourceSet.AesEncryption(Plain));
    }

    /// <summary>
    /// With both settings missing the key is named first. The last case has a 16-character key that
    /// is accepted, so the start value is named.
    /// </summary>
    [Theory]
    [InlineData(null, null, ResourceSet.KeySetting)]
    [InlineData("a key of thirty signs, no more.", "0123456789abcdef", ResourceSet.KeySetting)]
    [InlineData("0123456789abcdef", "short", ResourceSet.StartSetting)]
    public void AWrongSettingIsNamed(string? key, string? start, string named)
    {
        Set(key, start);
        Assert.StartsWith(named, Assert.Throws<InvalidOperationException>(() => ResourceSet.AesDecrypt([1])).Message);
    }

    private static void Set(string? key, string? start)
    {
        AppContext.SetData(ResourceSet.KeySetting, key);
        AppContext.SetData(ResourceSet.StartSetting, start);
    }
}
