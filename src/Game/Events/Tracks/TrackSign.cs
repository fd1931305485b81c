namespace Game;

/// <summary>A mark on a track: its sign, and the way that leads to it and half on to the next.</summary>
public sealed class TrackSign : Component
{
    public Text TxtLevel = null!;

    /// <summary>The sign before and after the mark is reached.</summary>
    public SceneObject LvBgNormal = null!, LvBgGot = null!;

    /// <summary>What is filled of the way to the sign, and of that behind it.</summary>
    public Image BarIn = null!, BarOut = null!;

    /// <param name="points">What the player has.</param>
    /// <param name="last">Points of the mark before this one.</param>
    /// <param name="own">Points that reach this mark.</param>
    /// <param name="next">Points that reach the next; the same when none follows.</param>
    public void Show(float points, int last, int own, int next)
    {
        var isReached = points >= own;
        BarIn.Amount = isReached ? 1 : Math.Max(0, (points - last) / (own - last) * 2 - 1);
        BarOut.Amount = !isReached ? 0 : next > own ? Math.Min(1, (points - own) / (next - own) * 2) : 1;
        LvBgGot.SetActive(isReached);
        LvBgNormal.SetActive(!isReached);
    }
}
