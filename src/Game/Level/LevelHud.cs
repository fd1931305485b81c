namespace Game;

/// <summary>The two bars of the level screen: moves and goals above the board, boosters below.</summary>
public sealed class LevelHud : Component
{
    private const string GoalTemplate = "Scenes/Game/GoalObj";
    private const string FlyTemplate = "Scenes/Game/GoalFlyItems/GoalFlyItem";

    /// <summary>Distance of two goals, in design pixels.</summary>
    private const float GoalDistance = 146;

    private const float FlyTime = 0.5f;

    /// <summary>Pieces that leave together set off this much apart, like pearls on a string.</summary>
    private const double FlyInterval = 0.07;

    private readonly List<Goal> goals = [];
    private double lastStart;

    public RectTransform top = null!;
    public RectTransform bottom = null!;
    public SceneObject goalParent = null!;
    public PoppingNumber moveText = null!;
    public Mascot roleAni = null!;

    private sealed record Goal(string Piece, SceneObject Icon, PoppingNumber Number);

    public int Moves { get => moveText.Number; set => moveText.Number = value; }

    /// <summary>Puts up the goals: which piece, and how many of them.</summary>
    public void ShowGoals(params ReadOnlySpan<(string Piece, int Count)> wanted)
    {
        foreach (var (piece, count) in wanted)
        {
            var shown = Templates.Create(GoalTemplate, goalParent)!;
            shown.Rect!.AnchoredPosition = new Vector2((goals.Count - (wanted.Length - 1) / 2f) * GoalDistance, 0);
            var icon = shown.Find("goalImg")!;
            icon.Get<Image>()!.Sprite = Sprites.Find("Goal_Item_" + piece);
            var number = shown.Find("goalText")!.Get<PoppingNumber>()!;
            number.Number = count;
            goals.Add(new Goal(piece, icon, number));
        }
    }

    /// <summary>Lets a piece that left the board fly to its goal. False when it is none.</summary>
    public bool Collect(string piece, Sprite sprite, Vector2 from)
    {
        if (goals.Find(goal => goal.Piece == piece && goal.Number.Number > 0) is not { } goal) return false;
        Run(Fly(goal, sprite, from));
        return true;
    }

    /// <summary>Both bars come in from beyond the edges.</summary>
    public void Enter()
    {
        Drop(top, 520, 0.1f);
        Drop(bottom, -400, 0.2f);
    }

    private static void Drop(RectTransform bar, float from, float delay)
    {
        var rest = bar.AnchoredPosition;
        bar.AnchoredPosition = rest + new Vector2(0, from);
        bar.MoveTo(rest, 0.5f).Delay(delay).Ease(Ease.OutBack);
    }

    // A short dip, as if to take a run, and then in a curve to the icon.
    private Steps Fly(Goal goal, Sprite sprite, Vector2 from)
    {
        var flying = Templates.Create(FlyTemplate, Object.Scene.Root)!;
        flying.Find("item")!.Get<SpriteRenderer>()!.Sprite = flying.Find("shadow")!.Get<SpriteRenderer>()!.Sprite = sprite;
        flying.Position = from;
        lastStart = Math.Max(Clock.Now, lastStart + FlyInterval);
        flying.ScaleTo(1.15f, 0.12f).Ease(Ease.OutQuad);
        yield return (float)(lastStart - Clock.Now);
        yield return Wait.For(flying.MoveTo(from - new Vector2(0, 0.25f), 0.12f).Ease(Ease.OutQuad));
        var to = goal.Icon.Position;
        var side = new Vector2(from.X < to.X ? -1.3f : 1.3f, 0);
        flying.ScaleTo(0.9f, FlyTime).Ease(Ease.InQuad);
        yield return Wait.For(flying.MoveCurvedTo(to, from + side, to + side - new Vector2(0, 2), FlyTime).Ease(Ease.InSine));
        flying.DestroyNow();
        Arrive(goal);
    }

    private void Arrive(Goal goal)
    {
        Audio.Play("UI/UI_match_item_collect");
        if (goal.Number.Number > 0) goal.Number.Number--;
        Tween.Kill(goal.Icon);
        goal.Icon.LocalScale = new Vector2(1.22f, 0.8f);
        goal.Icon.ScaleTo(1, 0.4f).Ease(Ease.OutElastic);
        roleAni.Cheer();
    }
}
