/*
 * Gathers the running renderers below a scene object into a sorted array that is then drawn,
 * described or searched for the pointer. Collect empties the list, walks the tree with a DrawState
 * that scopes change on the way down, sorts the entries and looks for one that hides those before
 * it. CollectBelow takes the children alone, with no view to limit them. Clip areas and effects
 * become frames that point to their parents, and an entry keeps the index of its innermost frame.
 * Draw, Describe and Hit read what the last collection left, so one must come before them.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Everything one camera shows, in the order of drawing. The pointer searches it from the other end.</summary>
internal sealed class DrawList
{
    private struct Entry
    {
        public ulong Key;
        /// <summary>
        /// Outside of a group this rises with each visit, so at equal keys a parent is drawn before
        /// its children. Members of a group share the group's.
        /// </summary>
        public ulong Place;
        /// <summary>
        /// Zero outside of a group. Inside, the upper half is the member's own order and the lower
        /// half its place.
        /// </summary>
        public ulong Inner;
        public Renderer Renderer;
        public float Alpha;
        public int Clip;
        public bool Touchable;
    }

    // Kept, since sorting with a comparer makes a new delegate each time.
    private static readonly Comparison<Entry> ByOrder = static (a, b) =>
    {
        // The span's sort isn't stable, so entries with equal keys need the other two numbers to
        // keep the order in which they were visited.
        if (a.Key != b.Key) return a.Key < b.Key ? -1 : 1;
        if (a.Place != b.Place) return a.Place < b.Place ? -1 : 1;
        return a.Inner.CompareTo(b.Inner);
    };

    private static readonly DrawState Plain = new() { Alpha = 1, Clip = -1, Touchable = true };

    /// <summary>A clip area or an effect, inside of others.</summary>
    private struct Frame
    {
        /// <summary>
        /// Index of the frame around this one, -1 for the outermost. It stays good until Begin
        /// clears the frames, as they are only added to before that.
        /// </summary>
        public int Parent;
        public ClipArea? Clip;
        public Effect? Effect;

        /// <summary>What all drawings inside of an effect cover.</summary>
        public SKRect Covers;
    }

    /// <summary>Units around the source of what flies that are taken for its place.</summary>
    private const float Surroundings = 3;

    private readonly List<Frame> frames = [];
    /// <summary>
    /// Indices of the effects begun but not ended, outermost first. Enter fills it and Leave
    /// empties it.
    /// </summary>
    private readonly List<int> openEffects = [];
    private Entry[] entries = new Entry[256];
    private int count;

    /// <summary>What comes before can't be seen.</summary>
    private int first;

    private ulong place;
    private SKRect view;

    /// <summary>Sorts by layer, then by order; both fit in one number.</summary>
    public static ulong Key(int layer, int order) => (ulong)(uint)layer << 32 | (uint)order ^ 0x8000_0000;

    /// <summary>The part of the world that the camera sees.</summary>
    public SKRect View => view;

    /// <summary>The part of the world that is drawn on.</summary>
    public SKRect Covers
    {
        get
        {
            var all = SKRect.Empty;
            for (var i = 0; i < count; i++)
            {
                // Uniting with an empty rectangle would stretch the result to the origin, so those
                // are left out.
                if (entries[i].Renderer.Covers is not { IsEmpty: false } covers) continue;
                if (all.IsEmpty) all = covers;
                else all.Union(covers);
            }
            return all;
        }
    }

    /// <summary>Something in the list fills the whole view.</summary>
    public bool HidesAllBelow { get; private set; }

    public ulong NextPlace() => ++place;

    /// <summary>
    /// Returns the index that the scope puts into the state, so that what is visited below gets
    /// this frame.
    /// </summary>
    public int AddClip(int parent, ClipArea area)
    {
        frames.Add(new Frame { Parent = parent, Clip = area });
        return frames.Count - 1;
    }

    public int AddEffect(int parent, Effect effect)
    {
        frames.Add(new Frame { Parent = parent, Effect = effect });
        return frames.Count - 1;
    }

    public void Collect(SceneObject root, Camera camera)
    {
        // Size is half the height: at size 5 on 1600 by 800 pixels the view reaches 10 units
        // sideways and 5 up and down.
        var half = new Vector2(camera.Size * Screen.Size.X / Screen.Size.Y, camera.Size);
        var at = camera.Object.Position + camera.Offset;
        // World Y grows upwards, so Top is the lower edge here. The test in IsInView needs it to
        // be the smaller number.
        Begin(new SKRect(at.X - half.X, at.Y - half.Y, at.X + half.X, at.Y + half.Y));
        Visit(root, Plain);
        entries.AsSpan(0, count).Sort(ByOrder);
        SkipHidden();
    }

    /// <summary>Everything below an object, seen or not.</summary>
    public void CollectBelow(SceneObject root)
    {
        Begin(new SKRect(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue));
        // The root's own scopes and renderers don't take part, and first stays 0, as nothing is
        // skipped as hidden.
        VisitChildren(root, Plain);
        entries.AsSpan(0, count).Sort(ByOrder);
    }

    /// <param name="isCut">All of it, or drawn on a layer.</param>
    public void Draw(Painter painter, bool isCut = false)
    {
        painter.IsCut = isCut;
        var clip = -1;
        var outside = painter.Canvas.Save();
        for (var i = first; i < count; i++)
        {
            ref var entry = ref entries[i];
            // Neighbours in the same frame share one setup. At a change the whole chain is left
            // and the new one entered from outside, so an effect whose entries are parted by
            // others begins again for each run.
            if (entry.Clip != clip)
            {
                Leave(painter, outside);
                painter.Canvas.Save();
                clip = entry.Clip;
                painter.IsCut = isCut || clip >= 0;
                Enter(clip, painter);
            }
            painter.Alpha = entry.Alpha;
            if (entry.Renderer.Mask == MaskMode.None) entry.Renderer.Draw(painter);
            else DrawMasked(entry.Renderer, OrderOf(entry.Key), painter);
        }
        Leave(painter, outside);
        painter.IsCut = false;
    }

    /// <summary>Adds all that is drawn.</summary>
    public void Describe(Camera camera, List<Seen> into)
    {
        var toScreen = camera.ToScreenMatrix;
        for (var i = first; i < count; i++)
        {
            ref var entry = ref entries[i];
            if (entry.Renderer is TouchArea) continue;
            var area = AreaOf(entry.Renderer);
            for (var clip = entry.Clip; clip >= 0; clip = frames[clip].Parent)
                if (frames[clip].Clip is { Object.Rect: { } rect }) area.Intersect(AreaOf(rect));
            // A renderer without a tint counts as 255: camera 1, entry 0.5 and colour alpha 128
            // give about 0.25.
            var opacity = camera.Alpha * entry.Alpha * ((entry.Renderer as ITinted)?.Colour.Alpha ?? 255) / 255;
            into.Add(new Seen(entry.Renderer, Painter.MatrixOf(toScreen).MapRect(area), opacity));
        }
    }

    /// <summary>The topmost graphic at a place of the world that answers the pointer. One that is held answers everywhere.</summary>
    public Graphic? Hit(Vector2 position, Graphic? held = null)
    {
        // Starts at the top and goes down to 0, not to first, so what is hidden from sight can
        // still answer. The held graphic skips the tests of clip and shape, but those above it are
        // asked before it.
        for (var i = count - 1; i >= 0; i--)
        {
            ref var entry = ref entries[i];
            if (entry is { Touchable: true, Renderer: Graphic { CatchesPointer: true } graphic } &&
                (graphic == held || IsInClip(entry.Clip, position) && graphic.Hits(position))) return graphic;
        }
        return null;
    }

    private void Begin(SKRect view)
    {
        this.view = view;
        // Lets go of the old renderers while keeping the array for the next collection; it needs
        // the old count, so it comes before the reset.
        Array.Clear(entries, 0, count);
        count = first = 0;
        HidesAllBelow = false;
        place = 0;
        frames.Clear();
    }

    /// <summary>
    /// Works on the sorted order only. From the top down it seeks an entry that is opaque,
    /// unmasked, in no frame and fills the view; drawing then starts there.
    /// </summary>
    private void SkipHidden()
    {
        for (var i = count - 1; i >= 0; i--)
        {
            if (entries[i] is not { Alpha: >= 1, Clip: < 0, Renderer: { Mask: MaskMode.None } renderer } || !renderer.Hides(view)) continue;
            (first, HidesAllBelow) = (i, true);
            return;
        }
    }

    /// <summary>
    /// The state is passed by value, so what the scopes change reaches the children but not the
    /// siblings.
    /// </summary>
    private void Visit(SceneObject obj, DrawState state)
    {
        if (obj.DrawScopes is { } scopes)
            foreach (var scope in scopes)
                if (scope.IsRunning) scope.Enter(ref state, this);
        // Leaves out the whole branch, which then doesn't answer the pointer either.
        if (state.Alpha <= 0) return;

        var isStill = false;
        if (obj.Renderers is { } renderers)
        {
            foreach (var renderer in renderers)
            {
                if (!renderer.IsRunning) continue;
                if (IsInView(renderer)) Add(renderer, state);
                // Set even when the renderer is out of view, so its children aren't visited then
                // either.
                isStill |= renderer is Still;
            }
        }
        // Such a picture holds everything below already.
        if (!isStill) VisitChildren(obj, state);
    }

    private void VisitChildren(SceneObject obj, DrawState state)
    {
        var children = obj.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (children[i].ActiveSelf) Visit(children[i], state);
    }

    private void Add(Renderer renderer, in DrawState state)
    {
        if (count == entries.Length) Array.Resize(ref entries, count * 2);
        // Taken after the resize, since a reference into the old array would miss the new one.
        ref var entry = ref entries[count++];
        var order = renderer.FollowsCanvas ? state.CanvasOrder : renderer.Order;
        entry.Renderer = renderer;
        entry.Alpha = state.Alpha;
        entry.Clip = state.Clip;
        entry.Touchable = state.Touchable;
        if (state.Clip >= 0) Cover(state.Clip, renderer);
        if (state.Group == 0)
        {
            entry.Key = Key(state.Layer, order);
            entry.Place = NextPlace();
            entry.Inner = 0;
            return;
        }
        entry.Key = state.Group;
        entry.Place = state.GroupPlace;
        // Order 2 at place 7 gives 0x80000002_00000007, so the order decides before the place.
        entry.Inner = Key(0, order) << 32 | NextPlace();
    }

    private bool IsInView(Renderer renderer)
    {
        if (renderer.Reach is not { } reach) return true;
        var world = renderer.Object.World;
        // The most that the matrix can stretch a reach along either axis. Turned by 45 degrees
        // without scaling it is about 1.41, so the test may let too much in but doesn't drop what
        // is seen.
        var scale = MathF.Max(MathF.Abs(world.M11) + MathF.Abs(world.M21), MathF.Abs(world.M12) + MathF.Abs(world.M22));
        reach *= scale;
        return world.M31 + reach > view.Left && world.M31 - reach < view.Right &&
               world.M32 + reach > view.Top && world.M32 - reach < view.Bottom;
    }

    // From the outermost inwards, since an effect works on all that is drawn after it began.
    private void Enter(int index, Painter painter)
    {
        if (index < 0) return;
        var frame = frames[index];
        Enter(frame.Parent, painter);
        frame.Clip?.Apply(painter);
        if (frame.Effect is null) return;
        frame.Effect.Begin(painter, frame.Covers);
        openEffects.Add(index);
    }

    private void Leave(Painter painter, int outside)
    {
        // Inner effects end first, as their layers lie on top of the outer ones. Only then does
        // the restore undo the clips.
        for (var i = openEffects.Count - 1; i >= 0; i--)
        {
            var frame = frames[openEffects[i]];
            frame.Effect!.End(painter, frame.Covers);
        }
        openEffects.Clear();
        painter.Canvas.RestoreToCount(outside);
    }

    private bool IsInClip(int index, Vector2 position)
    {
        // Every clip area up the chain must contain the place; effects are passed over, and -1
        // passes at once.
        for (; index >= 0; index = frames[index].Parent)
            if (frames[index].Clip is { } clip && !clip.Contains(position)) return false;
        return true;
    }

    private void Cover(int index, Renderer renderer)
    {
        for (; index >= 0; index = frames[index].Parent)
        {
            if (frames[index].Effect is null) continue;
            // The list's indexer would return a copy of the struct, and the growing area would be
            // lost.
            ref var frame = ref CollectionsMarshal.AsSpan(frames)[index];
            // A renderer that doesn't tell its area counts as filling the view.
            var covers = renderer.Covers ?? view;
            covers.Intersect(view);
            if (frame.Covers.IsEmpty) frame.Covers = covers;
            else frame.Covers.Union(covers);
        }
    }

    private static SKRect AreaOf(Renderer renderer) =>
        renderer.Object.Rect is { Size: { X: > 0, Y: > 0 } } rect ? AreaOf(rect) : renderer.Covers ?? Bounds.Around(Matrix3x2.Identity, renderer.Object.Position, new Vector2(Surroundings)).ToRect();

    private static SKRect AreaOf(RectTransform rect) => Bounds.Around(rect.Object.World, (rect.Min + rect.Max) / 2, rect.Size).ToRect();

    /// <summary>
    /// Undoes the flipped top bit by which Key sorts negative orders first: -1 is kept as
    /// 0x7FFFFFFF and 0 as 0x80000000.
    /// </summary>
    private static int OrderOf(ulong key) => (int)((uint)key ^ 0x8000_0000);

    /// <param name="order">By which it was sorted: that of its group, if it has one.</param>
    private static void DrawMasked(Renderer renderer, int order, Painter painter)
    {
        var wasCut = painter.IsCut;
        var outside = -1;
        foreach (var mask in SpriteMask.Active)
        {
            if (order < mask.FromOrder || order > mask.ToOrder || !mask.Touches(renderer.Covers)) continue;
            painter.IsCut = true;
            // Saved once, at the first mask that applies, so the cuts add up and one restore
            // removes them; -1 means that nothing was saved.
            if (outside < 0) outside = painter.Canvas.Save();
            mask.Cut(painter, renderer.Covers);
        }
        renderer.Draw(painter);
        if (outside < 0) return;
        painter.Canvas.RestoreToCount(outside);
        painter.IsCut = wasCut;
    }
}
