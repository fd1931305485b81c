namespace Game;

/// <summary>An animal that wanders about in a rectangle around the middle of what it is in, and stops now and then.</summary>
public class AnimalRectView : Component
{
    /// <summary>Units that the feet cover in a second of the animation "walk".</summary>
    private const float Stride = 0.5f;

    /// <summary>Places that it looks at before it goes to the emptiest.</summary>
    private const int Choices = 12;

    private Vector2 target;

    public Skeleton View = null!;

    /// <summary>Width and height of the rectangle.</summary>
    public Vector2 RectMove { get; set; } = new(1, 0.5f);

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 0.4f;

    /// <summary>A walk leads to fewer places than this, but to one at least.</summary>
    public int MoveCount { get; set; } = 1;

    /// <summary>Each walk ends in the middle of the rectangle.</summary>
    public bool IdleReturn { get; set; }

    /// <summary>It looks where it goes.</summary>
    public bool IsDir { get; set; } = true;

    /// <summary>Seconds that a rest takes at most.</summary>
    public float TimeIdle { get; set; } = 5;

    protected virtual bool CanWalk => true;

    protected virtual string GetIdleAniName() => "feed";

    protected override void Started()
    {
        Object.LocalPosition = target = FindPlace();
        Face(Dice.Range(0, 2) == 0);
        RunRandomMove();
    }

    /// <summary>Begins anew with a rest.</summary>
    protected void RunRandomMove()
    {
        StopRoutines();
        Run(Live());
    }

    private Steps Live()
    {
        // Those who change together don't move in step.
        yield return Dice.Range(0, 0.8f);
        while (true)
        {
            Play(GetIdleAniName(), Dice.Range(0.9f, 1.1f));
            yield return Dice.Range(0.3f, 1) * TimeIdle;
            if (!CanWalk || Dice.Range(0, 3) == 0) continue;
            Play("walk", Speed / Stride);
            for (var places = Dice.Range(1, MoveCount); places > 0 || places == 0 && IdleReturn; places--)
            {
                target = places > 0 ? FindPlace() : Vector2.Zero;
                Face(target.X < Object.LocalPosition.X);
                while (!StepToTarget()) yield return Wait.Frame;
            }
        }
    }

    private bool StepToTarget()
    {
        var (way, step) = (target - Object.LocalPosition, Speed * Clock.Delta);
        var left = way.Length();
        Object.LocalPosition = left <= step ? target : Object.LocalPosition + way * (step / left);
        return left <= step;
    }

    private Vector2 FindPlace()
    {
        var (best, room) = (Vector2.Zero, -1f);
        for (var i = 0; i < Choices; i++)
        {
            var place = new Vector2(Dice.Range(-0.5f, 0.5f), Dice.Range(-0.5f, 0.5f)) * RectMove;
            var free = RoomAt(place);
            if (free > room) (best, room) = (place, free);
        }
        return best;
    }

    /// <summary>How far from a place the next animal is or wants to be.</summary>
    private float RoomAt(Vector2 place)
    {
        var least = float.MaxValue;
        var siblings = Object.Parent!.Children;
        for (var i = 0; i < siblings.Count; i++)
            if (siblings[i].Get<AnimalRectView>() is { } other && other != this) least = Math.Min(least, Vector2.Distance(place, other.target));
        return least;
    }

    // The pictures look to the left.
    private void Face(bool isLeft) => Object.LocalScale = new Vector2(isLeft || !IsDir ? 1 : -1, 1);

    private void Play(string animation, float speed)
    {
        View.Speed = speed;
        View.Play(animation, true);
    }
}
