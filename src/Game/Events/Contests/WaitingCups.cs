using System.Globalization;
using System.Security.Cryptography;

namespace Game;

/// <summary>
/// Cups of won levels that the server may not have counted yet, in their order. Each has a name, by which the server knows one that it has heard
/// of before.
/// </summary>
internal sealed class WaitingCups(string contest)
{
    private const int NameLength = 12;

    // "name_count|" for each. They stay on this computer: in a record that comes back from the server they would count again.
    private readonly Saved<string> saved = new("Cache", contest + "WaitingCups");

    /// <summary>The oldest; null when none waits.</summary>
    public (string Name, int Count)? First =>
        saved.Value.Split('|', 2)[0].Split('_') is [var name, var text] && int.TryParse(text, CultureInfo.InvariantCulture, out var count) ? (name, count) : null;

    public void Add(int count) => saved.Value += string.Create(CultureInfo.InvariantCulture, $"{RandomNumberGenerator.GetHexString(NameLength)}_{count}|");

    public void RemoveFirst() => saved.Value = saved.Value.Split('|', 2) is [_, var rest] ? rest : "";

    public void Clear()
    {
        if (saved.Value != "") saved.Value = "";
    }
}
