/*
 * Turns a tree of nodes into scene objects in two passes. Make goes down the tree, creates each
 * object inactive and applies plain settings at once, while it gathers named objects and wires in
 * two lists. Finish then works these off, when the whole tree exists. A nested template gets a
 * builder of its own, which has finished before the outer settings are laid over its object. The
 * lists are not emptied, so a builder serves for one call of Build, Copy or BuildChildren.
 */
namespace Engine;

/// <summary>Builds the objects of one template: all of them hidden first, then wired, so that no step runs on half a thing.</summary>
internal sealed class TemplateBuilder(string path)
{
    private readonly List<(TemplateNode Node, SceneObject Object)> named = [];
    private readonly List<Action> afterwards = [];
    private bool isCopy;
    /// <summary>
    /// Set only in a copy, to its first object, and handed to nested builders; BindNamed gets it as
    /// the limit for binding.
    /// </summary>
    private SceneObject? outermost;

    public SceneObject Build(TemplateNode node, string name, SceneObject parent)
    {
        var top = Make(node, name, parent);
        Finish();
        return top;
    }

    /// <summary>Builds one element again, as it stands in its file. No field outside of the copy is bound to it.</summary>
    public SceneObject Copy(TemplateNode node, string name, SceneObject parent)
    {
        isCopy = true;
        var copy = Make(node, name, parent);
        // The copy's own name must not be bound, but names inside it still are.
        named.RemoveAll(entry => entry.Object == copy);
        Finish();
        return copy;
    }

    /// <summary>Returns the children that want to be shown; the caller shows them once all are made.</summary>
    public List<SceneObject> BuildChildren(TemplateNode node, SceneObject root)
    {
        List<SceneObject> shown = [];
        foreach (var child in node.Children)
        {
            var made = Make(child, child["name"] ?? child.Kind, root);
            if (child["active"] != "false") shown.Add(made);
        }
        Finish();
        return shown;
    }

    private SceneObject Make(TemplateNode node, string name, SceneObject parent)
    {
        if (node.Kind == "template") return MakeNested(node, parent);
        if (!ElementKind.All.TryGetValue(node.Kind, out var kind)) throw node.Mistake($"unknown element <{node.Kind}>");

        var obj = new SceneObject(name, parent, active: false);
        if (isCopy) outermost ??= obj;
        // An element under a parent with a rectangle gets one too, even if its kind isn't of the
        // interface.
        if (kind.IsInterface || parent.Rect is not null) obj.AddRect().AnchoredPosition = Vector2.Zero;
        // Components and classes come before the settings, because Set looks for members on what
        // the object already has.
        foreach (var component in kind.Components) obj.Add(component());
        if (node["class"] is { } className) AddClasses(node, obj, className);
        if (node["name"] is not null) named.Add((node, obj));
        foreach (var (key, value) in node.Settings) Set(node, obj, key, value);
        // Comes after the settings, since both the anchors and what a graphic shows may be set by
        // them.
        if (obj.Rect is { } rect && node["size"] is null && node["margin"] is null) TakeOwnSize(obj, rect);
        foreach (var child in node.Children) MakeChild(node, child, obj);
        obj.Source = (node, path);
        return obj;
    }

    // Without a size an element is as large as its picture, and just as long as the sides of its parent that it is anchored to.
    private static void TakeOwnSize(SceneObject obj, RectTransform rect)
    {
        var size = rect.SizeDelta;
        foreach (var component in obj.Components)
            if (component is Graphic { OwnSize: { } own }) size = own;
        var stretch = rect.AnchorMax - rect.AnchorMin;
        // With a picture of 200 by 40 anchored "top-wide", the stretch is (1, 0) and the size
        // becomes (0, 40).
        rect.SizeDelta = new Vector2(stretch.X > 0 ? 0 : size.X, stretch.Y > 0 ? 0 : size.Y);
    }

    private void MakeChild(TemplateNode node, TemplateNode child, SceneObject obj)
    {
        // A kind that is no element may be content for a component of the parent; the first reader
        // that accepts it ends the search.
        if (child.Kind != "template" && !ElementKind.All.ContainsKey(child.Kind))
        {
            foreach (var component in obj.Components)
                if (component is IReadsContent reader && reader.Read(child)) return;
            throw child.Mistake($"unknown element <{child.Kind}> in <{node.Kind}>");
        }
        var made = Make(child, child["name"] ?? child.Kind, obj);
        // The parent is still hidden here, so the child is only marked to appear with it. A
        // missing "active" counts as shown.
        if (child["active"] != "false") made.ShowWithParent();
    }

    private SceneObject MakeNested(TemplateNode node, SceneObject parent)
    {
        var inner = node["path"] ?? throw node.Mistake("<template> needs a path");
        if (Templates.Find(inner) is not { } template) throw node.Mistake($"there is no template {inner}");
        // Without a name the object is called after the last part of the path: "shop/row" gives
        // "row", and a path without a slash stays whole.
        var obj = new TemplateBuilder(inner) { isCopy = isCopy, outermost = outermost }.Build(template, node["name"] ?? inner[(inner.LastIndexOf('/') + 1)..], parent);
        if (node["name"] is not null) named.Add((node, obj));
        foreach (var (key, value) in node.Settings)
            if (key != "path") Set(node, obj, key, value);
        if (node.Children.Count > 0) throw node.Children[0].Mistake("<template> has no content of its own");
        // Replaces the source that the inner builder set, so the object points to the <template>
        // element with its outer settings.
        obj.Source = (node, path);
        return obj;
    }

    private static void AddClasses(TemplateNode node, SceneObject obj, string classNames)
    {
        foreach (var name in classNames.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var type = Templates.FindClass(name) ?? throw node.Mistake($"there is no component class \"{name}\"");
            obj.Add((Component)Activator.CreateInstance(type)!);
        }
    }

    /// <summary>
    /// The first component with a member of that name takes the setting, and later ones don't get
    /// it. Plain values are set at once; wiring waits in the list for Finish.
    /// </summary>
    private void Set(TemplateNode node, SceneObject obj, string key, string value)
    {
        // Make and the callers deal with these three themselves.
        if (key is "name" or "class" or "active") return;
        try
        {
            if (Placement.Set(obj, key, value)) return;
            foreach (var component in obj.Components)
            {
                if (Member.Find(component.GetType(), key) is not { } member) continue;
                if (member.IsWiring) afterwards.Add(() => Guard(node, key, () => member.Wire(component, value)));
                else member.Set(component, value);
                return;
            }
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            throw node.Mistake($"{key}=\"{value}\": {error.Message}");
        }
        throw node.Mistake($"<{node.Kind}> has no setting \"{key}\"");
    }

    // Wires can lead to objects further down, so they are laid when everything stands.
    private void Finish()
    {
        // Names come before wires, so a wire finds the bound fields already filled.
        foreach (var (node, obj) in named) Guard(node, "name", () => Member.BindNamed(obj, outermost));
        foreach (var action in afterwards) action();
    }

    /// <summary>
    /// Deferred steps run after the try in Set has ended, so they need their own way to tell the
    /// element at fault.
    /// </summary>
    private void Guard(TemplateNode node, string key, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            throw node.Mistake($"{key} in {path}: {error.Message}");
        }
    }
}
