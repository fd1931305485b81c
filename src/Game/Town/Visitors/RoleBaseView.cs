namespace Game;

/// <summary>One of the townspeople: strolls along the lanes, stops to look around and to wave, and is glad when something is built.</summary>
public sealed class RoleBaseView : MapMoveBaseView
{
    /// <summary>How far from each other people walk and stand, in units.</summary>
    private const float Distance = 0.7f;

    /// <summary>How far aside they step for each other.</summary>
    private const float Room = 0.3f;

    /// <summary>Units that the feet cover in a second of the animation "walk".</summary>
    private const float Stride = 0.7f;

    public Skeleton View = null!;

    /// <summary>Where it means to stay next.</summary>
    public PathNode? Goal { get; private set; }

    public RoleListRow Role { get; private set; } = null!;

    public void InitData(RoleListRow row, PathNode place)
    {
        Role = row;
        Object.Name = $"Role_{row.ID}";
        View.Skin = $"{row.ID}";
        Speed = row.Speed / 100f;
        // Whoever overtakes another passes beside them.
        Aside = Dice.Range(0.08f, 0.18f);
        PlaceAt(place);
        Run(Stroll(isResting: true));
    }

    public void ShowBuildAni()
    {
        StopRoutines();
        Run(Cheer());
    }

    // People who meet bend to their own right, more the nearer they are.
    protected override Vector2 Steer(Vector2 direction, float distance)
    {
        var lean = 0f;
        // A list seen through its interface would leave an enumerator behind.
        var roles = MapRoleManager.Instance!.Roles;
        for (var i = 0; i < roles.Count; i++)
        {
            var other = roles[i];
            var between = other.Object.LocalPosition - Object.LocalPosition;
            var (apart, ahead) = (between.Length(), Vector2.Dot(between, direction));
            if (other == this || apart > Math.Min(Distance, distance) || ahead <= 0) continue;
            var isLeft = Vector2.Dot(between, RightOf(direction)) < 0.1f;
            lean += (isLeft ? 2 : -2) * (1 - apart / Distance);
        }
        // Not into the flowers.
        if (lean * Astray > 0) lean *= Math.Max(0, 1 - MathF.Abs(Astray) / Room);
        return Vector2.Normalize(direction + RightOf(direction) * lean);
    }

    // The pictures look to the left.
    protected override void Face(float direction) => View.Object.LocalScale = new Vector2(direction < 0 ? 1 : -1, 1);

    // One story without nested ones: it never ends, and each of those would leave a little garbage.
    private Steps Stroll(bool isResting)
    {
        while (true)
        {
            if (!isResting && (Goal = MapRoleManager.Instance!.FindRandomMoveByRole(this)) is not null && SetViewMoveTo(Goal))
            {
                Play("walk", Speed / Stride);
                while (!Walk()) yield return Wait.Frame;
            }
            isResting = false;
            Play("idle");
            yield return Dice.Range(0.8f, 4f);
            if (Dice.Range(0, 2) == 0) Face(View.Object.LocalScale.X);
            Play("greet");
            yield return Dice.Range(1.5f, 3f);
            Play("idle");
            yield return Dice.Range(0.5f, 2f);
        }
    }

    private Steps Cheer()
    {
        yield return Dice.Range(0, 0.5f);
        Play("happly");
        yield return Dice.Range(3f, 4f);
        yield return Wait.For(Stroll(isResting: false));
    }

    private void Play(string animation, float speed = 1)
    {
        View.Speed = speed;
        View.Play(animation, true);
    }
}
