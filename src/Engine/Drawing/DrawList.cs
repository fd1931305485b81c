using SkiaSharp;

namespace Engine;

/// <summary>Everything one camera shows, in the order of drawing. The pointer searches it from the other end.</summary>
internal sealed class DrawList
{
    private struct Entry
    {
        public ulong Key;
        public ulong Place;
        public ulong Inner;
        public Renderer Renderer;
        public float Alpha;
        public int Clip;
        public bool Touchable;
    }

    // Kept, since sorting with a comparer makes a new delegate each time.
    private static readonly Comparison<Entry> ByOrder = static (a, b) =>
    {
        if (a.Key != b.Key) return a.Key < b.Key ? -1 : 1;
        if (a.Place != b.Place) return a.Place < b.Place ? -1 : 1;
        return a.Inner.CompareTo(b.Inner);
    };

    private readonly List<(int Parent, ClipArea Area)> clips = [];
    private Entry[] entries = new Entry[256];
    private int count;
    private ulong place;
    private SKRect view;

    /// <summary>Sorts by layer, then by order; both fit in one number.</summary>
    public static ulong Key(int layer, int order) => (ulong)(uint)layer << 32 | (uint)order ^ 0x8000_0000;

    public ulong NextPlace() => ++place;

    public int AddClip(int parent, ClipArea area)
    {
        clips.Add((parent, area));
        return clips.Count - 1;
    }

    public void Collect(SceneObject root, Camera camera)
    {
        Array.Clear(entries, 0, count);
        count = 0;
        place = 0;
        clips.Clear();
        var half = new Vector2(camera.Size * Screen.Size.X / Screen.Size.Y, camera.Size);
        var at = camera.Object.Position + camera.Offset;
        view = new SKRect(at.X - half.X, at.Y - half.Y, at.X + half.X, at.Y + half.Y);
        Visit(root, new DrawState { Alpha = 1, Clip = -1, Touchable = true });
        entries.AsSpan(0, count).Sort(ByOrder);
    }

    public void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var clip = -1;
        var outside = canvas.Save();
        for (var i = 0; i < count; i++)
        {
            ref var entry = ref entries[i];
            if (entry.Clip != clip)
            {
                canvas.RestoreToCount(outside);
                canvas.Save();
                clip = entry.Clip;
                ApplyClip(clip, painter);
            }
            painter.Alpha = entry.Alpha;
            if (entry.Renderer.Mask == MaskMode.None) entry.Renderer.Draw(painter);
            else DrawMasked(entry.Renderer, painter);
        }
        canvas.RestoreToCount(outside);
    }

    /// <summary>The topmost graphic at a place of the world that answers the pointer. One that is held answers everywhere.</summary>
    public Graphic? Hit(Vector2 position, Graphic? held = null)
    {
        for (var i = count - 1; i >= 0; i--)
        {
            ref var entry = ref entries[i];
            if (entry is { Touchable: true, Renderer: Graphic { CatchesPointer: true } graphic } &&
                (graphic == held || IsInClip(entry.Clip, position) && graphic.Hits(position))) return graphic;
        }
        return null;
    }

    private void Visit(SceneObject obj, DrawState state)
    {
        if (obj.DrawScopes is { } scopes)
            foreach (var scope in scopes)
                if (scope.IsRunning) scope.Enter(ref state, this);
        if (state.Alpha <= 0) return;

        if (obj.Renderers is { } renderers)
            foreach (var renderer in renderers)
                if (renderer.IsRunning && IsInView(renderer)) Add(renderer, state);

        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (children[i].ActiveSelf) Visit(children[i], state);
    }

    private void Add(Renderer renderer, in DrawState state)
    {
        if (count == entries.Length) Array.Resize(ref entries, count * 2);
        ref var entry = ref entries[count++];
        var order = renderer.FollowsCanvas ? state.CanvasOrder : renderer.Order;
        entry.Renderer = renderer;
        entry.Alpha = state.Alpha;
        entry.Clip = state.Clip;
        entry.Touchable = state.Touchable;
        if (state.Group == 0)
        {
            entry.Key = Key(state.Layer, order);
            entry.Place = NextPlace();
            entry.Inner = 0;
            return;
        }
        entry.Key = state.Group;
        entry.Place = state.GroupPlace;
        entry.Inner = Key(0, order) << 32 | NextPlace();
    }

    private bool IsInView(Renderer renderer)
    {
        if (renderer.Reach is not { } reach) return true;
        var world = renderer.Object.World;
        var scale = MathF.Max(MathF.Abs(world.M11) + MathF.Abs(world.M21), MathF.Abs(world.M12) + MathF.Abs(world.M22));
        reach *= scale;
        return world.M31 + reach > view.Left && world.M31 - reach < view.Right &&
               world.M32 + reach > view.Top && world.M32 - reach < view.Bottom;
    }

    private void ApplyClip(int clip, Painter painter)
    {
        for (; clip >= 0; clip = clips[clip].Parent) clips[clip].Area.Apply(painter);
    }

    private bool IsInClip(int clip, Vector2 position)
    {
        for (; clip >= 0; clip = clips[clip].Parent)
            if (!clips[clip].Area.Contains(position)) return false;
        return true;
    }

    private static void DrawMasked(Renderer renderer, Painter painter)
    {
        var canvas = painter.Canvas;
        var outside = canvas.Save();
        foreach (var mask in SpriteMask.Active)
        {
            if (renderer.Order < mask.FromOrder || renderer.Order > mask.ToOrder) continue;
            painter.SetSpace(mask.Object.World, flip: false);
            canvas.ClipPath(mask.Shape, renderer.Mask == MaskMode.Inside ? SKClipOperation.Intersect : SKClipOperation.Difference, true);
        }
        renderer.Draw(painter);
        canvas.RestoreToCount(outside);
    }
}
