namespace Engine;

/// <summary>A named place in a scene that carries components and children, and moves, turns and scales with its parent.</summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];

    /// <summary>Only the top of a scene knows it; the others ask upwards.</summary>
    private readonly Scene? ownScene;
    private bool activeSelf;

    /// <summary>A new, shown object under <paramref name="parent"/>, or at the top of the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, parent ?? Scenes.Active.Root, true) { }

    internal SceneObject(string name, SceneObject? parent, bool active)
    {
        Name = name;
        activeSelf = active;
        if (parent is null) return;
        Parent = parent;
        parent.children.Add(this);
        IsActive = active && parent.IsActive;
    }

    /// <summary>The top of a scene.</summary>
    internal SceneObject(Scene scene)
    {
        Name = scene.Name;
        ownScene = scene;
        activeSelf = IsActive = true;
    }

    public string Name { get; set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    internal List<SceneObject> ChildList => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Name of the group that point and box queries ask for.</summary>
    public string Layer { get; set; } = "Default";

    public bool IsDestroyed { get; private set; }

    /// <summary>Shown as far as this object itself is concerned; see <see cref="IsActive"/>.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Shown, with all its parents.</summary>
    public bool IsActive { get; private set; }

    public Scene Scene
    {
        get
        {
            var top = this;
            while (top.Parent is not null) top = top.Parent;
            return top.ownScene ?? throw new InvalidOperationException($"\"{Name}\" is in no scene");
        }
    }

    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed) return;
        activeSelf = active;
        RefreshActive();
    }

    /// <summary>What a template made this object from.</summary>
    internal (TemplateNode Node, string Path)? Source { get; set; }

    /// <summary>A mistake in the template that gave this object its components, at the element that did.</summary>
    public ContentException Mistake(string text)
    {
        var node = Source?.Node;
        while (node is { Kind: "template" }) node = Templates.Find(node["path"]!);
        if (node is null) return Parent?.Mistake(text) ?? throw new InvalidOperationException($"\"{Name}\" comes from no template");
        return (node.Frame ?? node).Mistake(text);
    }

    /// <summary>
    /// Another object like this one, as its template describes it, last under the same parent. Rows of lists are made this way.
    /// </summary>
    public SceneObject Copy()
    {
        if (Source is not { } source || Parent is null) throw new InvalidOperationException($"\"{Name}\" comes from no template");
        var copy = new TemplateBuilder(source.Path).Copy(source.Node, Name, Parent);
        if (activeSelf) copy.SetActive(true);
        return copy;
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Object = this;
        components.Add(component);
        Sort(component, true);
        if (IsActive) Show(component);
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted) return wanted;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of a kind on this object or the nearest parent that has one.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>True for that object itself and for all below it.</summary>
    public bool IsWithin(SceneObject outer)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at == outer) return true;
        return false;
    }

    /// <summary>The first component of a kind on this object or below it, in order of drawing.</summary>
    public T? GetInChildren<T>(bool hiddenToo = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((hiddenToo || child.activeSelf) && child.GetInChildren<T>(hiddenToo) is { } found) return found;
        return null;
    }

    public void CollectInChildren<T>(List<T> into, bool hiddenToo = false) where T : class
    {
        foreach (var component in components)
            if (component is T wanted) into.Add(wanted);
        foreach (var child in children)
            if (hiddenToo || child.activeSelf) child.CollectInChildren(into, hiddenToo);
    }

    /// <summary>A direct child by name, or one further down by a path such as "Body/Arm".</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan()[range];
            SceneObject? next = null;
            foreach (var child in at.children)
            {
                if (!name.SequenceEqual(child.Name)) continue;
                next = child;
                break;
            }
            if (next is null) return null;
            at = next;
        }
        return at;
    }

    /// <summary>The nearest object of that name anywhere below.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in children)
            if (child.Name == name) return child;
        foreach (var child in children)
            if (child.FindDeep(name) is { } found) return found;
        return null;
    }

    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        parent ??= Scenes.Active.Root;
        if (parent == Parent || IsDestroyed) return;
        if (parent.IsWithin(this)) throw new InvalidOperationException($"\"{Name}\" can't become its own child");

        // What keeps its place in the world keeps its own size, not what a press or a pop makes of that.
        var moment = Swell;
        Swell = 1;
        var world = World;
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        if (keepWorld) World = world;
        else MarkMoved();
        Rect?.ParentChanged(keepWorld);
        Swell = moment;
        RefreshActive();
    }

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    /// <summary>Drawn above its siblings of the same order.</summary>
    public void SetAsLast() => SiblingIndex = int.MaxValue;

    /// <summary>Removes the object at the end of this step, or after some seconds of game time.</summary>
    public void Destroy(float delay = 0) => Loop.DestroyLater(this, delay);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        if (IsActive) SetActive(false);
        Parent?.children.Remove(this);
        ReleaseAll();
        CutOff();
    }

    /// <summary>For objects that are being built: they appear as soon as the hidden parent does.</summary>
    internal void ShowWithParent() => activeSelf = true;

    private void ReleaseAll()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        for (var i = children.Count - 1; i >= 0; i--) children[i].ReleaseAll();
        for (var i = components.Count - 1; i >= 0; i--) Release(components[i]);
        Tween.Kill(this);
    }

    /// <summary>Whoever still knows a part, such as a window whose answer it awaited, must not keep the whole alive.</summary>
    private void CutOff()
    {
        Parent = null;
        foreach (var child in children) child.CutOff();
    }

    private void RefreshActive()
    {
        var active = activeSelf && (Parent?.IsActive ?? ownScene is not null);
        if (IsActive == active) return;
        IsActive = active;

        // Steps may add or remove components and children, so the counts are read each time.
        for (var i = 0; i < components.Count && IsActive == active; i++)
        {
            if (active) Show(components[i]);
            else Loop.SetRunning(components[i], false);
        }
        for (var i = 0; i < children.Count && IsActive == active; i++) children[i].RefreshActive();
    }

    private static void Show(Component component)
    {
        if (!component.WasCreated)
        {
            component.WasCreated = true;
            component.Created();
        }
        if (component is { Enabled: true, IsDestroyed: false, Object.IsActive: true }) Loop.SetRunning(component, true);
    }

    private static void Release(Component component)
    {
        if (component.IsDestroyed) return;
        Loop.SetRunning(component, false);
        component.IsDestroyed = true;
        component.StopRoutines();
        Tween.Kill(component);
        if (component.WasCreated) component.Destroyed();
    }

    public override string ToString() => Name;
}
