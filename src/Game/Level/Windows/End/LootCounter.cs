namespace Game;

/// <summary>Counts up what flies to it, piece by piece.</summary>
public sealed class LootCounter : Component
{
    private const float Interval = 0.07f, FlyTime = 0.45f;

    /// <summary>How far a piece springs up before it falls to its place.</summary>
    private const float Jump = 3.4f;

    public Text TxtCount = null!;
    public Image Icon = null!;

    /// <summary>The template of what flies.</summary>
    public string Piece { get; set; } = "";

    public AudioKey Sound { get; set; }

    public void Clear() => TxtCount.Value = "x0";

    /// <summary>Sends everything off, and ends when the last piece is on its way.</summary>
    /// <param name="most">Pieces that fly when there are more to count.</param>
    public Steps Pour(int total, int most, Vector2 from)
    {
        var pieces = Math.Min(total, most);
        for (var i = 1; i <= pieces; i++)
        {
            Run(Fly(from, total * i / pieces, i));
            yield return Interval;
        }
    }

    private Steps Fly(Vector2 from, int countAfter, int number)
    {
        var piece = Templates.Create(Piece, Object.Parent)!;
        piece.Position = from;
        piece.PopFrom(0.3f, FlyTime / 2);
        var (end, side) = (Icon.Object.Position, Dice.Range(-2.2f, 2.2f));
        yield return Wait.For(piece.MoveCurvedTo(end, from + new Vector2(side, Jump), end + new Vector2(side / 2, Jump / 2), FlyTime).Ease(Ease.InSine));
        piece.DestroyNow();
        TxtCount.Set($"x{countAfter:N0}");
        AudioPlayManager.PlayNote(Sound, number);
        HomeSceneHomeTab.Pulse(Icon.Object);
    }
}
