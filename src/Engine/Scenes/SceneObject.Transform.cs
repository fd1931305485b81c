namespace Engine;

public sealed partial class SceneObject
{
    private Vector2 localPosition;
    private Vector2 localScale = Vector2.One;
    private float swell = 1;
    private float turn;
    private Matrix3x2 world = Matrix3x2.Identity;
    private bool moved = true;

    /// <summary>Place relative to the parent; y points up.</summary>
    public Vector2 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value) return;
            localPosition = value;
            MarkMoved();
            Rect?.OwnerMoved();
        }
    }

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            MarkMoved();
        }
    }

    /// <summary>What a press, a pop or a breath makes of the size for a moment, beside <see cref="LocalScale"/>. It always comes to rest at 1.</summary>
    public float Swell
    {
        get => swell;
        set
        {
            if (swell == value) return;
            swell = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees against the clock, relative to the parent.</summary>
    public float Turn
    {
        get => turn;
        set
        {
            if (turn == value) return;
            turn = value;
            MarkMoved();
        }
    }

    /// <summary>Place in the world: 1 unit is 100 design pixels.</summary>
    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>Leads from this object's own space to the world.</summary>
    public Matrix3x2 World
    {
        get
        {
            if (!moved) return world;
            var own = LocalMatrix();
            world = Parent is null ? own : own * Parent.World;
            moved = false;
            return world;
        }
        private set
        {
            var local = value;
            if (Parent is not null && Matrix3x2.Invert(Parent.World, out var inverse)) local = value * inverse;
            SetLocalMatrix(local);
        }
    }

    /// <summary>Set on objects of the interface: a rectangle held by anchors.</summary>
    public RectTransform? Rect { get; private set; }

    public RectTransform AddRect() => Rect ??= new RectTransform(this);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>A place of the world in this object's own space. An object scaled to nothing answers zero.</summary>
    public Vector2 ToLocal(Vector2 position) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(position, inverse) : Vector2.Zero;

    private Matrix3x2 LocalMatrix()
    {
        var scale = localScale * swell;
        if (turn == 0) return new Matrix3x2(scale.X, 0, 0, scale.Y, localPosition.X, localPosition.Y);
        var (sin, cos) = MathF.SinCos(turn * (MathF.PI / 180));
        return new Matrix3x2(
            cos * scale.X, sin * scale.X,
            -sin * scale.Y, cos * scale.Y,
            localPosition.X, localPosition.Y);
    }

    private void SetLocalMatrix(in Matrix3x2 m)
    {
        var x = MathF.Sqrt(m.M11 * m.M11 + m.M12 * m.M12);
        var y = MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22);
        if (m.GetDeterminant() < 0) y = -y;
        localScale = new Vector2(x, y);
        turn = x > 0 ? MathF.Atan2(m.M12, m.M11) * (180 / MathF.PI) : 0;
        localPosition = m.Translation;
        MarkMoved();
        Rect?.OwnerMoved();
    }

    // Whoever is marked has all its children marked, so a second mark can stop at once.
    private void MarkMoved()
    {
        if (moved) return;
        moved = true;
        foreach (var child in children) child.MarkMoved();
    }
}
