/*
 * Makes films of special pieces, alone or in pairs: SpecialBoard.SetOff plays the first moment,
 * and the others only let a tenth of a second pass.
 */
namespace Gallery;

/// <summary>Special pieces going off on a full board, as series of pictures over time.</summary>
internal static class SpecialFilms
{
    public static IEnumerable<Picture> All() =>
    [
        Film("rocket", "H.", 0.6f), Film("tnt", "T.", 0.8f), Film("ball", "L.", 3), Film("plane", "P.", 1.2f), Film("plane-plane", "PP", 1.6f), Film("plane-tnt", "PT", 2), Film("plane-rocket", "HP", 2), Film("rocket-rocket", "HV", 0.8f),
        Film("tnt-tnt", "TT", 2.4f), Film("tnt-rocket", "TV", 1.4f), Film("ball-ball", "LL", 3.2f), Film("ball-tnt", "LT", 5),
        Film("ball-plane", "PL", 5), Film("ball-rocket", "LH", 5),
        Film("great-ball", "S.", 5), Film("great-ball-tnt", "ST", 7),
    ];

    /// <summary>
    /// Rounding keeps a product just below a whole number from losing its last frame in the cast.
    /// With 1.2 seconds, 12 frames follow -0.0, from -0.1 to -1.2.
    /// </summary>
    private static Picture Film(string name, string pieces, float seconds) => new($"specials/{name}", data => SpecialBoard.Open(data, pieces),
    [
        new Moment("-0.0", SpecialBoard.SetOff),
        .. Enumerable.Range(1, (int)MathF.Round(seconds * 10)).Select(static tenth => Moment.After(0.1f, $"-{tenth / 10}.{tenth % 10}")),
    ]);
}
