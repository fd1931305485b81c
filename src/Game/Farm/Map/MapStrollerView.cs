namespace Game;

/// <summary>Somebody on the lanes who decides for themselves what comes next: to go somewhere, to rest, or to do what the place invites to.</summary>
public abstract class MapStrollerView : MapMoveBaseView
{
    protected const string IdleAni = "idle", WalkAni = "walk", RunAni = "run";

    private string[] alwaysLoopAnis = [], onceLoopAnis = [], noShadowAnis = [];

    public Skeleton View = null!;
    public SceneObject? Shadow;

    /// <summary>Animations from which it doesn't walk away by itself, as "sleep sit".</summary>
    public string AlwaysLoopAnis { set => alwaysLoopAnis = value.Split(' '); }

    /// <summary>Those that play once and then hold their end.</summary>
    public string OnceLoopAnis { set => onceLoopAnis = value.Split(' '); }

    /// <summary>Those in which it casts no shadow.</summary>
    public string NoShadowAnis { set => noShadowAnis = value.Split(' '); }

    /// <summary>Of a hundred times that it could stay somewhere it does so often.</summary>
    protected int IdleValue { get; set; } = 70;

    /// <summary>Units that the feet cover in a second of the animations "walk" and "run".</summary>
    protected abstract float Stride { get; }

    /// <summary>What it does while it rests.</summary>
    protected abstract string[] IdleAnis { get; }

    /// <summary>Its life from now on. One story without nested ones: it never ends, and each of those would leave a little garbage.</summary>
    /// <param name="first">The animation that it begins with.</param>
    protected Steps RunWalkOrIdle(string first)
    {
        for (var ani = first; ; ani = GetRandomAniByNode(CurrNode))
        {
            if (ani is WalkAni or RunAni && ChooseGoal() is { } goal && SetViewMoveTo(goal, isRun: ani == RunAni))
            {
                SetViewPlayAni(ani);
                while (!Walk()) yield return Wait.Frame;
            }
            else yield return ani is IdleAni or WalkAni or RunAni ? PlayIdleAni() : PlaySpecialAni(ani);
        }
    }

    /// <summary>What it does next where it stands: walk, run, rest, or something special.</summary>
    protected abstract string GetRandomAniByNode(PathNode node);

    /// <summary>Where it goes next, or null.</summary>
    protected abstract PathNode? ChooseGoal();

    /// <summary>Seconds that something special is to last at least.</summary>
    protected virtual float GetAniPlayDuration(string ani) => ani == "eatingA" ? Dice.Range(8f, 20f) : Dice.Range(3f, 5f);

    protected bool WantsToStay(PathNode node) => alwaysLoopAnis.Contains(View.Current) || node.IsStay && Dice.Range(0, 100) < IdleValue;

    protected void SetViewPlayAni(string ani)
    {
        View.Speed = ani is WalkAni or RunAni ? Speed * Pace / Stride : 1;
        if (View.Current != ani || View.IsOver) View.Play(ani, loop: !onceLoopAnis.Contains(ani));
        Shadow?.SetActive(!noShadowAnis.Contains(ani));
    }

    // The pictures look to the left.
    protected override void Face(float direction) => View.Object.LocalScale = View.Object.LocalScale with { X = MathF.CopySign(View.Object.LocalScale.X, -direction) };

    /// <summary>The answer is the seconds of the rest. Now and then it looks the other way meanwhile.</summary>
    private float PlayIdleAni()
    {
        if (Dice.Range(0, 4) == 0) Face(View.Object.LocalScale.X);
        SetViewPlayAni(Dice.Pick(IdleAnis));
        return Dice.Range(1.5f, 3f);
    }

    /// <summary>The answer is the seconds that it takes: those of a number of whole plays, so that nothing is broken off in its middle.</summary>
    private float PlaySpecialAni(string ani)
    {
        SetViewPlayAni(ani);
        var (duration, length) = (GetAniPlayDuration(ani), View.LengthOf(ani));
        return onceLoopAnis.Contains(ani) || length == 0 ? duration : MathF.Ceiling(duration / length) * length;
    }
}
