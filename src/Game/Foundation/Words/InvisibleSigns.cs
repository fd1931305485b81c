using System.Globalization;

namespace Game;

/// <summary>Signs of which nothing is seen, though they are no blanks either: a name could be made of nothing else.</summary>
public static class InvisibleSigns
{
    /// <summary>Fillers, which pass for letters or symbols.</summary>
    private const string Fillers = "\u034f\u115f\u1160\u17b4\u17b5\u2800\u3164\uffa0";

    public static bool Contains(char sign) =>
        Fillers.Contains(sign) || sign != '\n' && char.GetUnicodeCategory(sign) is UnicodeCategory.Format or UnicodeCategory.Control;
}
