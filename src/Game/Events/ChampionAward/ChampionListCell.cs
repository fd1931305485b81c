/*
 * Draws one mark of the dive and keeps it in step with the points that its window shows. InitData
 * must come first, as it sets the mark and window that all else reads. After that Frame redraws
 * the cell whenever the shown points change, and the window calls Refresh itself once a chest is
 * taken.
 */
namespace Game;

/// <summary>A mark of the champion's dive with its chest, and what swims and grows there.</summary>
public sealed class ChampionListCell : Component
{
    private const int Kinds = 3, Fishes = 6;

    public TrackSign Sign = null!;
    public Image ImgChest = null!;
    public SceneObject BtnClaim = null!, IconGot = null!;

    /// <summary>Lies at the bottom, beside the last chest but one.</summary>
    public SceneObject ShipImg = null!;
    public Image ShoreLeft = null!, ShoreRight = null!, Fish = null!;

    private ChampionAwardWindow window = null!;
    private float shown;

    public ChampionAwardRow Mark { get; private set; } = null!;

    public void InitData(ChampionAwardRow mark, ChampionAwardWindow track)
    {
        (Mark, window) = (mark, track);
        Sign.TxtLevel.Set(mark.Count);
        var isShip = mark.Level == ChampionAwardRow.Rows.Count - 1;
        ShipImg.SetActive(isShip);
        // Level 4 gets shore 2 on the left and 3 on the right; the two sides always differ.
        ShoreLeft.Sprite = Sprites.Find($"Sea-shore-{mark.Level % Kinds + 1}");
        ShoreRight.Sprite = Sprites.Find($"Sea-shore-{(mark.Level + 1) % Kinds + 1}");
        ShoreRight.Object.SetActive(!isShip);
        Fish.Sprite = Sprites.Find($"Sea-fish-{mark.Level % Fishes + 1}");
        // Needed here because Frame only reacts to a change, and shown starts at 0 just as the
        // points may.
        Show(window.ShownPoints);
    }

    /// <summary>After the chest was taken.</summary>
    public void Refresh(bool isGot)
    {
        IconGot.SetActive(isGot);
        ImgChest.Sprite = Sprites.Find($"chest_{Mark.Chest}_{(isGot ? 2 : 1)}");
        BtnClaim.SetActive(!isGot && window.ShownPoints >= Mark.Count);
    }

    protected override void Frame()
    {
        if (shown != window.ShownPoints) Show(window.ShownPoints);
    }

    private void Show(float wins)
    {
        // Read before Refresh switches the button, so that it pops only when it appears and not on
        // every change of points.
        var wasReached = BtnClaim.ActiveSelf;
        shown = wins;
        // GetNext looks for a count above this one, so it finds the following mark; the last mark
        // gets its own count back.
        Sign.Show(wins, Mark.LastCount, Mark.Count, ChampionAwardRow.GetNext(Mark.Count).Count);
        Refresh(ActivitiesChampionAward.Instance.IsGot(Mark));
        if (BtnClaim.ActiveSelf && !wasReached) BtnClaim.PopFrom(0.3f, 0.3f);
    }
}
