namespace Game;

/// <summary>The place in a ranking: medals for the first three, numbers for all others.</summary>
public sealed class RankSign : Component
{
    public Image ImgMedal = null!;
    public Text TxtRank = null!;

    private static Sprite?[]? medals;

    /// <param name="rank">1 is the first.</param>
    public void Show(int rank)
    {
        medals ??= [.. Enumerable.Range(1, 3).Select(static number => Sprites.Find($"Icon_rank_bg_{number}"))];
        var hasMedal = rank <= medals.Length;
        ImgMedal.Object.SetActive(hasMedal);
        TxtRank.Object.SetActive(!hasMedal);
        if (hasMedal) ImgMedal.Sprite = medals[rank - 1];
        else TxtRank.Set(rank);
    }
}
